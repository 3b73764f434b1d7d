import { View } from 'react-native';
import { DotsLoading } from '@/speech/DotsLoading';
import { Text } from '@/ui/Text';
import { Ground, Ink, StyleSheet, s, Type } from '@/ui/theme';

/** Says what the pupil waits for, such as which photo is being read; nothing while that is nothing. */
export const ReadingNotice = ({ progress }: { progress: string }) =>
  progress ? (
    <View role="status" style={styles.notice}>
      <DotsLoading />
      <Text style={styles.text}>{progress}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(12),
    paddingVertical: s(12),
    backgroundColor: Ground.tint,
  },
  text: { ...Type.label, color: Ink.soft },
});
