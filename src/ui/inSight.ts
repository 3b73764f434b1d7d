import type { FlashListRef } from '@shopify/flash-list';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { touches } from './list/listView';
import { scrollToRow } from './scrollToRow';

/**
 * Keeps the end of a page in sight as long as there is something to see, such as the result under a long answer. It
 * follows both what grows on the page and what takes room from it.
 */
export function useEndInSight(isWanted: boolean) {
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  const follow = () => {
    if (isWanted) view.current?.scrollToEnd();
  };
  return { ref: view, onLayout: follow, onContentSizeChange: follow };
}

/** Keeps the place in sight that the pupil is at, such as a blank: also when a keyboard or a result takes room from it. */
export function usePlaceInSight(shown?: number) {
  const { scroller, placeOf, show } = usePlaces();
  const follow = () => show(shown);
  useEffect(() => show(shown), [show, shown]);
  return { scroller: { ...scroller, onLayout: follow, onContentSizeChange: follow }, placeOf };
}

/**
 * Keeps the sentence in sight that is heard. Whoever touches the page reads on their own: it stays there until they have
 * the voice begin once more.
 */
export function useVoiceInSight() {
  const { scroller, placeOf, show } = usePlaces();
  const { touched, ...voice } = useFollowed(show);
  return { scroller: { ...scroller, ...touched }, placeOf, ...voice };
}

export type VoiceSight = ReturnType<typeof useVoiceInSight>;

/** The same in a `FlashList` whose rows are the sentences. */
export function useVoiceInList<Row>() {
  const list = useRef<FlashListRef<Row>>(null);
  const { touched, ...voice } = useFollowed((row) => scrollToRow(list.current, row, 'middle'));
  return { scroller: { ref: list, ...touched }, ...voice };
}

function useFollowed(show: (sentence?: number) => void) {
  const [voice] = useState(() => {
    let isFollowed = true;
    /** Whether the page goes along with the voice: not while the pupil looks at something else. */
    const follow = (isWanted = true) => {
      isFollowed = isWanted;
    };
    return {
      touched: touches(() => follow(false)),
      follow,
      /** The voice has come to a sentence. */
      hear(sentence?: number) {
        if (isFollowed) show(sentence);
      },
    };
  });
  return voice;
}

/** The places of a page that scrolls, such as its blanks or its sentences, counted from 0. */
function usePlaces() {
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  const places = useRef<(ComponentRef<typeof View> | null)[]>([]);
  const [show] = useState(() => (at = -1) => {
    const page = view.current?.getInnerViewRef()?.getBoundingClientRect();
    const room = page && view.current?.getBoundingClientRect();
    const place = page && places.current[at]?.getBoundingClientRect();
    // What is in sight stays where the pupil's eyes and fingers are.
    if (!room || !place || (place.top >= room.top && place.bottom <= room.bottom)) return;
    const above = Math.max(0, (room.height - place.height) / 2);
    view.current?.scrollTo({ y: Math.max(0, place.top - page.top - above), animated: true });
  });
  return {
    /** For the `ScrollView`. */
    scroller: { ref: view },
    /** The `ref` of a place. */
    placeOf: (at: number) => (place: ComponentRef<typeof View> | null) => {
      places.current[at] = place;
    },
    /** Brings a place to the middle, unless all of it is in sight. */
    show,
  };
}
