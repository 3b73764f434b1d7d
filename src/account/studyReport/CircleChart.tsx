import { View } from 'react-native';
import { Canvas } from '@/ui/icons/Canvas';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, Type } from '@/ui/theme';

interface CircleChartProps {
  /** Per cent. */
  value: number;
}

const SIZE = ms(40);
const STROKE = ms(4);
const MIDDLE = SIZE / 2;
const RADIUS = MIDDLE - ms(1) - STROKE / 2;
const AROUND = 2 * Math.PI * RADIUS;
/** A share of 0 is drawn as so many per cent: the dot shows where the ring begins. */
const DOT = 1.2;

/** Small shares keep a decimal. */
const shown = (share: number) => (share > 1 ? Math.floor(share) : Math.round(share * 10) / 10);

/** A share as a ring. */
export function CircleChart({ value }: CircleChartProps) {
  const share = Math.min(Math.max(value, 0), 100);
  const ring = { cx: MIDDLE, cy: MIDDLE, r: RADIUS, strokeWidth: STROKE };
  const arc = {
    ...ring,
    stroke: '#645AFF',
    strokeDasharray: `${(AROUND * (share || DOT)) / 100} ${AROUND}`,
    transform: `rotate(-90 ${MIDDLE} ${MIDDLE})`,
  };
  return (
    <View style={styles.ring}>
      <Canvas
        size={SIZE}
        drawing={{
          box: SIZE,
          shapes: [
            ['circle', { ...ring, stroke: '#E0E4EB' }],
            ['circle', arc],
          ],
        }}
        style={StyleSheet.absoluteFill}
      />
      <Text style={styles.value}>{shown(share)}</Text>
      <Text style={styles.unit}>%</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  value: { ...Type.tiny, lineHeight: ms(13), fontWeight: '600', color: Ink.strong },
  unit: { fontSize: ms(8), lineHeight: ms(9), color: Ink.muted },
});
