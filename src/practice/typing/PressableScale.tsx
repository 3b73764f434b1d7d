import { type ReactNode, useState } from 'react';
import { Animated, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { useNativeDriver } from '@/ui/animation';

export interface PressableScaleProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  /** Over `style` while it is held. */
  pressedStyle?: StyleProp<ViewStyle>;
  scaleTo?: number;
  children?: ReactNode;
}

/** A pressable whose content gives way under the finger, and springs back. */
export function PressableScale({
  style,
  pressedStyle,
  scaleTo = 0.82,
  onPressIn,
  onPressOut,
  children,
  ...props
}: PressableScaleProps) {
  const [scale] = useState(() => new Animated.Value(1));
  const spring = (toValue: number, speed: number, bounciness: number) =>
    Animated.spring(scale, { toValue, speed, bounciness, useNativeDriver }).start();
  return (
    <Pressable
      role="button"
      {...props}
      onPressIn={(event) => {
        spring(scaleTo, 50, 0);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        spring(1, 20, 8);
        onPressOut?.(event);
      }}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    >
      <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>
    </Pressable>
  );
}
