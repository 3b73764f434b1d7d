import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useStore } from '@/base/Store';
import { useOnScreen } from '@/base/useOnScreen';
import { appState } from '@/platform/appState';
import { system } from '@/platform/system';
import { systemKeyboard } from '@/platform/systemKeyboard';
import { openWindows } from '@/ui/useWindowTurn';

/**
 * Whether a field of this page may take the focus by itself: not while another page, a window or a message box lies over
 * it, nor in the background. `isUncovered` redraws when pages and windows go; `mayFocus` is for the moment itself.
 */
export function useMayFocus() {
  const navigation = useContext(NavigationContext);
  const isOnScreen = useOnScreen();
  const hasWindows = useStore(openWindows) > 0;
  const isUncovered = isOnScreen && !hasWindows;
  useEffect(() => (isUncovered ? systemKeyboard.keepFocus() : undefined), [isUncovered]);
  const mayFocus = () =>
    (navigation?.isFocused() ?? true) &&
    openWindows.current() === 0 &&
    !system.isAlertOpen() &&
    !systemKeyboard.isElsewhere() &&
    appState.phase() === 'active';
  return { isUncovered, mayFocus };
}
