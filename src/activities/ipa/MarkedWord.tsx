import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/ui/Text';
import { StyleSheet } from '@/ui/theme';
import type { Piece } from './marked';

interface MarkedWordProps {
  pieces: Piece[];
  /** The colour of the letters that stand for the lesson's sound. */
  color: string;
  style: StyleProp<TextStyle>;
}

/** A word or its phonetics, in which the lesson's sound stands out. */
export const MarkedWord = ({ pieces, color, style }: MarkedWordProps) => (
  <Text role="heading" aria-label={pieces.map(({ text }) => text).join('')} style={[style, styles.word]}>
    {pieces.map(({ text, isMarked }, i) => (
      <Text key={i} style={isMarked && { color }}>
        {text}
      </Text>
    ))}
  </Text>
);

const styles = StyleSheet.create({
  // Many fonts draw "fi" as one sign, in the colour of the "f", unless there is some space between letters. Phones don't
  // know the `fontVariant` that forbids it.
  word: { letterSpacing: 0.1 },
});
