import { View } from 'react-native';
import { Canvas } from './icons/Canvas';
import { labelPlace, radarShapes, radarValues } from './radar';
import { Text } from './Text';
import { Ink, StyleSheet, s, Type } from './theme';

interface RadarChartProps {
  /** Five scores from 0 to 100, clockwise from the top. */
  data?: readonly unknown[];
  labels?: readonly string[];
  /** Side of the drawing; the labels stand around it. */
  chartSize?: number;
}

/** The room for the labels, as a part of the drawing's side. */
const MARGIN = 0.19;

/** Five scores as one shape. */
export function RadarChart({ data, labels = [], chartSize = s(280) }: RadarChartProps) {
  const margin = chartSize * MARGIN;
  const values = radarValues(data);
  const side = chartSize + 2 * margin;
  return (
    <View style={{ width: side, height: side, alignSelf: 'center' }}>
      <Canvas
        drawing={{ shapes: radarShapes(values, chartSize), box: chartSize }}
        size={chartSize}
        gradient={{
          line: { x1: 0, y1: chartSize * 0.2, x2: 0, y2: chartSize * 0.8 },
          stops: [
            { offset: 0, color: '#16D0AE', opacity: 0.6 },
            { offset: 1, color: '#59C48A', opacity: 0.6 },
          ],
        }}
        style={{ position: 'absolute', left: margin, top: margin }}
      />
      {values.map((value, axis) => {
        const { textAlign, ...place } = labelPlace(axis, chartSize, margin, s);
        return (
          <View key={axis} accessible style={[styles.label, place]}>
            <Text numberOfLines={2} style={[styles.name, { textAlign }]}>
              {labels[axis]}
            </Text>
            <Text style={[styles.value, { textAlign }]}>
              {Math.round(value)}
              <Text style={styles.unit}>分</Text>
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { position: 'absolute', width: s(80) },
  name: { ...Type.label, fontWeight: '600', color: Ink.strong },
  value: { ...Type.lead, color: Ink.soft },
  unit: { ...Type.tiny },
});
