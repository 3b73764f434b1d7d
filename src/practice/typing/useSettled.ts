import { useEffect, useState } from 'react';

/** Milliseconds in which the second tap of two comes. */
const DOUBLE_TAP = 300;

/**
 * Whether a button has had its label long enough to be pressed: a second tap on "submit" must not skip the verdict
 * because "next" has just taken its place.
 */
export function useSettled(label: string): boolean {
  const [settled, setSettled] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setSettled(label), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [label]);
  return settled === label;
}
