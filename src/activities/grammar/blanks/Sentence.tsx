import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isTablet } from '@/base/device';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet } from '@/ui/theme';

/** Words and blanks that wrap as one text. */
export const Sentence = ({ isCentred, children }: { isCentred?: boolean; children: ReactNode }) => (
  <View style={[styles.line, isCentred && styles.centred]}>{children}</View>
);

/** A piece of text: each word can begin a new line, and takes the space behind it along. */
export const Words = ({ text = '' }: { text?: string }) =>
  text.match(/^\s+|\S+\s*/g)?.map((piece, i) => {
    const word = piece.trim();
    if (!word) return <View key={i} style={styles.space} />;
    return (
      <Text key={i} style={[styles.word, word !== piece && styles.spaced]}>
        {word}
      </Text>
    );
  });

const SPACE = ms(6);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', rowGap: ms(10) },
  centred: { justifyContent: 'center' },
  word: { fontSize: ms(isTablet ? 24 : 20), lineHeight: ms(34), fontWeight: '600', color: Ink.strong },
  space: { width: SPACE },
  spaced: { marginRight: SPACE },
});
