import { type StyleProp, View, type ViewStyle } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s } from '@/ui/theme';
import type { HelpGuideEntry } from './files';

interface HelpMenuProps {
  list: readonly HelpGuideEntry[];
  /** The place of the article that is open. */
  idx?: number;
  goView(index: number): void;
  style?: StyleProp<ViewStyle>;
}

/** The articles of the guide, numbered. */
export const HelpMenu = ({ list, idx, goView, style }: HelpMenuProps) => (
  <View style={style}>
    {list.map(({ name }, i) => {
      const isOpen = i === idx;
      const color = isOpen ? Ink.tint : Ink.strong;
      return (
        <Tap
          key={i}
          label={`${i + 1}. ${name}`}
          aria-current={isOpen && 'page'}
          disabled={isOpen}
          onPress={() => goView(i)}
          style={[styles.row, i > 0 && styles.rule]}
        >
          <Text style={[styles.text, styles.number, { color }]}>{`${i + 1}.`}</Text>
          <Text numberOfLines={1} style={[styles.text, styles.name, { color }]}>
            {name}
          </Text>
          <IconFont name="right" size={ms(14)} color={isOpen ? Ink.tint : Ink.faint} />
        </Tap>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: s(8), height: s(56) },
  rule: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Ink.line },
  text: { fontSize: ms(17), lineHeight: ms(24) },
  number: { minWidth: ms(26), textAlign: 'right' },
  name: { flex: 1 },
});
