import { View } from 'react-native';
import { isTablet } from '@/base/device';
import { verdictColors } from '@/practice/typing';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { AnswerField } from './AnswerField';
import { AnswerDom } from './AnswerText';
import { Feedback, plainReference, praise } from './Feedback';
import { Prompt } from './Prompt';
import { SpellModePicker } from './SpellModePicker';
import { SpellScroller } from './SpellScroller';
import type { SpellingProps } from './useSpelling';

/** Spelling with a keyboard, on phones and upright tablets. */
export function KeyboardBody({ spelling }: SpellingProps) {
  const { attempt } = spelling;
  return (
    <SpellScroller spelling={spelling}>
      <Prompt spelling={spelling} />
      {!attempt.submitted && <SpellModePicker spelling={spelling} />}
      <AnswerBox spelling={spelling} />
      {attempt.submitted && (isTablet ? <Feedback spelling={spelling} /> : <Reference spelling={spelling} />)}
    </SpellScroller>
  );
}

function AnswerBox({ spelling }: SpellingProps) {
  const { attempt, word, ways, layout } = spelling;
  const { submitted, correct, answer } = attempt;
  const length = correct ? word.reference.length : answer.length;
  const { color, ...ground } = verdictColors(correct);
  // The field stays: without it the phone's keyboard would go down.
  const isGone = submitted && isTablet;
  return (
    <View style={isGone ? styles.gone : [styles.answer, submitted && [styles.judged, ground]]}>
      {ways.system && <AnswerField spelling={spelling} />}
      {ways.system && !submitted && answer.length === 0 && (
        <Text aria-hidden style={styles.placeholder}>
          输入听到的英文单词
        </Text>
      )}
      {ways.drawn && !isGone && (
        <AnswerDom
          {...attempt}
          target={word.target}
          reference={word.reference}
          fontSize={layout.drawnFont(length)}
        />
      )}
      {ways.system && submitted && !isTablet && (
        <View style={[styles.result, ground]}>
          <Text style={[styles.resultText, { color }]}>{answer.join('')}</Text>
          <IconFont name={correct ? 'check-circle' : 'close'} size={ms(22)} color={color} />
        </View>
      )}
    </View>
  );
}

function Reference({ spelling: { attempt, word } }: SpellingProps) {
  const { color, ...ground } = verdictColors(attempt.correct);
  return (
    <View role="status" style={[styles.reference, ground]}>
      <Text style={[styles.referenceText, { color }]}>答案：{plainReference(word.reference)}</Text>
      <Text style={[styles.praise, { color }]}>{praise(attempt.correct)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  answer: {
    minHeight: s(isTablet ? 100 : 72),
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Ink.line,
    borderRadius: s(12),
    paddingHorizontal: s(16),
    paddingVertical: s(6),
    backgroundColor: Ground.page,
  },
  judged: { minHeight: s(52) },
  gone: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
  placeholder: { position: 'absolute', left: s(18), ...Type.lead, color: Ink.faint, pointerEvents: 'none' },
  result: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: s(11),
    paddingHorizontal: s(16),
  },
  resultText: { flexShrink: 1, ...Type.heading, fontWeight: '600' },
  reference: { gap: s(4), borderWidth: 1, borderRadius: s(12), padding: s(12) },
  referenceText: { ...Type.title, fontWeight: '600' },
  praise: Type.label,
});
