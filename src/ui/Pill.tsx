import { View } from 'react-native';
import { IconFont } from './IconFont';
import { Text } from './Text';
import { Colors, hexAlpha, Ink, ms, StyleSheet, s, Type } from './theme';

interface PillProps {
  text: string;
  /** Points down, to choices that open. */
  arrow?: boolean;
}

/** Small words on pale green that invite to change something. What they lie in takes the press. */
export function Pill({ text, arrow = false }: PillProps) {
  return (
    <View style={styles.pill}>
      <Text style={styles.text}>{text}</Text>
      {arrow && <IconFont name="arrow-down" size={ms(12)} color={Ink.tint} />}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(4),
    paddingHorizontal: s(10),
    paddingVertical: s(4),
    borderRadius: s(14),
    backgroundColor: hexAlpha(Colors.light.tint, 0.12),
  },
  text: { ...Type.note, color: Ink.tint },
});
