import { useEffect, useEffectEvent, useState } from 'react';

/** Whole seconds that are left; it says once when none is. */
export function useCountdown(seconds: number, isRunning: boolean, onEnd: () => void) {
  const [left, setLeft] = useState(seconds);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (!isRunning) return;
    if (left <= 0) {
      end();
      return;
    }
    const tick = setTimeout(() => setLeft(left - 1), 1000);
    return () => clearTimeout(tick);
  }, [left, isRunning]);
  return left;
}
