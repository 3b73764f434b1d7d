import { elementText } from '@/base/english/texts';
import { INLINE_NOTE_FEATURE } from './acceptance';
import { normalizeAnswer } from './answers';
import { blockTexts, mapDictationBlockRanges, shuffleBlocks } from './blocks';
import { isId, isRecord } from './check';
import { validateInlineNoteProjection } from './inlineNotes';
import type { DictationItem, DictationQuestion } from './types';

interface QuestionOptions {
  requireExactSource?: boolean;
  requiredFeatures?: unknown;
}

/** The text's sentences as questions. One that can't be asked refuses the whole text. */
export function buildDictationQuestions(
  items: unknown,
  options: QuestionOptions = {},
): DictationQuestion[] | null {
  if (!Array.isArray(items) || items.length === 0) return null;
  const questions = items.map((item: unknown, index) =>
    isRecord(item) ? buildQuestion(item, index, options) : null,
  );
  const uuids = new Set(questions.map((question) => question?.uuid));
  return questions.every((question) => !!question) && uuids.size === questions.length ? questions : null;
}

function buildQuestion(
  item: DictationItem,
  index: number,
  { requireExactSource = false, requiredFeatures }: QuestionOptions,
): DictationQuestion | null {
  const { uuid, zh } = item;
  const exact = exactSourceText(item.content);
  if (exact === undefined && requireExactSource) return null;
  const english = exact ?? elementText(item.content);
  if (Object.hasOwn(item, 'sourceProjection')) {
    const mayBeCut = Array.isArray(requiredFeatures) && requiredFeatures.includes(INLINE_NOTE_FEATURE);
    if (!mayBeCut || !validateInlineNoteProjection(item, english)) return null;
  }
  const chinese = typeof zh === 'string' ? zh.trim() : '';
  if (!isId(uuid) || !chinese || !normalizeAnswer(english)) return null;

  const texts = blockTexts(item, english);
  const question = { index, uuid, english, chinese, blocks: shuffleBlocks(texts, uuid) };
  if (exact === undefined) return question;
  const blockLayout = mapDictationBlockRanges(english, texts);
  return blockLayout && { ...question, blockLayout };
}

/** The sentence as it is printed: a text, or one run of text among pictures, without marks and commands. */
function exactSourceText(content: unknown): string | undefined {
  const runs = Array.isArray(content) ? content : [{ type: 'text', content }];
  const areRuns = runs.every(
    (run) => isRecord(run) && typeof run.content === 'string' && (run.type === 'pic' || run.type === 'text'),
  );
  const texts = areRuns ? runs.filter(({ type }) => type === 'text') : [];
  return texts.length === 1 && !/[*{}]/.test(texts[0].content) ? texts[0].content : undefined;
}
