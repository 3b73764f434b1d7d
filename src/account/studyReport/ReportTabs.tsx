import { View } from 'react-native';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { ReportType } from './query';

interface ReportTabsProps {
  type: ReportType;
  onChange(type: ReportType): void;
}

const TABS: [name: string, type: ReportType][] = [
  ['日报', '1'],
  ['周报', '0'],
];

export const ReportTabs = ({ type, onChange }: ReportTabsProps) => (
  <View role="tablist" style={styles.tabs}>
    {TABS.map(([name, of]) => (
      <Tap
        key={of}
        role="tab"
        label={name}
        aria-selected={of === type}
        onPress={() => onChange(of)}
        hitSlop={s(8)}
      >
        <Text style={[styles.name, of === type && styles.chosen]}>{name}</Text>
        <View style={[styles.mark, of === type && styles.shown]} />
      </Tap>
    ))}
  </View>
);

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: s(28) },
  name: { ...Type.lead, color: Ink.onColor },
  chosen: { fontWeight: '700' },
  mark: { alignSelf: 'center', width: s(16), height: s(3), borderRadius: s(2) },
  shown: { backgroundColor: Ink.onColor },
});
