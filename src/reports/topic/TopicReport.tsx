import { isTextDictationAction } from '@/practice/actions';
import type { ReportProps } from '@/practice/activity/props';
import { hasCard } from '../cards';
import { leave } from '../leave';
import { ReportFooter } from '../ReportFooter';
import { ScoredReport } from '../ScoredReport';
import { useLessonFigures } from '../useLessonFigures';
import { useRestudy } from '../useRestudy';
import { ActionAnswers } from './ActionAnswers';
import { countAnswers, countLabelText } from './answers';

/** The end of a lesson of questions and sentences: each with the pupil's answer. */
export function TopicReport({ myPractice, onClose }: ReportProps) {
  const figures = useLessonFigures(myPractice);
  const restudy = useRestudy(myPractice, onClose);
  const { curLesson, curPractice, curAction } = myPractice;
  const actions = curLesson?.subs ?? [];
  const isDictation = isTextDictationAction(curAction?.action ?? '');
  const name = isDictation ? curLesson?.name || '课文默写' : '';

  // "aiRead" opens its report by itself when all is read: who leaves the report leaves the lesson.
  const isWayOut = curAction?.action === 'aiRead';
  function back() {
    if (restudy.isResetting) return;
    if (isWayOut) leave({ myPractice, onClose }, curPractice?.backDelta);
    else onClose();
  }
  return (
    <ScoredReport
      figures={figures}
      count={{
        ...countLabelText(isDictation ? 'sentence' : curPractice?.countLabel),
        icon: 'citiao',
        count: countAnswers(actions, figures.actions),
      }}
      high="green"
      title={curLesson?.title || name}
      onBack={back}
      footer={<ReportFooter {...{ myPractice, onClose }} {...restudy} />}
    >
      {actions.map(
        (action, i) =>
          hasCard(action.action) && (
            <ActionAnswers
              key={i}
              practice={myPractice}
              action={action}
              records={figures.actions[i]?.records ?? []}
            />
          ),
      )}
    </ScoredReport>
  );
}
