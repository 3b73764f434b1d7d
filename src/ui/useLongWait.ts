import { useEffect, useState } from 'react';

/** Nobody needs to see a wait this short, in ms. */
const UNNOTICED = 400;

/** How many long waits are on screen. */
let shown = 0;

/** Whether whoever looks at what is loading has begun to wonder. A wait that takes the place of another goes on. */
export function useLongWait(): boolean {
  const [isLong, setLong] = useState(shown > 0);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), UNNOTICED);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (!isLong) return;
    shown += 1;
    return () => {
      shown -= 1;
    };
  }, [isLong]);
  return isLong;
}
