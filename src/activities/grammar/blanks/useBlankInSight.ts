import { type ComponentRef, useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView, View } from 'react-native';

/** Keeps a blank in the middle of what a keyboard and the result leave of a long question. */
export function useBlankInSight(blank: number) {
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const question = useRef<ComponentRef<typeof View>>(null);
  const places = useRef<(ComponentRef<typeof View> | null)[]>([]);
  const room = useRef(0);

  function follow() {
    if (!question.current) return;
    places.current[blank]?.measureLayout(question.current, (_x, top, _width, height) => {
      const isNearStart = top + 1.5 * height < room.current;
      const y = isNearStart ? 0 : top + (height - room.current) / 2;
      scroll.current?.scrollTo({ y, animated: true });
    });
  }
  useEffect(follow, [blank]);

  return {
    /** For what scrolls. */
    scroller: {
      ref: scroll,
      onContentSizeChange: follow,
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        room.current = nativeEvent.layout.height;
        follow();
      },
    },
    /** Everything that scrolls. */
    question,
    placeOf: (at: number) => (place: ComponentRef<typeof View> | null) => {
      places.current[at] = place;
    },
  };
}
