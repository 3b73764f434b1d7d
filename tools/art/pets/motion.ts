// How a pet moves. A moment runs from 0 to 1 and then begins again, so everything has to end where it began.

/** Swings between -1 and 1, so many times in a loop. */
export const swing = (moment: number, times = 1, start = 0): number =>
  Math.sin((moment * times + start) * 2 * Math.PI);

/** From 0 up to 1 and back, gently at both ends. */
export const pulse = (moment: number, times = 1, start = 0): number =>
  (1 - Math.cos((moment * times + start) * 2 * Math.PI)) / 2;

/** How high a hop is, from 0 to 1. */
export const hop = (moment: number, times = 1): number => Math.abs(Math.sin(moment * times * Math.PI));

/** How far the eyes are open: two quick blinks in a loop. */
export function lids(moment: number): number {
  const from = Math.min(Math.abs(moment - 0.36), Math.abs(moment - 0.46));
  return Math.min(from / 0.03, 1);
}
