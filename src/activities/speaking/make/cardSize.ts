import { DUO_MODEL_ID, isIos, isTablet } from '@/base/device';
import { device } from '@/platform/device';
import { isDuoOuterScreen } from '@/ui/page';
import { s } from '@/ui/theme';

interface Window {
  width: number;
  height: number;
}

/** On a turned tablet the parts of the card stand side by side. */
export const isTurned = ({ width, height }: Window) => isTablet && width > height;

/** The card shrinks when the page has less room. */
export function cardSize({ width, height }: Window): Window {
  if (isTurned({ width, height })) {
    const wide = Math.min(Math.round(0.85 * width), s(920));
    return { width: wide, height: Math.round(wide * 0.55 * 0.67) };
  }
  if (isDuoOuterScreen(device.os, device.modelId, width, height)) {
    return { width: Math.min(0.84 * width, 0.5 * height), height: Math.min(s(450), 0.57 * height) };
  }
  if (isIos && device.modelId === DUO_MODEL_ID && height >= width) {
    return { width: Math.min(0.72 * width, 0.46 * height), height: 0.57 * height };
  }
  const factor = isTablet ? 1.3 : 1;
  // A tablet's window can be narrower than its card.
  return { width: Math.min(factor * s(335), width - s(40)), height: factor * s(450) };
}
