import { View } from 'react-native';
import type { useFavorite } from '@/practice/activity/useFavorite';
import { Star } from '@/practice/frame/Star';
import { useLargeText } from '@/practice/frame/useLargeText';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s } from '@/ui/theme';

interface StarredWordProps {
  word: string;
  /** Absent where the word can't be kept. */
  star?: Pick<ReturnType<typeof useFavorite>, 'isFavorite' | 'toggle'>;
}

/** The word as a title, and whether it is in the word book. */
export function StarredWord({ word, star }: StarredWordProps) {
  const large = useLargeText();
  return (
    <View style={styles.row}>
      <Text role="heading" style={[styles.word, large(34, word)]}>
        {word}
      </Text>
      {star && <Star isOn={star.isFavorite} onPress={star.toggle} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: s(10) },
  word: { flexShrink: 1, fontWeight: 'bold', textAlign: 'center', color: Ink.strong },
});
