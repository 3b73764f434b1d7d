import { View } from 'react-native';
import { GradientIcon } from '@/ui/GradientIcon';
import { Moving } from '@/ui/Moving';
import { Text } from '@/ui/Text';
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

/** Rises into sight, stays for half of the time, and rises on. */
const FLOAT = [{ opacity: 0, y: 20 }, {}, {}, {}, { opacity: 0, y: -20 }] as const;

/** The pupil's cups. What has come or gone since the last visit flies by. */
export function CupBalance({ cupMove, cupNumber, flying = 'earned' }: CupBalanceProps) {
  const isSpent = flying === 'spent';
  const flies = isSpent ? cupMove < 0 : cupMove > 0;
  return (
    <View accessible role="img" aria-label={`奖杯 ${cupNumber}`} style={styles.balance}>
      <GradientIcon
        name="cup"
        size={ms(20)}
        colors={isSpent ? PALE_CUP_COLORS : CUP_COLORS}
        direction="bottom"
      />
      <Text style={[styles.number, isSpent && styles.pale]}>{cupNumber}</Text>
      {flies && (
        <Moving key={cupMove} frames={FLOAT} time={1000} style={styles.change}>
          <Text aria-hidden style={[styles.changeText, isSpent && styles.spent]}>
            {isSpent ? cupMove : `+${cupMove}`}
          </Text>
        </Moving>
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
  change: { position: 'absolute', left: '100%' },
  changeText: { ...Type.lead, fontWeight: '700', color: Colors.light.gold },
  spent: { ...Type.tiny, marginTop: -s(12), color: Colors.dark.goldGrad },
});
