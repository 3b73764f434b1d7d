import { useState } from 'react';
import { useLessonStats } from '@/practice/activity/useActionStats';
import type { Practice } from '@/practice/Practice';
import { inContentOrder, readStatistics, type WordStyleRow } from './statistics';

const keyOf = ({ tbcid, elementIdx }: WordStyleRow) => `${tbcid}-${elementIdx}`;

async function askStatistics({ services, shownStudent, curPractice, curLesson, planEncodeOf }: Practice) {
  const reply = await services.client.post('/api/record/getUserActionStatsWordStyle', {
    usId: shownStudent,
    upId: curPractice?.upId,
    planEncodes: curLesson?.subs.map((action) => planEncodeOf(action)) ?? [],
  });
  return readStatistics(reply) ?? null;
}

/** The report's figures, and the stars that the pupil changes on it. */
export function useWordStatistics(practice: Practice) {
  const [stars, setStars] = useState<Readonly<Record<string, boolean>>>({});
  const { answer, failed, retry } = useLessonStats(
    practice,
    () => askStatistics(practice),
    ({ 得分 }) => !!得分,
  );

  const rows = inContentOrder(answer?.子维度 ?? []).map((row) => ({
    ...row,
    key: keyOf(row),
    isFavorite: stars[keyOf(row)] ?? row.收藏 ?? false,
  }));

  function toggleStar({ key, isFavorite, elementIdx, tbcid }: (typeof rows)[number]) {
    const change = () => setStars((before) => ({ ...before, [key]: !isFavorite }));
    void practice.notebooks.collect(0, elementIdx, !isFavorite, change, false, tbcid);
  }

  return {
    isLoaded: !!answer,
    failed,
    retry,
    seconds: answer?.学习时长 ?? 0,
    score: answer?.得分 ?? 0,
    count: answer?.去重数量 ?? 0,
    records: answer?.记录 ?? [],
    rows,
    toggleStar,
  };
}

export type ReportRow = ReturnType<typeof useWordStatistics>['rows'][number];
