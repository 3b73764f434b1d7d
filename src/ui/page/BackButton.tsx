import { useEffect, useState } from 'react';
import type { Animated } from 'react-native';
import { router } from '@/base/router';
import { IconTap } from '../IconTap';
import { hexAlpha, ms, StyleSheet } from '../theme';

interface BackButtonProps {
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
    <IconTap
      label="返回"
      icon="left"
      size={16}
      color={color}
      onPress={onPress ?? (() => router.back())}
      style={[
        styles.button,
        { borderColor: hexAlpha(color, filled ? 0.4 : 0.7) },
        filled && { backgroundColor: fill },
      ]}
    />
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
