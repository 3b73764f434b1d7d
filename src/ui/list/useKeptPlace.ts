import type { FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef, useState } from 'react';
import { useOnScreen } from '@/base/useOnScreen';
import { touches, viewOf } from './listView';
import { ScrollRestore } from './ScrollRestore';

/**
 * Keeps a list where it was left. A browser takes the layout away from a page that another one covers: the list would
 * begin at its top again. The `frame` is for the view around it.
 */
export function useKeptPlace<Row>() {
  const list = useRef<FlashListRef<Row>>(null);
  const place = useRef(0);
  const [restore] = useState(() => new ScrollRestore((run) => void requestAnimationFrame(run), Date.now));
  const isOnScreen = useOnScreen();
  useLayoutEffect(() => {
    if (!isOnScreen) return;
    const view = viewOf(list);
    if (place.current) restore.start(view, () => place.current);
    return () => {
      restore.stop();
      place.current = view.state()?.scroll ?? 0;
    };
  }, [isOnScreen, restore]);
  return { list, frame: touches(restore.stop) };
}
