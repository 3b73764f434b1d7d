import { secondsToMinutesSeconds } from '@/base/time';
import type { HelpArticleBlock } from './files';

/** The place in a list of an index that a link may have made up. */
export function clampIndex(index: number, count?: number): number {
  if (!count || count < 0) return 0;
  return Math.min(Math.max(Math.trunc(index) || 0, 0), count - 1);
}

/** Characters of an article's texts. */
export const countCharacters = (blocks: readonly HelpArticleBlock[]): number =>
  blocks
    .filter(({ type }) => type === 'text')
    .flatMap(({ content = [] }) => content)
    .reduce((sum, { text = '' }) => sum + text.length, 0);

/** "4分6秒"; nothing without a speed in characters a minute. */
export function readingTime(characters: number, wordSpeed?: number): string | undefined {
  if (!characters || !wordSpeed) return undefined;
  return secondsToMinutesSeconds((characters / wordSpeed) * 60, true);
}
