import { isTextDictationAction } from '@/practice/actions';
import type { ReportProps } from '@/practice/activity/props';
import { leave } from '../leave';
import { ReportFooter } from '../ReportFooter';
import { ScoredReport } from '../ScoredReport';
import { useLessonFigures } from '../useLessonFigures';
import { ActionAnswers } from './ActionAnswers';
import { countAnswers, countLabelText } from './answers';

/** The end of a lesson of questions and sentences: each with the pupil's answer. */
export function TopicReport({ myPractice, onClose }: ReportProps) {
  const figures = useLessonFigures(myPractice);
  const { curLesson, curPractice, curAction } = myPractice;
  const actions = curLesson?.subs ?? [];
  const isDictation = isTextDictationAction(curAction?.action ?? '');
  const name = isDictation ? curLesson?.name || '课文默写' : '';

  // "aiRead" opens its report by itself when all is read: who leaves the report leaves the lesson.
  const isWayOut = curAction?.action === 'aiRead';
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
      onBack={() => (isWayOut ? leave({ myPractice, onClose }, curPractice?.backDelta) : onClose())}
      footer={<ReportFooter myPractice={myPractice} onClose={onClose} />}
    >
      {actions.map((action, i) => (
        <ActionAnswers
          key={i}
          practice={myPractice}
          action={action}
          records={figures.actions[i]?.records ?? []}
        />
      ))}
    </ScoredReport>
  );
}
