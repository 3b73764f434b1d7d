import type { PracticeParams } from '@/base/records';

/** The most words of one dictation of recent favourites. */
export const FAVORITE_DICTATION_LIMIT = 50;

/** Told with the student's id when such a dictation has taken a word out of the word book. */
export const FAVORITE_DICTATION_REFRESH = 'favoriteDictationRefresh';

/** Some of the pupil's favourite words, as the back end has fixed them for one use. */
export interface FavoriteSnapshot {
  snapshotId: number;
  /** Only the recent ones can be dictated. */
  selection: 'recent' | 'all';
  /** Words that can be dictated, and words that no longer exist. */
  validCount: number;
  invalidCount: number;
  batches: { contentid: number | string; contentSize: number; practiceIdx: number }[];
}

/** The practice that dictates the pupil's recent favourites. */
export function buildFavoriteDictation(snapshot: FavoriteSnapshot | null, studentId: number): PracticeParams {
  const [batch] = snapshot?.batches ?? [];
  if (!batch || snapshot?.selection !== 'recent' || snapshot.validCount < 1 || snapshot.invalidCount > 0) {
    throw new Error('本轮生词听写数据无效，请重试');
  }
  const { snapshotId } = snapshot;
  const { practiceIdx, ...content } = batch;
  return {
    upId: snapshotId,
    tbuId: snapshotId,
    favoriteSnapshotId: snapshotId,
    practiceIdx,
    favoriteDictationStudentId: studentId,
    favoriteDictationLimit: FAVORITE_DICTATION_LIMIT,
    practice: [{ title: '生词本 · 单词听写', subs: [{ ...content, action: 'spell', elementIdx: -1 }] }],
    curLessonIndex: 0,
    sourceTab: 'other',
    entry: 'study',
    backDelta: 1,
  };
}
