import type { ElementChoice } from '@/base/records';
import type { ActivityProps } from '@/practice/activity/props';
import { ChoiceQuestion, isRight, rightPlaces, wholeQuestion } from '@/practice/choice';
import { choiceRules, PassageButton, QuizPage, useQuiz } from '@/practice/quiz';
import { usePraise } from '@/practice/speaking/usePraise';
import { useSafeSoundPlayer } from '@/speech/sound';

/** Only the first of the right places counts; one without an option is never right. */
const rightOf = ({ answer }: ElementChoice = {}) => rightPlaces({ answer: answer?.slice(0, 1) });

const rules = choiceRules('听力选择', rightOf);

/** A recording, and questions about it with options. */
export function ListenChoose(props: ActivityProps) {
  const quiz = useQuiz(props, rules);
  const sound = useSafeSoundPlayer<'passage' | 'praise'>();
  const praise = usePraise(sound);
  const { content, questions, answer } = quiz;
  function finish() {
    sound.stop();
    const isPerfect = questions.every((one) => isRight(one.answer ?? -1, rightOf(one.element.choices?.[0])));
    if (isPerfect) praise();
  }
  return (
    <QuizPage quiz={quiz} buttons={<PassageButton tips={content?.tips} sound={sound} />} onSubmit={finish}>
      {questions.map(({ element, elementIdx, answer: chosen, step }, i) => (
        <ChoiceQuestion
          key={elementIdx}
          number={i + 1}
          text={wholeQuestion(element.content)}
          choice={element.choices?.[0]}
          explain={element.choices?.[0]?.explain}
          chosen={chosen}
          right={step === 'saved' ? rightOf(element.choices?.[0]) : undefined}
          onChoose={(place) => answer(elementIdx, place)}
        />
      ))}
    </QuizPage>
  );
}
