import { NavigationContext } from '@react-navigation/native';
import { type ComponentRef, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { useOnScreen } from '@/base/useOnScreen';
import { backButton } from '@/platform/backButton';
import { takeFocus } from '@/platform/takeFocus';
import { StyleSheet } from './theme';

interface CoverProps extends ViewProps {
  label: string;
  onClose(): void;
}

/**
 * Lies over a page, which stays as it is underneath. Like a sheet it takes the focus, gives it back, and goes at the
 * system's "back". On a page that another one covers it hears nothing.
 */
export function Cover({ label, onClose, style, ...props }: CoverProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const isOnScreen = useOnScreen();
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (isOnScreen) return backButton.closes(() => close());
  }, [isOnScreen]);
  useEffect(() => takeFocus(view.current), []);
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    // On an iPhone a swipe to the right would close the page, wherever it begins.
    navigation?.setOptions({ gestureEnabled: false });
    return () => navigation?.setOptions({ gestureEnabled: true });
  }, [navigation]);
  return (
    <View
      {...props}
      ref={view}
      role="dialog"
      aria-label={label}
      aria-modal
      tabIndex={-1}
      // On an iPhone the gesture of a screen reader for "back".
      onAccessibilityEscape={() => close()}
      style={[styles.cover, style]}
    />
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 2 },
});
