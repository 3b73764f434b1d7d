import { View } from 'react-native';
import { IconFont, type IconName } from './IconFont';
import { Text } from './Text';
import { Ink, ms, StyleSheet, s, Type } from './theme';

/** A small figure or word with the icon that tells what it means. */
export const Fact = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.fact}>
    <IconFont name={icon} size={ms(14)} color={Ink.muted} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
  text: { ...Type.note, color: Ink.muted },
});
