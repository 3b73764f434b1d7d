import type { Size } from '@/practice/typing';

/** "compact" is the folding phone's outer screen, or its inner one held upright. */
export type LayoutName = 'phone' | 'compact' | 'tablet' | 'turnedTablet';

export interface Device {
  isIos: boolean;
  isTablet: boolean;
  /** The folding phone. */
  isDuo: boolean;
  /** The folding phone's outer screen is in use. */
  isOuter: boolean;
}

export function layoutOf({ width, height }: Size, { isTablet, isDuo, isOuter }: Device): LayoutName {
  if (isTablet) return width > height ? 'turnedTablet' : 'tablet';
  return isDuo && (isOuter || height >= width) ? 'compact' : 'phone';
}
