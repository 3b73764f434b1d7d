import type { KeyboardFrame } from '@/platform/systemKeyboard.types';

export interface Size {
  width: number;
  height: number;
}

/** What tells one phone's keyboard reports from another's. */
export interface Phone {
  isIos: boolean;
  isTablet: boolean;
  /** The folding phone, whose inner and outer screen both report keyboards. */
  isDuo: boolean;
}

/** No keyboard may take more of a window than this. */
export const most = (window: Size) => 0.6 * window.height;

export const isNear = (a: number, b: number) => Math.abs(a - b) <= 1;

/** How much of the window's height a keyboard covers. */
export function occupancy(frame: KeyboardFrame, window: Size, { isIos, isDuo }: Phone): number {
  const { width, screenY } = frame;
  const height = frame.height || 0;
  const capped = (covered: number) => Math.min(covered, most(window));
  const isBelow = screenY !== undefined && screenY >= window.height;
  if (isDuo) return isBelow ? 0 : capped(height);
  const spansWindow = height > 0 && isNear(width, window.width) && screenY !== undefined;
  if (!isIos || !spansWindow) return capped(height);
  if (isBelow) return 0;
  return capped(Math.max(height, screenY > 0 ? window.height - screenY : 0));
}

export const orientationOf = ({ width, height }: Size) => (width > height ? 'landscape' : 'portrait');

/** The names under which a window's keyboard heights are kept, upright and turned. */
export function reserveKeysOf({ width, height }: Size) {
  const [short, long] = [Math.round(width), Math.round(height)].sort((a, b) => a - b);
  return { portrait: `${short}x${long}`, landscape: `${long}x${short}` };
}
