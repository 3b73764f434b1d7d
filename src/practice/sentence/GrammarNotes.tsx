import { View } from 'react-native';
import type { KeyPhrase } from '@/base/records';
import { Text } from '@/ui/Text';
import { hexAlpha, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { splitGrammarItems } from './grammarItems';
import { AI_PURPLE } from './leadLook';

interface GrammarNotesProps {
  /** Notes on the grammar, as one text with numbered points. */
  grammar?: string | null;
  keywords?: readonly Partial<KeyPhrase>[] | null;
}

/** What is worth knowing about a sentence: its phrases and its grammar. Without either it isn't there. */
export function GrammarNotes({ grammar, keywords }: GrammarNotesProps) {
  const items = splitGrammarItems(grammar);
  const phrases = (keywords ?? []).filter((keyword) => keyword?.phrase);
  if (items.length + phrases.length === 0) return null;
  return (
    <View style={styles.notes}>
      {phrases.length > 0 && <Text style={styles.tag}>关键词</Text>}
      {phrases.map(({ phrase, explanation }, i) => (
        <Text key={i} style={styles.text}>
          <Text style={styles.phrase}>{phrase}</Text>
          {'  '}
          {explanation}
        </Text>
      ))}
      {items.length > 0 && <Text style={styles.tag}>语法</Text>}
      {items.map((item, i) => (
        <Text key={i} style={styles.text}>
          {item}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  notes: {
    gap: s(6),
    marginTop: s(6),
    paddingTop: s(12),
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: hexAlpha(AI_PURPLE, 0.3),
  },
  tag: {
    ...Type.tiny,
    alignSelf: 'flex-start',
    paddingHorizontal: s(8),
    paddingVertical: s(2),
    borderRadius: s(8),
    overflow: 'hidden',
    color: AI_PURPLE,
    backgroundColor: hexAlpha(AI_PURPLE, 0.12),
  },
  text: { ...Type.label, color: Ink.soft },
  phrase: { fontWeight: '600', color: Ink.tint },
});
