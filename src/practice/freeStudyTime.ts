import { useEffect, useState } from 'react';
import type { PracticeResult, SourceTab } from '@/base/records';
import { apiClient } from '@/net/apiClient';
import { sysStudentModel } from '@/net/models';
import { normalizeSourceTab } from './source';

/** The practice, or the content outside of one, that study time belongs to. */
interface StudyCoordinates {
  sourceTab?: SourceTab;
  upId?: number | string;
  planEncode?: string;
  /** Unit and content of listening outside a practice. */
  sourceTbuId?: number;
  sourceTbcId?: number;
}

/** Time that belongs to no answer. */
interface FreeStudyRecord extends StudyCoordinates {
  usId: number;
  /** What the pupil did, such as "blindListen". */
  action: string;
  title: string;
  score: number;
  wordNum: number;
  /** Seconds. */
  studyTime: number;
  result: PracticeResult;
}

type StudyTime = Pick<FreeStudyRecord, 'usId' | 'action' | 'title' | 'studyTime'>;

/** The most seconds of one post. */
const LONGEST = 600;
const POST_EVERY = 60;

/** Failures are the client's to report: nobody waits for this. */
function post({ usId, action, title, studyTime }: StudyTime, sourceTab: unknown, place: StudyCoordinates) {
  const record: FreeStudyRecord = {
    usId,
    action,
    sourceTab: normalizeSourceTab(sourceTab),
    title,
    score: 100,
    wordNum: 0,
    studyTime,
    result: '',
    ...place,
  };
  apiClient.post('/api/record/recordUserPracticWithoutBook', record).catch(() => {});
}

/** Reports time that belongs to no answered element, when the pupil leaves or finishes. */
export function reportLeaveTime({ coord, ...study }: Partial<StudyTime> & { coord?: StudyCoordinates }) {
  const { usId, action = '', title = '', studyTime = 0 } = study;
  if (!usId) return;
  const place = coord ? { upId: coord.upId, planEncode: coord.planEncode } : {};
  for (let left = studyTime; left > 0; left -= LONGEST) {
    post({ usId, action, title, studyTime: Math.min(left, LONGEST) }, coord?.sourceTab, place);
  }
}

/**
 * Counts the seconds while `active` is on and posts them every minute, when it goes off, when what they belong to
 * changes, and when the page closes. Returns how to post them at once.
 */
export function useFreeStudyTimeReporter(
  action: string,
  active: boolean,
  title = '',
  { sourceTab, upId, planEncode, sourceTbuId, sourceTbcId }: StudyCoordinates = {},
): () => void {
  const [counter] = useState(() => ({ seconds: 0 }));

  function flush() {
    const usId = sysStudentModel.id.getValue();
    if (counter.seconds <= 0 || !usId) return;
    const place = {
      ...(upId && planEncode && { upId, planEncode }),
      ...(sourceTbuId && sourceTbcId && { sourceTbuId, sourceTbcId }),
    };
    post({ usId, action, title, studyTime: counter.seconds }, sourceTab, place);
    counter.seconds = 0;
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: `flush` is as new as what it posts
  useEffect(() => {
    if (!active) return;
    const timer = setInterval(() => {
      counter.seconds += 1;
      if (counter.seconds >= POST_EVERY) flush();
    }, 1000);
    return () => {
      clearInterval(timer);
      flush();
    };
  }, [active, action, title, sourceTab, upId, planEncode, sourceTbuId, sourceTbcId]);

  return flush;
}
