import type { HelpArticleBlock } from '../files';

const LEVELS = ['n1', 'n2', 'n3'];

/**
 * The number of each item, or undefined. A heading or paragraph begins anew; items of a lower level go on counting
 * under the next item above them.
 */
export function numberBlocks(blocks: readonly HelpArticleBlock[]): (number | undefined)[] {
  let counts = [0, 0, 0];
  return blocks.map(({ type, class: classes = [] }) => {
    if (type !== 'text') return undefined;
    if (classes.some((name) => /^h[012]$/.test(name))) counts = [0, 0, 0];
    counts = counts.map((count, level) => count + (classes.includes(LEVELS[level] ?? '') ? 1 : 0));
    return counts.find((_, level) => classes.includes(LEVELS[level] ?? ''));
  });
}

/** Width to height, of a height in percent of the width. */
export function getAspectRatio(scale?: number | string): number {
  const percent = typeof scale === 'string' ? Number.parseFloat(scale) : scale;
  return percent && Number.isFinite(percent) && percent > 0 ? 100 / percent : 16 / 9;
}
