import type { Orientation } from './orientation.types';
import { orientationStack } from './orientationStack';

// The types leave `lock` out because few browsers have it, and those obey it only in full screen.
const screenOrientation: { lock?(orientation: string): Promise<void> } | undefined =
  window.screen.orientation;

export const orientation: Orientation = orientationStack((wanted) => {
  screenOrientation?.lock?.(wanted).catch(() => {});
});
