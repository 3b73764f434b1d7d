import { View } from 'react-native';
import { secondsToMinutes } from '@/base/time';
import { Text } from '@/ui/Text';
import { card, Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { PlanItem } from '../plans/records';
import { HALVES } from './TodayWords';

/** How long the pupil learnt and reviewed, and how well. */
export function StudyFigures({ planItem }: { planItem: PlanItem }) {
  const figures = (planItem.lesson?.practice ?? []).flatMap(
    ({ totalWordNum, totalStudyTime = 0, averageScore = 0 }, half) => {
      if (totalWordNum === 0) return [];
      const name = `单词${HALVES[half]?.title}`;
      return [
        { label: `${name}时长`, value: secondsToMinutes(totalStudyTime), unit: '分钟' },
        { label: `${name}得分`, value: averageScore, unit: '分' },
      ];
    },
  );
  if (!figures.length) return null;
  return (
    <View style={styles.figures}>
      {figures.map(({ label, value, unit }) => (
        <View key={label} style={styles.figure}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.unit}>
            <Text style={styles.value}>{value}</Text> {unit}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  figures: { ...card, flexDirection: 'row', flexWrap: 'wrap', rowGap: s(16), padding: s(16) },
  figure: { width: '50%', alignItems: 'center', gap: s(2) },
  label: { ...Type.note, color: Ink.muted },
  // The line is as high as the larger value in it.
  unit: { ...Type.note, lineHeight: Type.display.lineHeight, color: Ink.muted },
  value: { ...Type.display, fontWeight: '700', color: Ink.strong },
});
