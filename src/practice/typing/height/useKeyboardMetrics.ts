import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DUO_MODEL_ID, isIos, isTablet } from '@/base/device';
import { useStore } from '@/base/Store';
import { sysKeyboardModel } from '@/net/models';
import { device } from '@/platform/device';
import { systemKeyboard } from '@/platform/systemKeyboard';
import type { Size } from './frame';
import { KeyboardTracker, offsetOf } from './KeyboardTracker';

export interface KeyboardMetrics {
  /** What the keyboard covers of the window. */
  kbHeight: number;
  kbVisible: boolean;
  /** How far content must be lifted to clear it. */
  kbOffset: number;
  /** The room to keep free for it, also before it comes. */
  reserve: number;
  /** The window without what the keyboard took from it. */
  stableWidth: number;
  stableHeight: number;
}

const phone = { isIos, isTablet, isDuo: isIos && device.modelId === DUO_MODEL_ID };

/** Where the phone's keyboard stands. While not `active` it watches nothing, and all but the stable size is 0. */
export function useKeyboardMetrics(active: boolean, { preferLiveFrame = false } = {}): KeyboardMetrics {
  const { width, height } = useWindowDimensions();
  const { bottom: bottomInset } = useSafeAreaInsets();
  const window = { width, height };
  const stable = useStableSize(window);
  const [tracker] = useState(() => new KeyboardTracker(systemKeyboard, sysKeyboardModel, phone));
  const { kbHeight, reserve } = useStore(tracker);

  // biome-ignore lint/correctness/useExhaustiveDependencies: by the numbers, not by the records that hold them
  useEffect(
    () => (active ? tracker.follow({ window, stable, bottomInset, preferLiveFrame }) : tracker.rest()),
    [tracker, active, width, height, stable.height, bottomInset, preferLiveFrame],
  );

  const kbOffset = offsetOf(kbHeight, { window, stable, bottomInset }, phone);
  return {
    kbHeight,
    kbVisible: kbHeight > 0,
    kbOffset: active ? kbOffset : 0,
    reserve: phone.isDuo ? kbOffset : reserve,
    stableWidth: stable.width,
    stableHeight: stable.height,
  };
}

/** Only a keyboard takes from a window's height alone. */
function useStableSize(window: Size): Size {
  const [stable, setStable] = useState(window);
  const isSame = window.width === stable.width && window.height <= stable.height && !phone.isDuo;
  if (isSame || (window.width === stable.width && window.height === stable.height)) return stable;
  setStable(window);
  return window;
}
