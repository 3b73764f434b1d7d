import { type ComponentRef, useRef } from 'react';
import type { ScrollView } from 'react-native';

/**
 * What a `ScrollView` needs to show its end while there is something to see there, such as the result under a long
 * answer: it follows both what grows on the page and what takes room from it.
 */
export function useEndInSight(isWanted: boolean) {
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  const follow = () => {
    if (isWanted) view.current?.scrollToEnd();
  };
  return { ref: view, onLayout: follow, onContentSizeChange: follow };
}
