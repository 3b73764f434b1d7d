import { View } from 'react-native';
import { StyleSheet, s } from '@/ui/theme';
import { Pulse } from './Pulse';

/** Milliseconds of each bar: they never move together. */
const BARS = [360, 260, 320];

interface SoundBarsProps {
  color: string;
  /** In design units. */
  height?: number;
}

/** Three bars that dance while somebody speaks. */
export function SoundBars({ color, height = 16 }: SoundBarsProps) {
  return (
    <View style={[styles.bars, { height: s(height) }]}>
      {BARS.map((time) => (
        <Pulse
          key={time}
          upright
          sizes={[0.45]}
          time={time}
          style={[styles.bar, { height: s(height), backgroundColor: color }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', alignItems: 'center', gap: s(3) },
  bar: { width: s(4), borderRadius: s(2) },
});
