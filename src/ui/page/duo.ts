import { useWindowDimensions } from 'react-native';
import { DUO_MODEL_ID } from '@/base/device';
import { device } from '@/platform/device';

/** Whether the page lies on the small outer screen of the folding phone. */
export function isDuoOuterScreen(os: string, modelId: string, width: number, height: number): boolean {
  return os === 'ios' && modelId === DUO_MODEL_ID && Math.min(width, height) < 550;
}

/** Follows the phone while it is folded and unfolded. */
export function useDuoOuterScreen() {
  const { width, height } = useWindowDimensions();
  return isDuoOuterScreen(device.os, device.modelId, width, height);
}

/** The size of a practice's picture on that outer screen. */
export function duoPracticeImageSize(windowWidth: number, windowHeight: number) {
  const width = Math.min(0.9 * windowWidth, 0.23 * windowHeight * 1.8);
  return { width, height: width / 1.8 };
}
