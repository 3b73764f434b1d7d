import { listOf, numbers, recordOf } from '@/base/reading';
import type { ActionStats, PracticeRecord } from '@/base/records';

/** What the pupil has answered; nothing when it is no list. */
export const readRecords = listOf(
  recordOf<PracticeRecord>({ ...numbers('elementIdx', 'score', 'studyTime', 'subTime'), restudy: 'flag' }),
);

const readStats = recordOf<ActionStats>({
  averageScore: 'number',
  studyTimeSum: 'number',
  descRecords: readRecords,
});

/** The figures of some actions. Each keeps its place in the list, also one of which there is nothing to tell. */
export const readActionStats = listOf(
  (value): ActionStats => ({ averageScore: 0, studyTimeSum: 0, descRecords: [], ...readStats(value) }),
);
