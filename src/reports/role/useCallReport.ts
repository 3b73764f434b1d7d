import { readJson } from '@/base/json';
import { useLoaded } from '@/base/useLoaded';
import { useActionStats } from '@/practice/activity/useActionStats';
import type { Practice } from '@/practice/Practice';
import type { RolePlayReport } from '@/roleplay/savedCall';

/** Between any white space, and none in an empty text. */
const countSpoken = (text = '') => text.split(/\s+/).filter(Boolean).length;

/** What is known of a call that was saved. Each part shows as soon as it is there. */
export function useCallReport(practice: Practice) {
  const stats = useActionStats(practice);
  const call = useLoaded(async () => {
    const { services, shownStudent, coordinates } = practice;
    const { tbuId, planEncode } = coordinates;
    const saved = await services.client.get<{ result?: string }>('/api/record/getRecordExt', {
      usId: shownStudent,
      keyName: `${tbuId}-${planEncode}`,
    });
    return readJson<RolePlayReport>(saved?.result);
  });
  const [figures] = stats.answer ?? [];
  const hasRecords = !!figures?.descRecords?.length;
  const { callHistory = [], roleplayTeacher } = call.answer ?? {};
  return {
    score: hasRecords ? Number(figures.averageScore) || 0 : 0,
    seconds: hasRecords ? Number(figures.studyTimeSum) || 0 : 0,
    hasRecords,
    turns: callHistory,
    assessment: roleplayTeacher,
    words: callHistory.reduce((sum, { content }) => sum + countSpoken(content), 0),
    failed: call.failed || stats.failed,
    retry: () => {
      stats.retry();
      call.retry();
    },
  };
}
