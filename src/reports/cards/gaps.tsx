import { View } from 'react-native';
import { cutAtBlanks, isBlankRight, numbered, scoreOf } from '@/activities/grammar/completeRules';
import { answersMatch } from '@/base/english/answers';
import { readJson } from '@/base/json';
import { runsOf } from '@/practice/answering/question';
import type { ClozeResult, CompleteResult } from '@/practice/results';
import { firstTip, pagedTips } from '@/practice/tips';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { AnswerCardData, CardFace, CardSource } from './types';
import { afterTwoTries, rightOrWrong } from './verdicts';

interface Gap {
  text: string;
  isRight: boolean;
}

/** Lines whose gaps hold what the pupil has typed. */
const Filled = ({ lines, gaps }: { lines: string[]; gaps: readonly Gap[] }) => (
  <View style={styles.lines}>
    {cutAtBlanks(lines).map((pieces, line) => (
      <Text key={line} style={styles.line}>
        {pieces.map((piece, i) => {
          if (typeof piece === 'string') return piece;
          const { text = '', isRight = false } = gaps[piece] ?? {};
          return (
            <Text
              key={i}
              style={[styles.gap, isRight ? styles.right : styles.wrong, !isRight && text && styles.struck]}
            >
              {/* An empty gap keeps its line. */}
              {text || EMPTY}
            </Text>
          );
        })}
      </Text>
    ))}
  </View>
);

const EMPTY = '\u00a0'.repeat(8);

export function cloze({ item, result }: AnswerCardData, source: CardSource): CardFace {
  const { question = '', answer: reference = '', explanation: explain } = item.exercises?.[0] ?? {};
  const { answer: letters = [], score } = readJson<ClozeResult>(result);
  const answer = [letters].flat().join('');
  const line = question.includes('_') ? question : `${question} _`;
  return {
    title: source === 'endCard' ? '' : '根据句意和首字母填空',
    verdict: rightOrWrong(!!Number(score)),
    body: <Filled lines={[line]} gaps={[{ text: answer, isRight: answersMatch(answer, reference) }]} />,
    references: [{ text: reference, explain }],
    teacher: {
      ctitle: '请填入合适单词',
      question,
      answer,
      reference,
      explain,
      success: score === 100,
      asked: { 题目: question, 回答: answer },
      known: { 参考答案: reference, 老师解析: explain },
    },
  };
}

export function complete({ item, content, result, score }: AnswerCardData, source: CardSource): CardFace {
  const saved: unknown = readJson<CompleteResult>(result);
  const answers = Array.isArray(saved) ? (saved as CompleteResult) : [];
  const choices = item.choices ?? [];
  const expected = choices.map(({ answer }) => String(answer?.[0] ?? ''));
  const isWhole = scoreOf(answers, expected) === 100;
  const isReport = source === 'endCard';
  const lines = runsOf(item).map((run) => run.content);
  const tip = pagedTips(content?.tips) ? '' : firstTip(content?.tips);
  const [answer, reference, explain] = [numbered(answers), numbered(expected), choices[0]?.explain];
  return {
    title: isReport ? '' : content?.ctitle,
    hint: tip && `[ ${tip} ]`,
    verdict: isReport ? afterTwoTries(score, isWhole) : rightOrWrong(isWhole),
    body: (
      <Filled
        lines={lines}
        gaps={expected.map((text, i) => ({
          text: answers[i] ?? '',
          isRight: isBlankRight(answers[i], text),
        }))}
      />
    ),
    references: choices.map((choice, i) => ({ number: i + 1, text: expected[i], explain: choice.explain })),
    teacher: {
      ctitle: content?.ctitle,
      tips: tip,
      question: lines.join(''),
      answer,
      reference,
      explain,
      success: isWhole,
      asked: { 题目: lines.join('\n'), 回答: answer },
      known: { 参考答案: reference, 老师解析: explain },
    },
  };
}

const styles = StyleSheet.create({
  lines: { gap: s(8) },
  line: { ...Type.lead, lineHeight: 1.7 * Type.lead.fontSize, fontWeight: '500', color: Ink.strong },
  gap: { fontWeight: '600', textDecorationLine: 'underline' },
  right: { color: '#59C48A' },
  wrong: { color: '#FF8684' },
  struck: { textDecorationLine: 'underline line-through' },
});
