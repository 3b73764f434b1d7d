import { type StyleProp, type TextStyle, View } from 'react-native';
import type { TextbookElement } from '@/base/records';
import { splitGrammarItems } from '@/practice/sentence/grammarItems';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';

interface SentenceNotesProps {
  element: TextbookElement;
  /** After the sign of each note. */
  mark?: ':';
  style?: StyleProp<TextStyle>;
}

/** What a sentence means, and its grammar, point by point. */
export function SentenceNotes({ element, mark, style }: SentenceNotesProps) {
  const grammar = splitGrammarItems(element.hb_grammar);
  return (
    <View style={styles.notes}>
      {!!element.zh && (
        <Text style={[styles.text, style]}>
          [译]{mark} {element.zh}
        </Text>
      )}
      {grammar.length > 0 && (
        <Text style={[styles.text, style]}>
          [释]{mark} {grammar.join('\n')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notes: { alignSelf: 'stretch', gap: s(8) },
  text: { ...Type.body, color: Ink.soft },
});
