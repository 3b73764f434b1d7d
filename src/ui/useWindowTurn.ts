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

/** An iPhone shows one window at a time, and forgets any other as if it were open: on iPhones each waits for its turn. */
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
    if (!isIos || !wanted) return;
    join();
    return () => end();
  }, [wanted]);

  return {
    mayOpen: !isIos || isFirst,
    /** The window shows, or is still on its way out. */
    isHeld: isFirst,
    /** For the system's word that it is gone. */
    leave: () => wanted || leave(),
    inner,
  };
}
