import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { column, Ground, Ink, ms, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import { usePassageMap } from './usePassageMap';

interface PassageMapPanelProps {
  map?: string;
  /** How many the text has. */
  sentences: number;
  /** The sentence at hand. */
  current?: number;
  /** Leads to a sentence. */
  onOpen(sentence: number): void;
}

/** How a text is built: its parts, each of which leads to its first sentence. */
export function PassageMapPanel({ map, sentences, current = -1, onOpen }: PassageMapPanelProps) {
  const { nodes, isCollapsed, toggle } = usePassageMap(map, sentences);
  if (nodes.length === 0) return null;
  return (
    <View style={styles.panel}>
      <Tap label="课文脉络" aria-expanded={!isCollapsed} onPress={toggle} style={styles.head}>
        <Text style={styles.title}>课文脉络</Text>
        <View style={isCollapsed && styles.folded}>
          <IconFont name="arrow-down" size={ms(14)} color={Ink.muted} />
        </View>
      </Tap>
      {!isCollapsed &&
        nodes.map(({ title, from, to }, i) => {
          const isHere = from <= current && current <= to;
          return (
            <Tap
              key={from}
              label={title}
              aria-current={isHere}
              onPress={() => onOpen(from)}
              style={styles.node}
            >
              <View style={[styles.number, isHere && styles.numberHere]}>
                <Text style={[styles.digit, isHere && styles.digitHere]}>{i + 1}</Text>
              </View>
              <Text style={[styles.name, isHere && styles.nameHere]}>{title}</Text>
            </Tap>
          );
        })}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { ...smallCard, ...column, paddingVertical: s(4), marginBottom: s(12) },
  head: {
    minHeight: s(44),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: s(16),
  },
  title: { ...Type.body, fontWeight: '600', color: Ink.strong },
  folded: { transform: [{ rotate: '180deg' }] },
  node: {
    minHeight: s(44),
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    paddingHorizontal: s(16),
    paddingVertical: s(8),
  },
  number: {
    width: ms(22),
    height: ms(22),
    borderRadius: ms(11),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Ground.quiet,
  },
  numberHere: { backgroundColor: Ink.tint },
  digit: { ...Type.note, fontWeight: '600', color: Ink.soft },
  digitHere: { color: Ink.onColor },
  name: { ...Type.body, flex: 1, color: Ink.soft },
  nameHere: { fontWeight: '600', color: Ink.strong },
});
