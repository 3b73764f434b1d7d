import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { Colors, StyleSheet, s } from '@/ui/theme';

const DOTS = [0, 1, 2];
/** Milliseconds between two dots. */
const PAUSE = 500;

interface DotsLoadingProps {
  color?: string;
  /** Milliseconds for which a dot brightens, and fades. */
  up?: number;
  down?: number;
}

/** Three dots that light up in turn while something is awaited. */
export function DotsLoading({ color = Colors.light.tint, up = 500, down = 1000 }: DotsLoadingProps) {
  const [glows] = useState(() => DOTS.map(() => new Animated.Value(0)));
  useEffect(() => {
    const to = (glow: Animated.Value, toValue: number, duration: number) =>
      Animated.timing(glow, { toValue, duration, useNativeDriver });
    // The rests at both ends add up to the same for all, so that the dots stay in step.
    const waves = glows.map((glow, i) =>
      Animated.loop(
        Animated.sequence([
          Animated.delay(i * PAUSE),
          to(glow, 1, up),
          to(glow, 0, down),
          Animated.delay((glows.length - 1 - i) * PAUSE),
        ]),
      ),
    );
    for (const wave of waves) wave.start();
    return () => {
      for (const wave of waves) wave.stop();
    };
  }, [glows, up, down]);

  return (
    <View style={styles.dots}>
      {glows.map((opacity, i) => (
        <View key={i} style={styles.dot}>
          <Animated.View style={[styles.dot, { backgroundColor: color, opacity }]} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'space-between', width: s(50) },
  dot: { width: s(10), height: s(10), borderRadius: s(5), backgroundColor: '#D9D9D9' },
});
