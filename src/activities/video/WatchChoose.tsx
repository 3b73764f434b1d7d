import { View } from 'react-native';
import { useLoaded } from '@/base/useLoaded';
import type { ActivityProps } from '@/practice/activity/props';
import { ChoiceQuestion, questionText, rightOrOpen } from '@/practice/choice';
import { readFilm } from '@/practice/film';
import { choiceRules, QuizPage, useQuiz } from '@/practice/quiz';
import { firstTip } from '@/practice/tips';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { Film } from './Film';
import { FilmNote } from './FilmNote';

const rules = choiceRules('看视频选择', rightOrOpen);

/** A short film, and questions about it. */
export function WatchChoose(props: ActivityProps) {
  const quiz = useQuiz(props, rules);
  const { visit, content, questions, answer } = quiz;
  const id = firstTip(content?.tips);
  const { client } = visit.services;
  const {
    answer: film,
    failed,
    retry,
  } = useLoaded(
    async () => (id ? (readFilm(await client.get('/api/book/getVideo', { id })) ?? null) : {}),
    id,
  );
  return (
    <QuizPage quiz={quiz} size="big" onNext={() => props.setEndPopout(true)}>
      <Film visit={visit} film={film} failed={failed} onRetry={retry} contentTitle={content?.ctitle} />
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={styles.task}>观看视频，然后完成选择</Text>
        <View style={styles.line} />
      </View>
      {questions.map(({ element, elementIdx, answer: chosen, step }, i) => (
        <ChoiceQuestion
          key={elementIdx}
          number={i + 1}
          text={questionText(element.content)}
          choice={element.choices?.[0]}
          explain={element.choices?.[0]?.explain}
          chosen={chosen}
          right={step === 'saved' ? rightOrOpen(element.choices?.[0]) : undefined}
          onChoose={(place) => answer(elementIdx, place)}
        />
      ))}
      <FilmNote />
    </QuizPage>
  );
}

const styles = StyleSheet.create({
  divider: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  line: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: Ink.line },
  task: { ...Type.label, color: Ink.muted },
});
