import { useEffect, useState } from 'react';
import { type Animated, Pressable } from 'react-native';
import { router } from '@/base/router';
import { IconFont } from '../IconFont';
import { hexAlpha, ms, StyleSheet } from '../theme';

export interface BackButtonProps {
  color: string;
  fill: string;
  solid: boolean;
  /** A solid button turns plain once the page has scrolled. */
  scrollY?: Animated.Value;
  onPress?(): void;
}

export function BackButton({ color, fill, solid, scrollY, onPress }: BackButtonProps) {
  const [atTop, setAtTop] = useState(true);
  useEffect(() => {
    if (!solid || !scrollY) return;
    const id = scrollY.addListener(({ value }) => setAtTop(value <= 0));
    return () => scrollY.removeListener(id);
  }, [solid, scrollY]);
  const filled = solid && atTop;
  return (
    <Pressable
      role="button"
      aria-label="返回"
      hitSlop={8}
      onPress={onPress ?? (() => router.back())}
      style={[
        styles.button,
        { borderColor: hexAlpha(color, filled ? 0.4 : 0.7) },
        filled && { backgroundColor: fill },
      ]}
    >
      <IconFont name="left" size={ms(16)} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: ms(28),
    height: ms(28),
    borderRadius: ms(14),
    borderWidth: StyleSheet.hairlineWidth,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
