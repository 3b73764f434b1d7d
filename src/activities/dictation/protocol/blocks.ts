import { dictationTokens, dictationWordPattern } from '@/base/english/words';
import { isRecord, isTrimmed } from './check';
import type { DictationBlock, DictationBlockLayout, DictationItem, DictationQuestion } from './types';

/** Finds the blocks one after another in the text; nothing when they leave something out or cut through a word. */
export function mapDictationBlockRanges(text: string, blocks: string[]): DictationBlockLayout | null {
  if (blocks.length === 0 || !blocks.every(isTrimmed)) return null;
  const spaces: string[] = [];
  let rest = text;
  for (const block of blocks) {
    const found = rest.trimStart();
    if (!found.startsWith(block)) return null;
    spaces.push(rest.slice(0, rest.length - found.length));
    rest = found.slice(block.length);
  }
  if (rest.trim() || !haveSameTokens(text, blocks)) return null;
  const [leading = '', ...gaps] = spaces;
  return { leading, gaps, trailing: rest };
}

function haveSameTokens(text: string, blocks: string[]) {
  const [own, cut] = [dictationTokens(text), dictationTokens(blocks.join(' '))];
  return own.length === cut.length && own.every((token, i) => token === cut[i]);
}

/** The blocks that the authors have made, or else one for each word with the signs around it. */
export function blockTexts({ wordBlocks }: DictationItem, english: string): string[] {
  const authored = Array.isArray(wordBlocks) ? wordBlocks.map(textOf) : [];
  return mapDictationBlockRanges(english, authored) ? authored : splitBlocks(english);
}

function textOf(entry: unknown): string {
  const text = isRecord(entry) ? entry.text : entry;
  return typeof text === 'string' ? text.trim() : '';
}

function splitBlocks(english: string): string[] {
  const starts = [...english.matchAll(dictationWordPattern())].map(({ index }) => index);
  return starts.map((start, i) => english.slice(i && start, starts[i + 1]).trim());
}

/** In an order of its own for each sentence, the same at every visit, and never that of the sentence. */
export function shuffleBlocks(texts: string[], uuid: number): DictationBlock[] {
  const blocks = texts.map((text, id) => ({ text, id }));
  let state = uuid % 2 ** 32;
  for (let i = blocks.length - 1; i > 0; i--) {
    state = (state * 1664525 + 1013904223) % 2 ** 32;
    const j = state % (i + 1);
    [blocks[i], blocks[j]] = [blocks[j] as DictationBlock, blocks[i] as DictationBlock];
  }
  const [first, ...others] = blocks;
  return first && others.length && blocks.every(({ id }, i) => id === i) ? [...others, first] : blocks;
}

/** The text of the chosen blocks, in the order in which they were chosen; null for a choice that can't be. */
export function assembleDictationBlocks(
  { blocks, blockLayout: layout }: DictationQuestion,
  chosen: number[],
): string | null {
  const texts = chosen.map((id) => blocks.find((block) => block.id === id)?.text);
  if (texts.includes(undefined) || new Set(chosen).size < chosen.length) return null;
  if (!layout || chosen.length === 0) return texts.join(' ');
  const before = [layout.leading, ...layout.gaps];
  const answer = texts
    .map((text, i) => (i ? before[chosen[i] ?? 0] : layout.leading) + (text ?? ''))
    .join('');
  return chosen.length === blocks.length ? answer + layout.trailing : answer;
}
