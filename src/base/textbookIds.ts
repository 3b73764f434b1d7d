/** A word plan's textbook id carries its strategy, 11 or 12, as two digits in front. Plain ids never begin so. */
export type StrategyTbId = number;

const PREFIX = /^1[12]/;

export function formatTBId<Id extends number | string | null | undefined>(tbId: Id): Id | number {
  const text = String(tbId ?? '');
  return PREFIX.test(text) ? Number(text.slice(2)) : tbId;
}

export function getStrategyIdFormTBId(tbId?: number | string | null): 0 | 11 | 12 {
  const text = String(tbId ?? '');
  return PREFIX.test(text) ? (Number(text.slice(0, 2)) as 11 | 12) : 0;
}

export function applyStrategyPrefix(tbId: number | string, strategy?: number | null): number {
  const plain = formatTBId(tbId);
  return Number(strategy === 11 || strategy === 12 ? `${strategy}${plain}` : plain);
}

/** Series of levelled readers keep their level choice under the book whose id ends in 0. */
export function isZeroBook(tbId: number | string): boolean {
  return String(tbId).endsWith('0');
}
