import { useRef } from 'react';
import type { ActivityProps } from '@/practice/activity/props';
import { referenceOf } from '@/practice/answering/question';
import { questionText } from '@/practice/choice';
import { getSorvaneAnswer } from '@/practice/grading';
import { PassageButton, QuizPage, type QuizRules, useQuiz } from '@/practice/quiz';
import type { SpokenAnswerResult } from '@/practice/results';
import { useSafeSoundPlayer } from '@/speech/sound';
import { SpokenQuestion } from './SpokenQuestion';

const rules: QuizRules<string, SpokenAnswerResult> = {
  studyTitle: '听力问答',
  answerOf: ({ identificationResults = '' }) => identificationResults,
  async grade(element, heard, content) {
    const reply = await getSorvaneAnswer({
      level: content?.level || 'A1',
      ref_answer: referenceOf(element),
      user_answer: heard,
      ask: questionText(element.content),
    });
    const result = { recognitionResult: reply, identificationResults: heard };
    return { score: Number(reply.score) || 0, result, listenTime: 0 };
  },
};

/** A recording, and questions about it that are answered aloud and graded together. */
export function ListenAnswer(props: ActivityProps) {
  const quiz = useQuiz(props, rules);
  const sound = useSafeSoundPlayer<string>();
  /** Drops the recording that is under way: there is one microphone for all questions. */
  const recording = useRef<() => void>(undefined);
  const drop = () => recording.current?.();
  const { content, questions, answer, regrade } = quiz;
  return (
    <QuizPage
      quiz={quiz}
      buttons={<PassageButton tips={content?.tips} sound={sound} onPlay={drop} />}
      onSubmit={() => {
        sound.stop();
        drop();
      }}
    >
      {questions.map((question, i) => (
        <SpokenQuestion
          key={question.elementIdx}
          number={i + 1}
          question={question}
          sound={sound}
          recording={recording}
          onAnswer={(heard) => answer(question.elementIdx, heard)}
          onRegrade={() => void regrade(question.elementIdx)}
        />
      ))}
    </QuizPage>
  );
}
