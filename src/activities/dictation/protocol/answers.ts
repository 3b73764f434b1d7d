import { lettersAndNumbers, normalizeTypography } from '@/base/english/words';
import type { DictationResult } from '@/practice/results';
import { isId, isRecord } from './check';
import type { DictationMode, DictationQuestion } from './types';

/** What of an answer counts: neither signs nor spaces nor capitals. */
export const normalizeAnswer = (text: string): string =>
  lettersAndNumbers(normalizeTypography(text).toLowerCase()).join('');

export function sentenceMatches(answer: string, english: string): boolean {
  const expected = normalizeAnswer(english);
  return expected !== '' && normalizeAnswer(answer) === expected;
}

export const formatDictationAnswer = (text: string): string => text.trim().replace(/\s+/g, ' ');

export interface DictationHint {
  kind: 'block' | 'initial';
  text: string;
}

/** One of the sentence's blocks; the first letter where there is one block only. */
export function getDictationHint({ blocks, english }: DictationQuestion): DictationHint | null {
  const words = blocks.filter(({ text }) => lettersAndNumbers(text).length > 0);
  if (words.length > 1) return { kind: 'block', text: words[0]?.text ?? '' };
  const letters = lettersAndNumbers(english);
  return letters.length > 1 ? { kind: 'initial', text: `${letters[0]}…` } : null;
}

/** Only a turned tablet has room to write by hand. */
export function resolveDictationMode(
  action: string,
  isTurnedTablet: boolean,
  chosen?: DictationMode,
): DictationMode {
  const mode = chosen ?? (action === 'kidTextDictation' ? 'blocks' : 'handwriting');
  return mode === 'handwriting' && !isTurnedTablet ? 'keyboard' : mode;
}

/** A saved answer, of this sentence when one is named; null for anything else. */
export function readDictationResult(text: unknown, uuid?: number): DictationResult | null {
  if (typeof text !== 'string') return null;
  let result: unknown;
  try {
    result = JSON.parse(text);
  } catch {
    return null;
  }
  const isResult =
    isRecord(result) &&
    isId(result.uuid) &&
    (uuid === undefined || result.uuid === uuid) &&
    typeof result.answer === 'string' &&
    typeof result.correct === 'boolean' &&
    isId(result.attempts) &&
    ['blocks', 'keyboard', 'handwriting'].includes(result.inputMode as string);
  return isResult ? (result as unknown as DictationResult) : null;
}
