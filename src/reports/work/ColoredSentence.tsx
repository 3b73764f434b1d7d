import { View } from 'react-native';
import { readJson } from '@/base/json';
import type { SentenceScore } from '@/practice/results';
import { ScoredSentence } from '@/practice/sentence/ScoredSentence';
import { Text } from '@/ui/Text';
import { column, hexAlpha, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';
import type { WorkSentence } from './useWork';

const colors = { good: '#59C48A', mid: Ink.onColor, low: '#FF8684' };

/** A sentence of a slideshow, each word by how well it was read. */
export function ColoredSentence({ element: { role }, record }: WorkSentence) {
  const { sentence, words = [] } = readJson<SentenceScore>(record?.result);
  if (!sentence) return null;
  return (
    <View style={styles.panel}>
      <Text style={styles.text}>
        {role && `${role}: `}
        <ScoredSentence sentence={sentence} words={words} colors={colors} />
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...column,
    width: 'auto',
    marginHorizontal: s(15),
    padding: s(16),
    borderRadius: s(Radius.default),
    backgroundColor: hexAlpha('#111111', 0.5),
    pointerEvents: 'none',
  },
  text: { ...Type.heading, fontWeight: '600', textAlign: 'center', color: Ink.onColor },
});
