import { useContext } from 'react';
import type { ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { useVisitView } from '@/practice/activity/useVisit';
import {
  AnsweredQuestion,
  AnswerPage,
  answerRules,
  answerTo,
  askedTask,
  useGradedAnswer,
} from '@/practice/answering';
import { useSafeSoundPlayer } from '@/speech/sound';
import { AfterPassage } from './AfterPassage';
import { PassageTips } from './PassageTips';
import { ReadingContext } from './Reading';

/** A passage to read, and questions about it to answer aloud. */
export const ReadAnswer = (props: ActivityProps) => <AfterPassage {...props} page={ReadAnswerPage} />;

function ReadAnswerPage(props: ElementProps) {
  const { visit, content, element } = props;
  const { shown } = useVisitView(visit);
  const reading = useContext(ReadingContext);
  const sound = useSafeSoundPlayer<'own'>();
  const answer = useGradedAnswer(props, {
    ...answerTo(element, content),
    rules: answerRules['read&answer'],
    silence: sound.stop,
    times: () => reading.share(shown.length),
  });
  return (
    <AnswerPage
      visit={visit}
      headerLeft={content?.ctitle}
      reason="answer"
      answer={answer}
      sound={sound}
      task={askedTask(element, content, answer.grade)}
      button={<PassageTips content={content} />}
    >
      <AnsweredQuestion element={element} answer={answer} />
    </AnswerPage>
  );
}
