import { View } from 'react-native';
import { readJson } from '@/base/json';
import {
  Choices,
  isRight,
  optionTexts,
  questionText,
  type RightOptions,
  rightOrOpen,
  rightPlaces,
  wholeQuestion,
} from '@/practice/choice';
import type { ChoiceAnswerResult, ReadChooseResult, SelectResult } from '@/practice/results';
import { firstTip } from '@/practice/tips';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { AnswerCardData, CardFace, CardSource } from './types';
import { afterTwoTries, rightOrWrong } from './verdicts';

interface OptionsProps {
  question: string;
  options: string[];
  chosen?: number;
  right: RightOptions;
}

const Options = ({ question, ...choices }: OptionsProps) => (
  <View style={styles.choice}>
    {!!question && <Text style={styles.question}>{question}</Text>}
    <Choices {...choices} />
  </View>
);

/** A question about something that was heard, read or watched. */
function choose({ item, content, score }: AnswerCardData, chosen: unknown, isOpen = false): CardFace {
  const [choice] = item.choices ?? [];
  // Only the first of several right places was graded.
  const right = isOpen ? rightOrOpen(choice) : rightPlaces(choice).slice(0, 1);
  return {
    title: content?.ctitle,
    verdict: rightOrWrong(score === 100),
    body: (
      <Options
        question={wholeQuestion(item.content)}
        options={optionTexts(choice)}
        chosen={typeof chosen === 'number' ? chosen : undefined}
        right={right}
      />
    ),
    remarks: { AI老师讲解: choice?.explain },
  };
}

export function listenChoose(data: AnswerCardData): CardFace {
  const { title, tips } = data.content ?? {};
  const { selected } = readJson<ChoiceAnswerResult>(data.result);
  return {
    ...choose(data, selected),
    sheet: { kind: 'recording', title, tips },
  };
}

export function readChoose(data: AnswerCardData): CardFace {
  const { title, tips } = data.content ?? {};
  const { select, selected } = readJson<ReadChooseResult & ChoiceAnswerResult>(data.result);
  return {
    ...choose(data, select ?? selected),
    sheet: { kind: 'passage', title, tips },
  };
}

export function watchChoose(data: AnswerCardData): CardFace {
  const { tips, level } = data.content ?? {};
  const { selected } = readJson<ChoiceAnswerResult>(data.result);
  return {
    ...choose(data, selected, true),
    sheet: { kind: 'film', id: firstTip(tips), level },
  };
}

export function select({ item, content, result, score }: AnswerCardData, source: CardSource): CardFace {
  const { curSelection: chosen } = readJson<SelectResult>(result);
  const [choice] = item.choices ?? [];
  const options = optionTexts(choice);
  const right = rightPlaces(choice);
  const success = chosen !== undefined && isRight(chosen, right);
  const isReport = source === 'endCard';
  return {
    title: isReport ? '' : content?.ctitle,
    verdict: isReport ? afterTwoTries(score, success) : rightOrWrong(success),
    body: <Options {...{ options, chosen, right }} question={wholeQuestion(item.content)} />,
    remarks: { AI老师讲解: choice?.explain },
    teacher: teacherOf({
      ctitle: content?.ctitle,
      question: questionText(item.content),
      options,
      answer: options[chosen ?? -1],
      reference: options[right[0] ?? -1],
      explain: choice?.explain,
      success,
    }),
  };
}

/** A gap whose options are words. */
export function kidCloze({ item, result }: AnswerCardData, source: CardSource): CardFace {
  const {
    question = '',
    options: words = [],
    answer: reference = '',
    explanation,
  } = item.exercises?.[0] ?? {};
  const { curSelection: answer = '' } = readJson<{ curSelection: string }>(result);
  const options = words.map(({ option }) => option);
  const success = answer === reference;
  const explain = explanation;
  return {
    title: source === 'endCard' ? '' : '根据语境，选择合适的词汇',
    verdict: rightOrWrong(success),
    body: (
      <Options
        {...{ question, options }}
        chosen={options.indexOf(answer)}
        right={[options.indexOf(reference)]}
      />
    ),
    remarks: { AI老师讲解: explain },
    teacher: teacherOf({
      ctitle: '请选择合适选项',
      question,
      options,
      answer,
      reference,
      explain,
      success,
    }),
  };
}

interface Choice {
  ctitle?: string;
  question: string;
  options: string[];
  answer?: string;
  reference?: string;
  explain?: string;
  success: boolean;
}

function teacherOf({ answer = '', ...choice }: Choice): CardFace['teacher'] {
  const { question, options, reference, explain } = choice;
  return {
    ...choice,
    answer,
    asked: { 题目: [question, ...options.map((option) => `· ${option}`)].join('\n') },
    known: { 参考答案: reference, 老师解析: explain },
  };
}

const styles = StyleSheet.create({
  choice: { gap: s(12) },
  question: { ...Type.lead, fontWeight: '600', color: Ink.strong },
});
