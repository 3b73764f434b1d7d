import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Ground, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';
import type { WordRow as Row } from './details';
import { toneColors } from './tones';

/** The table's first row: a name, then one for each kind of result. */
export const WordHead = ({ head }: { head: string[] }) => (
  <View style={[styles.row, styles.head]}>
    {head.map((name, at) => (
      <Text key={name} style={[at ? styles.cell : styles.name, styles.headText]}>
        {name}
      </Text>
    ))}
  </View>
);

export const WordRow = ({ content, cells, isHeading }: Row) => (
  <View style={styles.row}>
    <Text style={[styles.name, isHeading && styles.heading]}>{content}</Text>
    {cells.map(({ text, tone }, at) => (
      <Text key={at} style={[styles.cell, { color: toneColors[tone] }, tone === 'none' && styles.quiet]}>
        {text}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: s(44),
    paddingHorizontal: s(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Ink.line,
  },
  head: {
    minHeight: s(40),
    borderBottomWidth: 0,
    borderRadius: s(Radius.small),
    backgroundColor: Ground.tint,
  },
  headText: { ...Type.note, fontWeight: '600', color: Ink.soft },
  name: { ...Type.body, flex: 1.5, color: Ink.strong },
  heading: { ...Type.title, fontWeight: '600' },
  cell: { ...Type.body, flex: 1, textAlign: 'center', fontWeight: '600', fontVariant: ['tabular-nums'] },
  quiet: { ...Type.note, fontWeight: '400' },
});
