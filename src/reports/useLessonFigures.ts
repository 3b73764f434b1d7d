import type { PracticeRecord } from '@/base/records';
import { useActionStats } from '@/practice/activity/useActionStats';
import type { Practice } from '@/practice/Practice';

export interface ActionFigures {
  /** 0 to 100. */
  score: number;
  seconds: number;
  records: readonly PracticeRecord[];
}

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

/** The score, the study time and the records of the lesson that has ended. */
export function useLessonFigures(practice: Practice) {
  const { answer, failed, retry } = useActionStats(practice);
  const actions = (answer ?? []).map(
    ({ averageScore, studyTimeSum, descRecords }): ActionFigures => ({
      score: averageScore,
      seconds: studyTimeSum,
      records: descRecords,
    }),
  );
  return {
    isLoaded: !!answer,
    failed,
    retry,
    /** One entry for each action of the lesson. */
    actions,
    /** The figures of the current action. */
    own: actions[practice.curActionIndex] ?? { score: 0, seconds: 0, records: [] },
    /** The score of the whole lesson: each action counts alike. */
    score: Math.round(sum(actions.map(({ score }) => score)) / (actions.length || 1)),
    seconds: sum(actions.map(({ seconds }) => seconds)),
  };
}

export type LessonFigures = ReturnType<typeof useLessonFigures>;
