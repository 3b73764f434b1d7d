import type { PhotoNotebookWord } from './notebook';

/** Milliseconds that the back end takes for a word. */
export const PER_WORD_MS = 1000;
/** Words by which the shown progress may run ahead. */
export const BATCH_WORDS = 5;
/** Milliseconds after which the pupil had better come back later. */
export const LONG_WAIT_MS = 20_000;

export const isWordPending = ({ audioReady, meaningReady }: PhotoNotebookWord): boolean =>
  audioReady === false || meaningReady === false;

/** Per cent of the words that are prepared. */
export const genProgress = (total: number, pending: number): number =>
  total === 0 ? 100 : Math.max(0, Math.floor(((total - pending) * 100) / total));

/** The same, moving on between two looks, and never up to the end by itself. */
export function smoothProgress(total: number, pending: number, elapsed: number): number {
  const known = genProgress(total, pending);
  if (total === 0) return known;
  const ahead = (Math.min(elapsed / PER_WORD_MS, BATCH_WORDS) * 100) / total;
  return Math.max(known, Math.min(known >= 90 ? 99 : 90, Math.floor(known + ahead)));
}

/** Two seconds a word, in steps of five. */
export const etaSeconds = (words: number): number =>
  Math.max(20, 5 * Math.ceil((words * PER_WORD_MS * 2) / 1000 / 5));

export const isLongWait = (words: number): boolean => words * PER_WORD_MS > LONG_WAIT_MS;

export const comeBackText = (words: number): string =>
  `预计需要 ${Math.max(1, Math.ceil(etaSeconds(words) / 60))} 分钟,建议稍后再来学习`;
