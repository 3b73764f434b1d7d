import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { Colors, StyleSheet, s } from '@/ui/theme';

const DOTS = [0, 1, 2];
/** Milliseconds between two dots, for brightening and for fading. */
const [PAUSE, UP, DOWN] = [500, 500, 1000];

/** Three dots that light up in turn while something is awaited. */
export function DotsLoading({ color = Colors.light.tint }: { color?: string }) {
  const [glows] = useState(() => DOTS.map(() => new Animated.Value(0)));
  useEffect(() => {
    const to = (glow: Animated.Value, toValue: number, duration: number) =>
      Animated.timing(glow, { toValue, duration, useNativeDriver });
    // The rests at both ends add up to the same for all, so that the dots stay in step.
    const waves = glows.map((glow, i) =>
      Animated.loop(
        Animated.sequence([
          Animated.delay(i * PAUSE),
          to(glow, 1, UP),
          to(glow, 0, DOWN),
          Animated.delay((glows.length - 1 - i) * PAUSE),
        ]),
      ),
    );
    for (const wave of waves) wave.start();
    return () => {
      for (const wave of waves) wave.stop();
    };
  }, [glows]);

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
