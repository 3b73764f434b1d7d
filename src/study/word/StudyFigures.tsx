import { Text, View } from 'react-native';
import { secondsToMinutes } from '@/base/time';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';
import type { PlanItem } from '../plans/records';
import { card } from './card';
import { HALVES } from './TodayWords';

/** How long the pupil learnt and reviewed, and how well. */
export function StudyFigures({ planItem }: { planItem: PlanItem }) {
  const figures = (planItem.lesson?.practice ?? []).flatMap(
    ({ totalStudyTime = 0, averageScore = 0 }, half) => {
      const name = `单词${HALVES[half]?.title}`;
      return [
        { label: `${name}时长`, value: secondsToMinutes(totalStudyTime), unit: '分钟' },
        { label: `${name}得分`, value: averageScore, unit: '分' },
      ];
    },
  );
  if (!figures.length) return null;
  return (
    <View style={[card, styles.figures]}>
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
  figures: { flexDirection: 'row', flexWrap: 'wrap', rowGap: s(16) },
  figure: { width: '50%', alignItems: 'center', gap: s(2) },
  label: { fontSize: ms(13), lineHeight: ms(18), color: hexAlpha(Colors.light.text, 0.5) },
  unit: { fontSize: ms(13), lineHeight: ms(30), color: hexAlpha(Colors.light.text, 0.5) },
  value: { fontSize: ms(22), fontWeight: '700', color: Colors.light.text },
});
