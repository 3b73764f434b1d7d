import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { Tally } from './Tally';

/** How many sentences were poor and how many good, at the edges of the page. */
export const Tags = ({ red, green }: ReturnType<Tally['count']>) => (
  <View style={styles.row}>
    <Text aria-label={`重点练习 ${red}`} style={[styles.tag, styles.left]}>
      {red}
    </Text>
    <Text aria-label={`做得很好 ${green}`} style={[styles.tag, styles.right]}>
      {green}
    </Text>
  </View>
);

const R = s(14);
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: s(10) },
  tag: {
    ...Type.label,
    minWidth: s(40),
    paddingVertical: s(3),
    paddingHorizontal: s(10),
    borderWidth: 1,
    textAlign: 'center',
  },
  left: {
    borderLeftWidth: 0,
    borderTopRightRadius: R,
    borderBottomRightRadius: R,
    borderColor: Ink.wrong,
    color: Ink.wrong,
  },
  right: {
    borderRightWidth: 0,
    borderTopLeftRadius: R,
    borderBottomLeftRadius: R,
    borderColor: Ink.tint,
    color: Ink.tint,
  },
});
