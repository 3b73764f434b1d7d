import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { CircleChart } from './CircleChart';
import { renderTime } from './duration';
import type { TimeShare } from './figures';

/** What the study time went to: a row for each kind of training, with its share. */
export function TimeShares({ shares }: { shares: TimeShare[] }) {
  return shares.map(({ title, time, share }) => (
    <View key={title} style={styles.row}>
      <CircleChart value={share} />
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.time}>共{renderTime(time)}</Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: s(12), paddingVertical: s(6) },
  title: { ...Type.body, flex: 1, color: Ink.strong },
  time: { ...Type.label, color: Ink.soft, fontVariant: ['tabular-nums'] },
});
