import type { StyleProp, TextStyle } from 'react-native';
import type { KeyPhrase } from '@/base/records';
import { Text } from '@/ui/Text';
import { cutAtPhrases } from './phrases';

interface PhrasedTextProps {
  sentence: string;
  phrases?: readonly KeyPhrase[] | null;
  onPhrase(phrase: KeyPhrase): void;
  style?: StyleProp<TextStyle>;
}

/** A sentence whose phrases are underlined and can be pressed. */
export const PhrasedText = ({ sentence, phrases, onPhrase, style }: PhrasedTextProps) => (
  <Text style={style}>
    {cutAtPhrases(sentence, phrases ?? []).map(({ text, phrase }, i) =>
      phrase ? (
        <Text
          key={i}
          role="button"
          onPress={() => onPhrase(phrase)}
          style={{ textDecorationLine: 'underline' }}
        >
          {text}
        </Text>
      ) : (
        text
      ),
    )}
  </Text>
);
