import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Colors, Ground, Ink, ms, Radius, StyleSheet, s, Type } from '@/ui/theme';

/** What helps with a question, in a box above it. */
export const Hint = ({ title = '提示', text }: { title?: string; text: string }) => (
  <View style={styles.hint}>
    <View style={styles.head}>
      <IconFont name="idea" size={ms(16)} color={Colors.light.gold} />
      <Text style={styles.title}>{title}</Text>
    </View>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  hint: { gap: s(4), padding: s(14), borderRadius: s(Radius.default), backgroundColor: Ground.gold },
  head: { flexDirection: 'row', alignItems: 'center', gap: s(6) },
  title: { ...Type.note, fontWeight: '600', color: Ink.muted },
  text: { ...Type.body, color: Ink.soft },
});
