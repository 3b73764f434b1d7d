import { useEffect, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { GradientIcon } from '@/ui/GradientIcon';
import { Colors, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import type { CupState } from '../CupCounter';

/** Two tones with a hard edge above the foot. */
const cupTones = (light: string, deep: string) => [
  `${light} 0%`,
  `${deep} 78%`,
  `${light} 78.15%`,
  `${deep} 100%`,
];
export const CUP_COLORS = cupTones('#fabf2b', '#fd9700');
/** On dark pages. */
export const PALE_CUP_COLORS = cupTones(Colors.dark.goldGrad, Colors.dark.gold);

interface CupBalanceProps extends CupState {
  /** Tabs of lessons show what is earned; the pages of the game are dark and show what is spent. */
  flying?: 'earned' | 'spent';
}

/** The pupil's cups. What has come or gone since the last visit flies by. */
export function CupBalance({ cupMove, cupNumber, flying = 'earned' }: CupBalanceProps) {
  const [label] = useState(() => ({ opacity: new Animated.Value(0), rise: new Animated.Value(0) }));
  const isSpent = flying === 'spent';
  const flies = isSpent ? cupMove < 0 : cupMove > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another number flies anew
  useEffect(() => {
    if (!flies) return;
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
  }, [cupMove, flies, label]);

  return (
    <View accessible role="img" aria-label={`奖杯 ${cupNumber}`} style={styles.balance}>
      <GradientIcon
        name="cup"
        size={ms(20)}
        colors={isSpent ? PALE_CUP_COLORS : CUP_COLORS}
        direction="bottom"
      />
      <Text style={[styles.number, isSpent && styles.pale]}>{cupNumber}</Text>
      {(flies || !isSpent) && (
        <Animated.Text
          aria-hidden
          style={[
            styles.change,
            isSpent && styles.spent,
            { opacity: label.opacity, transform: [{ translateY: label.rise }] },
          ]}
        >
          {isSpent ? cupMove : `+${cupMove}`}
        </Animated.Text>
      )}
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
  pale: { color: Colors.dark.goldGrad },
  change: { ...Type.lead, position: 'absolute', left: '100%', fontWeight: '700', color: Colors.light.gold },
  spent: { ...Type.tiny, top: -s(4), color: Colors.dark.goldGrad },
});
