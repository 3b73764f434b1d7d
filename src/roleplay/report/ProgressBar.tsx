import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { GradientView } from '@/ui/GradientView';
import { Gradients, StyleSheet, s } from '@/ui/theme';

const WIDTH = 300;
const STRIPE = 20;

/** Stripes move for as long as something is on its way; then the bar fills. */
export function ProgressBar({ isDone }: { isDone: boolean }) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const [duration, easing] = isDone ? [1000, Easing.out(Easing.cubic)] : [900, Easing.linear];
    const step = Animated.timing(progress, { toValue: 1, duration, easing, useNativeDriver });
    const moving = isDone ? step : Animated.loop(step);
    moving.start();
    return () => moving.stop();
  }, [progress, isDone]);
  const slide = (from: number, to: number) => ({
    transform: [{ translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [s(from), s(to)] }) }],
  });
  return (
    <View role="progressbar" style={styles.bar}>
      {isDone ? (
        <Animated.View style={[styles.fill, slide(-WIDTH, 0)]}>
          <GradientView colors={Gradients.green} style={styles.fill} />
        </Animated.View>
      ) : (
        <Animated.View style={[styles.stripes, slide(-STRIPE, 0)]}>
          {Array.from({ length: WIDTH / STRIPE + 2 }, (_, at) => (
            <View key={at} style={styles.stripe} />
          ))}
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: s(WIDTH),
    maxWidth: '100%',
    height: s(10),
    borderRadius: s(5),
    borderWidth: 1,
    borderColor: '#59C48A',
    overflow: 'hidden',
  },
  fill: { ...StyleSheet.absoluteFill },
  stripes: { flexDirection: 'row', top: s(-6) },
  stripe: {
    width: s(STRIPE / 2),
    height: s(24),
    marginRight: s(STRIPE / 2),
    backgroundColor: '#9FE3C0',
    transform: [{ rotate: '30deg' }],
  },
});
