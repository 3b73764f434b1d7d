import type { FlashListRef } from '@shopify/flash-list';
import type { ViewProps } from 'react-native';

/** A list on screen, as whoever keeps its place needs to know it. Lengths are in layout units. */
export interface ListView {
  /** Undefined while there is nothing to measure. */
  state(): { scroll: number; viewport: number; content: number; firstRow: number } | undefined;
  topOf(row: number): number;
  scrollTo(offset: number): void;
}

export function viewOf<Row>(list: { current: FlashListRef<Row> | null }): ListView {
  return {
    state() {
      const { current } = list;
      const viewport = current?.getWindowSize().height;
      if (!current || !viewport) return undefined;
      return {
        scroll: current.getAbsoluteLastScrollOffset(),
        viewport,
        content: current.getChildContainerDimensions().height + current.getFirstItemOffset(),
        firstRow: current.getFirstVisibleIndex(),
      };
    },
    topOf: (row) => (list.current?.getLayout(row)?.y ?? 0) + (list.current?.getFirstItemOffset() ?? 0),
    scrollTo: (offset) => list.current?.scrollToOffset({ offset, animated: false }),
  };
}

/** Phones know touches only; a browser also scrolls by wheel, keys and the scroll bar. */
export const touches = (run: () => void): ViewProps =>
  ({ onTouchStart: run, onWheel: run, onMouseDown: run, onKeyDown: run }) as ViewProps;
