import type { FlashListRef } from '@shopify/flash-list';
import { s } from './theme';

/**
 * Brings a row to the top or to the middle of its list. The list's own `scrollToIndex` leaves out the room under the
 * last row, and so stops short of it.
 */
export function scrollToRow<Row>(
  list: FlashListRef<Row> | null,
  index: number | undefined,
  place: 'top' | 'middle',
): void {
  const row = index === undefined ? undefined : list?.getLayout(index);
  if (!list || !row) return;
  const above = place === 'top' ? s(12) : (list.getWindowSize().height - row.height) / 2;
  // Rows are measured from the first one, below the list's header.
  const top = list.getFirstItemOffset() + row.y;
  list.scrollToOffset({ offset: Math.max(0, top - above), animated: true });
}
