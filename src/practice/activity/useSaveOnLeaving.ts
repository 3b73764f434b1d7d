import { useEffect, useEffectEvent } from 'react';
import type { Scored } from '@/speech/attempt';
import type { ActivityVisit } from './ActivityVisit';
import type { ElementProps } from './EachElement';
import { useLeaveGuard } from './useLeaveGuard';

type Answer = Parameters<ActivityVisit['finish']>[0];

/** From this score on the pupil has done the element. */
const DONE = 60;

/**
 * For an answer that is saved when the lesson goes on: who leaves it instead keeps a good one, too, and needn't wait for
 * it. An answer that was saved before stays.
 */
export function useSaveOnLeaving<Definition, Grade extends Scored>(
  { visit, record }: Pick<ElementProps<Definition>, 'visit' | 'record'>,
  grade: Grade | undefined,
  answerOf: (grade: Grade) => Answer,
) {
  const keep = !!grade && grade.score >= DONE && !record && (() => void visit.saveOrTell(answerOf(grade)));
  useLeaveGuard(
    visit,
    keep &&
      ((leave) => {
        keep();
        leave();
      }),
  );

  // The end of the session closes the page without asking.
  const close = useEffectEvent(() => visit.services.studentId() === null && keep && keep());
  useEffect(() => () => void close(), []);
}
