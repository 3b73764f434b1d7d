import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { elementText } from '@/base/english/texts';
import type { TextbookElement } from '@/base/records';
import { column, Ink, ms, StyleSheet, s } from '@/ui/theme';
import { MarkedWord } from './MarkedWord';
import { markLetters } from './marked';

interface WordBodyProps {
  element: TextbookElement;
  /** The colour of the letters that stand for the sound. */
  color: string;
  /** Directly under the word. */
  below: ReactNode;
  children: ReactNode;
}

/** A word that is about one of its sounds, and what the pupil does with it. */
export const WordBody = ({ element, color, below, children }: WordBodyProps) => (
  <ScrollView contentContainerStyle={styles.page}>
    <View style={styles.word}>
      <MarkedWord pieces={markLetters(elementText(element.content))} color={color} style={styles.letters} />
      {below}
    </View>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: {
    ...column,
    flexGrow: 1,
    justifyContent: 'center',
    gap: s(24),
    paddingHorizontal: s(20),
    paddingVertical: s(24),
  },
  word: { alignItems: 'center', gap: s(12) },
  letters: {
    fontSize: ms(52),
    lineHeight: ms(66),
    fontWeight: '600',
    color: Ink.strong,
    textAlign: 'center',
  },
});
