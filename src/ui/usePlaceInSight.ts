import { type ComponentRef, useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView, View } from 'react-native';

/**
 * Keeps one of a page's places in the middle of what a keyboard or a result leaves of it, such as the blank that the
 * pupil types into or the sentence that is heard. Places are counted from 0; without one the page stays where it is.
 */
export function usePlaceInSight(shown?: number) {
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const content = useRef<ComponentRef<typeof View>>(null);
  const places = useRef<(ComponentRef<typeof View> | null)[]>([]);
  const room = useRef(0);

  function follow() {
    if (!content.current || shown === undefined) return;
    places.current[shown]?.measureLayout(content.current, (_x, top, _width, height) => {
      const isNearStart = top + 1.5 * height < room.current;
      const y = isNearStart ? 0 : top + (height - room.current) / 2;
      scroll.current?.scrollTo({ y, animated: true });
    });
  }
  useEffect(follow, [shown]);

  return {
    /** For the `ScrollView`. */
    scroller: {
      ref: scroll,
      onContentSizeChange: follow,
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        room.current = nativeEvent.layout.height;
        follow();
      },
    },
    /** The `ref` of the one view that holds all that scrolls. */
    content,
    /** The `ref` of a place. */
    placeOf: (at: number) => (place: ComponentRef<typeof View> | null) => {
      places.current[at] = place;
    },
  };
}

export type Sight = ReturnType<typeof usePlaceInSight>;
