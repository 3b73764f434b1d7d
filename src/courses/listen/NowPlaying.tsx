import { View } from 'react-native';
import { Pill } from '@/ui/Pill';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { column, Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { Entry } from './units';

interface NowPlayingProps {
  entry: Entry;
  /** Labels the button that leads to the other view of the page. */
  other?: string;
  onOther(): void;
}

/** What is heard, over the controls. */
export const NowPlaying = ({ entry: { unit, content }, other, onOther }: NowPlayingProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.title}>
        {content.title}
      </Text>
      <Text numberOfLines={1} style={styles.unit}>
        {unit.title} · {unit.tbTitle}
      </Text>
    </View>
    {other && (
      <Tap label={other} hitSlop={s(10)} onPress={onOther}>
        <Pill text={other} />
      </Tap>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { ...column, flexDirection: 'row', alignItems: 'center', gap: s(12) },
  texts: { flex: 1 },
  title: { ...Type.body, fontWeight: '600', color: Ink.strong },
  unit: { ...Type.note, color: Ink.muted },
});
