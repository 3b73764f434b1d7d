import { AccessibilityInfo } from 'react-native';
import type { TakeFocus } from './takeFocus.types';

/** What had the focus gets it back by itself, as the system keeps its place. */
export const takeFocus: TakeFocus = (view) => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  return () => {};
};
