import { useEffect, useState } from 'react';

/** A shorter wait shows no spinner, in ms. */
const UNNOTICED = 400;

/** How many spinners are on screen. */
let shown = 0;

/** Whether a wait is long enough for a spinner. A wait that takes the place of such a one shows it at once. */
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
