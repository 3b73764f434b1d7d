import { useEffect, useState } from 'react';

/** Nobody needs to see a wait this short, in ms. */
const UNNOTICED = 400;

/** Whether whoever looks at what is loading has begun to wonder. */
export function useLongWait(): boolean {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), UNNOTICED);
    return () => clearTimeout(timer);
  }, []);
  return isLong;
}
