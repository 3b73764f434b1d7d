import { useEffect, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { GradientIcon } from '@/ui/GradientIcon';
import { Colors, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import type { CupState } from './CupCounter';

export const CUP_COLORS = ['#fabf2b 0%', '#fd9700 78%', '#fabf2b 78.15%', '#fd9700 100%'];

/** The pupil's cups. Those earned since the last visit fly in and are counted. */
export function CupBalance({ cupMove, cupNumber }: CupState) {
  const [label] = useState(() => ({ opacity: new Animated.Value(0), rise: new Animated.Value(0) }));
  useEffect(() => {
    if (cupMove <= 0) return;
    label.opacity.setValue(0);
    label.rise.setValue(20);
    const to = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: 250, useNativeDriver });
    const { opacity, rise } = label;
    const flight = Animated.sequence([
      Animated.parallel([to(opacity, 1), to(rise, 0)]),
      Animated.delay(500),
      Animated.parallel([to(opacity, 0), to(rise, -20)]),
    ]);
    flight.start();
    return () => flight.stop();
  }, [cupMove, label]);

  return (
    <View accessible role="img" aria-label={`奖杯 ${cupNumber}`} style={styles.balance}>
      <GradientIcon name="cup" size={ms(20)} colors={CUP_COLORS} direction="bottom" />
      <Text style={styles.number}>{cupNumber}</Text>
      <Animated.Text
        aria-hidden
        style={[styles.gain, { opacity: label.opacity, transform: [{ translateY: label.rise }] }]}
      >
        +{cupMove}
      </Animated.Text>
    </View>
  );
}

const styles = StyleSheet.create({
  balance: { flexDirection: 'row', alignItems: 'center', gap: s(4), paddingHorizontal: s(8) },
  number: {
    ...Type.lead,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: Ink.strong,
  },
  gain: { ...Type.lead, position: 'absolute', left: '100%', fontWeight: '700', color: Colors.light.gold },
});
