import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

/** Where the films come from. */
export const FilmNote = () => (
  <View style={styles.note}>
    <IconFont name="tixing-1" size={ms(14)} color={Ink.muted} />
    <Text style={styles.text}>视频来自网络，仅供学习。</Text>
  </View>
);

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: s(6) },
  text: { ...Type.note, color: Ink.muted },
});
