import { type ReactNode, useRef } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { isTablet } from '@/base/device';
import { StyleSheet, s } from '@/ui/theme';

interface KeyProps extends Pick<PressableProps, 'hitSlop'> {
  label: string;
  /** When the finger comes down. A screen reader presses without one, and brings no event. */
  onDown(event?: GestureResponderEvent): void;
  onUp?(): void;
  style?: StyleProp<ViewStyle>;
  /** While it is held. */
  heldStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A browser otherwise waits whether the finger is about to scroll. */
const atOnce: object = { delayPressIn: 0 };

export function Key({ label, onDown, onUp, style, heldStyle = styles.held, ...props }: KeyProps) {
  const isDown = useRef(false);
  return (
    <Pressable
      {...atOnce}
      {...props}
      role="button"
      aria-label={label}
      onPressIn={(event) => {
        isDown.current = true;
        onDown(event);
      }}
      onPressOut={onUp}
      onPress={() => {
        if (!isDown.current) onDown();
        isDown.current = false;
      }}
      style={({ pressed }) => [styles.key, style, pressed && heldStyle]}
    />
  );
}

export const keyHeight = s(isTablet ? 56 : 44);
export const rowGap = s(8);

const styles = StyleSheet.create({
  key: {
    height: keyHeight,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: s(3),
    backgroundColor: '#fff',
  },
  held: { backgroundColor: '#A4B1BD' },
});
