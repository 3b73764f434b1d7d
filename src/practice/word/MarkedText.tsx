import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/ui/Text';

interface MarkedTextProps {
  /** A sentence with the words to learn between "**" marks. */
  text?: string;
  markStyle: StyleProp<TextStyle>;
  style?: StyleProp<TextStyle>;
}

/** An example sentence whose words to learn stand out. */
export function MarkedText({ text = '', markStyle, style }: MarkedTextProps) {
  const pieces = text.split('**');
  // A mark without its end marks nothing.
  const end = pieces.length % 2 ? pieces.length : pieces.length - 1;
  return (
    <Text style={style}>
      {pieces.map((piece, i) => (
        <Text key={i} style={i % 2 && i < end ? markStyle : undefined}>
          {piece}
        </Text>
      ))}
    </Text>
  );
}

export const withoutMarks = (text = '') => text.replaceAll('**', '');
