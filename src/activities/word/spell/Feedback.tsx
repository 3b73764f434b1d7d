import { View } from 'react-native';
import { isTablet } from '@/base/device';
import { Verdict, verdictColors } from '@/practice/typing';
import { Text } from '@/ui/Text';
import { StyleSheet, s, Type } from '@/ui/theme';
import { FeedbackRow } from './buttons';
import type { SpellingProps } from './useSpelling';

export const praise = (correct?: boolean) =>
  correct ? '你真棒！保持节奏，继续连胜' : '有点可惜，再拼一次！';

/** The right answer as it stands in sentences, without marks between its syllables. */
export const plainReference = (reference: string) => reference.replaceAll('·', '');

/** The verdict in cards, in the place of the answer. */
export function Feedback({ spelling }: SpellingProps) {
  const { attempt, word, layout, mode, hintShown } = spelling;
  const { correct, answer } = attempt;
  const showsMeaning = layout.name === 'tablet' ? mode === 'keyboard' : !isTablet && !hintShown;
  return (
    <View
      aria-label={isTablet ? '平板答题反馈' : undefined}
      style={[styles.block, isTablet && { width: layout.contentWidth }]}
    >
      <Verdict
        correct={correct}
        answer={answer.join('')}
        reference={plainReference(word.reference)}
        note={word.mode === 'image' && showsMeaning ? word.meaning : undefined}
        buttons={mode === 'handwriting' && <FeedbackRow spelling={spelling} />}
      />
      <Text role="status" style={[styles.praise, { color: verdictColors(correct).color }]}>
        {praise(correct)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignSelf: isTablet ? 'center' : 'stretch', gap: s(10), paddingTop: s(14) },
  praise: { ...Type.body, fontWeight: '600', textAlign: 'center' },
});
