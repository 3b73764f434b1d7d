import type { StyleProp, TextStyle } from 'react-native';
import { noSuggestProps } from '@/practice/typing';
import { TextInput } from '@/ui/Text';
import { Ink, StyleSheet } from '@/ui/theme';
import type { SpellingProps } from './useSpelling';

interface AnswerFieldProps extends SpellingProps {
  style?: StyleProp<TextStyle>;
}

/** The answer in the phone's own text field. */
export function AnswerField({ spelling, style }: AnswerFieldProps) {
  const { round, attempt, layout, fields } = spelling;
  // On the folding phone a wrong answer is corrected where it stands.
  const mayCorrect = layout.name === 'compact';
  const isJudged = mayCorrect ? attempt.correct === true : attempt.submitted;
  return (
    <TextInput
      {...noSuggestProps()}
      ref={fields.answer}
      aria-label="输入听到的英文单词"
      aria-hidden={isJudged}
      // One line, but a field of one line would hide its keyboard after the return key.
      multiline
      rows={1}
      scrollEnabled={false}
      submitBehavior="submit"
      value={attempt.answer.join('')}
      onChangeText={(text) => round.typeText(text, mayCorrect)}
      onSubmitEditing={round.submitOrAdvance}
      onBlur={fields.lost}
      caretHidden={isJudged}
      style={[
        styles.field,
        { minHeight: Math.ceil(1.25 * layout.font), fontSize: layout.font },
        isJudged && styles.judged,
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  field: { padding: 0, fontWeight: '600', color: Ink.strong, outlineWidth: 0 },
  judged: { opacity: 0 },
});
