import { View } from 'react-native';
import { secondsToMinutesSeconds } from '@/base/time';
import { Fact } from '@/ui/Fact';
import { Picture } from '@/ui/Picture';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import type { ExerciseResult } from './details';
import { toneColors } from './tones';

/** One kind of exercise on one text: what it was, and how it went. */
export const ExerciseCard = ({ tag, icon, position, ctitle, ...result }: ExerciseResult) => (
  <View style={styles.card}>
    <View style={styles.what}>
      <View style={styles.kind}>
        <Picture path={`assets/report/icon-${icon}.png`} style={styles.icon} />
        <Text style={styles.tag}>{tag}</Text>
      </View>
      <View style={styles.names}>
        <Text style={styles.position}>{position}</Text>
        <Text style={styles.title}>{ctitle}</Text>
      </View>
    </View>
    <View style={styles.figures}>
      <Text style={[styles.score, { color: toneColors[result.tone] }]}>{result.score}分</Text>
      <Fact icon="daojishi" text={secondsToMinutesSeconds(result.time, true)} />
      <Fact
        icon={result.unit === '词' ? 'citiao' : 'wupinfenleibieciguanli'}
        text={`${result.count}${result.unit}`}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { ...smallCard, gap: s(12), padding: s(12), marginBottom: s(12) },
  what: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  kind: { width: s(48), alignItems: 'center', gap: s(4) },
  icon: { width: s(36), height: s(36) },
  tag: { ...Type.tiny, color: Ink.soft },
  names: { flex: 1, gap: s(2) },
  position: { ...Type.note, color: Ink.muted },
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  figures: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: s(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Ink.line,
  },
  score: { ...Type.title, fontWeight: '600', fontVariant: ['tabular-nums'] },
});
