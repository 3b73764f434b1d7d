import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';

/** What the pupil has said, under a short rule. */
export const HeardAnswer = ({ text, color = Ink.strong }: { text: string; color?: string }) => (
  <View style={styles.answer}>
    <View style={styles.rule} />
    <Text style={[styles.text, { color }]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  answer: { alignItems: 'center', gap: s(14) },
  rule: { width: s(40), height: s(2), borderRadius: s(1), backgroundColor: Ink.line },
  text: { ...Type.heading, fontWeight: '600', textAlign: 'center' },
});
