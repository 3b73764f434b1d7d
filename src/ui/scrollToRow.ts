import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import { s } from './theme';

type Place = 'top' | 'middle';

/**
 * Brings a row to the top or to the middle of its list. The list's own `scrollToIndex` leaves out the room under the
 * last row, and so stops short of it.
 */
export function scrollToRow<Row>(
  list: FlashListRef<Row> | null,
  index: number | undefined,
  place: Place,
): void {
  const row = index === undefined ? undefined : list?.getLayout(index);
  if (!list || !row) return;
  const above = place === 'top' ? s(12) : (list.getWindowSize().height - row.height) / 2;
  // Rows are measured from the first one, below the list's header.
  const top = list.getFirstItemOffset() + row.y;
  list.scrollToOffset({ offset: Math.max(0, top - above), animated: true });
}

/** Milliseconds: the row at hand grows first, and the one before it shrinks. */
const SETTLED = 300;

/** Keeps the row at hand in its place, in a list that draws it larger than the others. Gives the list's `ref`. */
export function useRowAtHand<Row>(index: number | undefined, place: Place) {
  const list = useRef<FlashListRef<Row>>(null);
  useEffect(() => {
    const settling = setTimeout(() => scrollToRow(list.current, index, place), SETTLED);
    return () => clearTimeout(settling);
  }, [index, place]);
  return list;
}
