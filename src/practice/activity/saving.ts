import type { PracticeRecord } from '@/base/records';
import { within } from '@/base/within';
import type { Practice } from '../Practice';
import type { PracticeServices } from '../services';
import { capturePracticeSource } from '../source';

export interface Answer
  extends Pick<PracticeRecord, 'elementIdx' | 'score'>,
    Partial<Pick<PracticeRecord, 'planEncode' | 'studyTime' | 'subTime' | 'listenTime'>> {
  /** The activity's own result; a record is written as JSON text. */
  result: object | string;
  /** The recording's local path. Empty for an answer without one; absent where the action never records. */
  recording?: string;
  /** Where the recording goes in the student's folder, without its extension. */
  recordingName?: string;
}

export type SaveResult =
  | { outcome: 'saved'; record: PracticeRecord }
  | { outcome: 'upload failed'; message: string }
  | { outcome: 'not saved' };

/** Far beyond a slow upload: the lesson's report waits for running saves. */
const UPLOAD_LIMIT = 60_000;

/**
 * Takes an answer down: everything in it is of this moment, and the pupil may move on. `send` uploads the recording,
 * then posts the record. It never fails: what became of the answer is the result.
 */
export function prepareAnswer(practice: Practice, answer: Answer, timeout?: number) {
  const { services, saves, usId, curPractice: params } = practice;
  const { elementIdx, planEncode = practice.planCode, score, recording, result } = answer;
  const { studyTime = 0, subTime = 0, listenTime } = answer;
  const tag = capturePracticeSource(params);
  const upId = params?.upId ?? '';
  const place = `${planEncode}-${elementIdx}`;
  const name = answer.recordingName ?? `r/${place}-${upId}`;
  const text = typeof result === 'string' ? result : JSON.stringify(result);
  const record = {
    ...{ elementIdx, planEncode, result: text, audio: recording, score },
    ...{ studyTime, listenTime, subTime, upId, usId },
  } as PracticeRecord;

  async function save(): Promise<SaveResult> {
    if (recording) {
      try {
        const file = { name: name + extensionOf(recording), path: recording };
        record.audio = await within(UPLOAD_LIMIT, services.upload(file), '上传失败');
      } catch (error) {
        console.warn('上传录音文件失败:', error);
        return { outcome: 'upload failed', message: error instanceof Error ? error.message : '' };
      }
    }
    // The recording's upload leaves time to sign out and in again as somebody else.
    if (services.studentId() !== usId) return { outcome: 'not saved' };
    const reply = await services.client.postRaw('/api/record/recordUserPractic', tag(record), { timeout });
    return reply?.code === 200 ? { outcome: 'saved', record } : { outcome: 'not saved' };
  }

  return { record, send: () => saves.track(place, save) };
}

/** The usual word to the pupil about an answer that was lost; then the lesson goes on. */
export function tellUnsaved(
  { alert, studentId }: Pick<PracticeServices, 'alert' | 'studentId'>,
  saved: SaveResult,
) {
  // The session has ended, and the sign-in page says so.
  if (studentId() === null) return;
  if (saved.outcome === 'upload failed') alert('上传失败', saved.message);
  if (saved.outcome === 'not saved') alert('保存失败', '保存练习记录失败');
}

/** A folder may hold a dot; a recording without an ending is a WAV file. */
const extensionOf = (path: string) => /\.[^./]*$/.exec(path)?.[0] ?? '.wav';
