import type { PracticeParams } from '@/base/records';
import type { AiClient } from '@/net/http/AiClient';
import type { Post } from '@/net/Pieces';
import type { ActionCoordinates } from '@/practice/coordinates';
import type { CallTurn } from '../call/view';
import { countWords, cupsFor, percentOf, type RolePlayReport, readAssessment } from '../savedCall';
import type { describeCall } from './story';

/** A call after its end: all that its report needs. */
export interface FinishedCall {
  /** What the AI teacher hears of it. */
  talk: ReturnType<typeof describeCall>;
  history: CallTurn[];
  /** Seconds. */
  studyTime: number;
  coordinates: ActionCoordinates;
  /** The story's place in the content. */
  elementIdx: number;
  params: PracticeParams;
  /** How often the AI teacher has answered without an assessment, and when it did so last. */
  misses?: number;
  missedAt?: number;
}

/** Each answer of the AI teacher is paid for: after so many without an assessment none is expected any more. */
const MOST_MISSES = 30;
/** Milliseconds after the first of them. The rests grow with each, so that all take a day: by then the service is back. */
const REST = 10_000;

/**
 * Has a call assessed. Gives what is to be sent of it: its report, the cups, its entry in the oral book, the lesson's
 * record. For a call that `hasWaited` no pupil waits any more.
 */
export async function assessCall(
  ai: Pick<AiClient, 'post'>,
  call: FinishedCall,
  hasWaited: boolean,
): Promise<Post[] | undefined> {
  const { misses = 0, missedAt = 0 } = call;
  // The phone's clock may have been set back.
  if (hasWaited && Math.abs(Date.now() - missedAt) < REST * misses ** 2) return undefined;
  const reply = await ai.post('api/roleplay/teacher', call.talk);
  const assessment = readAssessment(reply);
  if (!assessment) {
    if (!reply) return undefined;
    Object.assign(call, { misses: misses + 1, missedAt: Date.now() });
    return misses + 1 < MOST_MISSES ? undefined : [];
  }
  const { talk, history, studyTime, elementIdx, params } = call;
  const { usId, upId, planEncode, tbuId, sourceTab } = call.coordinates;
  const title = String(talk.topic ?? '');
  const score = percentOf(assessment.total_score);
  const amount = cupsFor(assessment);
  const report: RolePlayReport = { callHistory: history, roleplayTeacher: assessment };
  const keyName = `${tbuId}-${planEncode}`;
  const cups = { reason: 'role', type: 'card', amount, remark: title, usId };
  const entry = { title, score, studyTime, wordsNumTotal: countWords(history), myPractice: params };
  const item = { usId, type: 'role', name: Date.now(), content: JSON.stringify(entry) };
  const times = { studyTime: 0, listenTime: 0, subTime: 0 };
  const record = { elementIdx, planEncode, result: '', score, ...times, upId, usId, sourceTab };
  return [
    // With the lesson's record alone the call would count as done, and its report stay empty for good.
    { path: '/api/record/addRecordExt', body: { usId, keyName, result: JSON.stringify(report) } },
    ...(amount ? [{ path: '/game/point', body: cups, isCounted: true }] : []),
    { path: '/api/useritem/add', body: item, isCounted: true },
    { path: '/api/record/recordUserPractic', body: record },
  ];
}
