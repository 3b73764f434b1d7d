import { beforeSecondTry } from '@/base/pause';
import type { VisitedAction } from '@/practice/activity/view';
import { reportLeaveTime } from '@/practice/freeStudyTime';
import type { CallTurn } from '../call/view';
import { countWords, cupsFor, percentOf, type RolePlayAssessment, type RolePlayReport } from '../savedCall';

interface FinishedCall {
  action: Pick<VisitedAction, 'services' | 'coordinates' | 'params'>;
  /** The story's place in the content. */
  elementIdx: number;
  topic: string;
  history: CallTurn[];
  /** Seconds. */
  studyTime: number;
  assessment: RolePlayAssessment;
}

/** Keeps a call: for its report, in the oral book, and as the lesson's record. False when any but the oral book refuses. */
export async function saveRecord(call: FinishedCall): Promise<boolean> {
  const { history, assessment, topic, studyTime, elementIdx } = call;
  const { services, coordinates, params } = call.action;
  const { usId, upId, planEncode, tbuId, sourceTab } = coordinates;
  const { client } = services;
  const score = percentOf(assessment.total_score);
  const cups = cupsFor(assessment);
  if (cups) {
    const point = { reason: 'role', type: 'card', amount: cups, remark: topic, usId };
    client.post('/game/point', point).catch(() => {});
  }
  reportLeaveTime({ usId, action: 'speakEval', title: '角色扮演', studyTime, coord: coordinates });
  try {
    const report: RolePlayReport = { callHistory: history, roleplayTeacher: assessment };
    const keep = async () => {
      const body = { usId, keyName: `${tbuId}-${planEncode}`, result: JSON.stringify(report) };
      return (await client.postRaw('/api/record/addRecordExt', body))?.code === 200;
    };
    if (!(await keep())) {
      await beforeSecondTry();
      // With the lesson's record alone the call would count as done, and its report stay empty for good.
      if (!(await keep())) return false;
    }
    const entry = {
      title: topic,
      score,
      studyTime,
      wordsNumTotal: countWords(history),
      myPractice: params,
    };
    const item = { usId, type: 'role', name: Date.now(), content: JSON.stringify(entry) };
    await client.post('/api/useritem/add', item);
    const saved = await client.post('/api/record/recordUserPractic', {
      elementIdx,
      planEncode,
      result: '',
      score,
      studyTime: 0,
      listenTime: 0,
      subTime: 0,
      upId,
      usId,
      sourceTab,
    });
    return saved !== null;
  } catch (error) {
    console.warn('saveRecord failed:', error);
    return false;
  }
}
