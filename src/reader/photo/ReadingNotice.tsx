import { View } from 'react-native';
import { DotsLoading } from '@/speech/DotsLoading';
import { Text } from '@/ui/Text';
import { Ground, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';

/** Says what the pupil waits for, such as which photo is being read; nothing while that is nothing. */
export function ReadingNotice({ progress }: { progress: string }) {
  useAnnounce(progress);
  if (!progress) return null;
  return (
    <View role="status" style={styles.notice}>
      <DotsLoading />
      <Text style={styles.text}>{progress}</Text>
    </View>
  );
}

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
