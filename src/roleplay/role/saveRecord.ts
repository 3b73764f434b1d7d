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

/** Keeps a call: for its report, in the oral book, and as the lesson's record. False when any but the oral book fails. */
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

  /** For what is kept once, however often it arrives. */
  async function sendTwice(path: string, body: object) {
    const reply = await client.postRaw(path, body);
    if (reply?.code === 200) return reply;
    await beforeSecondTry();
    return client.postRaw(path, body);
  }

  const report: RolePlayReport = { callHistory: history, roleplayTeacher: assessment };
  const keyName = `${tbuId}-${planEncode}`;
  const kept = await sendTwice('/api/record/addRecordExt', { usId, keyName, result: JSON.stringify(report) });
  // With the lesson's record alone the call would count as done, and its report stay empty for good.
  if (kept?.code !== 200) return false;
  const entry = {
    title: topic,
    score,
    studyTime,
    wordsNumTotal: countWords(history),
    myPractice: params,
  };
  const item = { usId, type: 'role', name: Date.now(), content: JSON.stringify(entry) };
  await client.postRaw('/api/useritem/add', item);
  const saved = await sendTwice('/api/record/recordUserPractic', {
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
  return saved?.code === 200 && saved.data !== null;
}
