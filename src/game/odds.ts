import type { PetCardDefinition, PriceRange } from './records';

/** What a draw costs for so many cards; `before` when no range holds the number. */
export function drawPrice(count: number, ranges: readonly PriceRange[], before = 0): number {
  return ranges.find((range) => range.int <= count && count <= range.out)?.cup ?? before;
}

/** Pets that can be drawn. Other values, even the text "1", leave a pet out. */
export const drawable = (catalogue: readonly PetCardDefinition[]) =>
  catalogue.filter((pet) => pet.card_gift === 1);

/** One entry by its weight; none when no weight is above 0. `at` lies from 0 up to, but without, 1. */
export function pickByWeight<Item>(
  items: readonly Item[],
  weightOf: (item: Item) => number,
  at = Math.random(),
): Item | undefined {
  const weights = items.map((item) => Math.max(Number(weightOf(item)) || 0, 0));
  let left = at * weights.reduce((sum, weight) => sum + weight, 0);
  return items.find((_, i) => {
    left -= weights[i] as number;
    return left < 0;
  });
}

/** The level that three cards of a level become; none without odds. "1/4" is one chance of 3 against four of 2. */
export function bredLevel(lv: number, ratio?: string, at?: number): 2 | 3 | undefined {
  if (!ratio) return undefined;
  if (lv > 1) return 3;
  const [grown = 0, half = 0] = ratio.split('/').map(Number);
  const odds = { 3: grown, 2: half };
  return pickByWeight([3, 2] as const, (level) => odds[level], at);
}
