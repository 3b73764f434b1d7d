import { createContext, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { isIos } from '@/base/device';
import { Store, useStore } from '@/base/Store';

/** The windows that are wanted above one page, in the order in which they came. */
type Line = Store<readonly symbol[]>;
const newLine = (): Line => new Store<readonly symbol[]>([]);

/** How many windows lie over the pages: what is under them must not take the focus. */
export const openWindows = new Store(0);

/** What lies inside a window opens its own windows above it. */
export const WindowLine = createContext(newLine());

/** Milliseconds after which a closed window is gone, also when the system doesn't say so. */
const LONGEST_CLOSING = 700;

/**
 * One window at a time lies over a page; the next one waits for its turn. Otherwise it would hide the first one's
 * buttons, and an iPhone doesn't open a second one at all, though it takes it for open.
 */
export function useWindowTurn(wanted: boolean, onMissed?: () => void) {
  const line = useContext(WindowLine);
  const [own] = useState(() => Symbol());
  const [inner] = useState(newLine);
  const isFirst = useStore(line)[0] === own;
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);

  function leave() {
    clearTimeout(closing.current);
    line.set(line.current().filter((one) => one !== own));
  }
  const join = useEffectEvent(() => {
    clearTimeout(closing.current);
    if (!line.current().includes(own)) line.set([...line.current(), own]);
  });
  const end = useEffectEvent(() => {
    if (line.current()[0] === own) {
      closing.current = setTimeout(leave, LONGEST_CLOSING);
      return;
    }
    leave();
    onMissed?.();
  });
  useEffect(() => {
    if (!wanted) return;
    openWindows.set(openWindows.current() + 1);
    return () => openWindows.set(openWindows.current() - 1);
  }, [wanted]);
  useEffect(() => {
    if (!wanted) return;
    join();
    return () => end();
  }, [wanted]);
  // Taken away with its page, a window is gone at once; only an iPhone still closes it.
  const drop = useEffectEvent(() => isIos || leave());
  useEffect(() => () => void drop(), []);

  return {
    /** Whether the window may be open. It stays true until a closed window has gone from the screen. */
    hasTurn: isFirst,
    /** To be called when the closed window has gone from the screen: the next one may open then. */
    leave: () => wanted || leave(),
    inner,
  };
}
