import { useState } from 'react';
import { useAfterWork } from '@/base/useAfterWork';
import { useLoaded } from '@/base/useLoaded';
import type { Practice } from '../Practice';

/** The longest that a report waits for answers, in ms: without a network they may take for ever. */
const LAST_ANSWERS = 10_000;

/**
 * Loads the figures of a report, and once more when the last answers have arrived. Without any score it waits for
 * these: the pupil would see a 0.
 */
export function useLessonStats<Stats>(
  practice: Practice,
  ask: () => Promise<Stats | null>,
  hasScore: (stats: Stats) => boolean,
) {
  const [answers] = useState(practice.lastAnswers);
  const loaded = useLoaded(async () => {
    const isEarly = !answers.isEmpty();
    const stats = await ask();
    if (!isEarly || !stats || hasScore(stats)) return stats;
    await answers.settled(LAST_ANSWERS);
    return ask();
  });
  useAfterWork(answers, loaded.retry);
  return loaded;
}

/** For a report: the figures and records of the lesson's actions, one entry for each. */
export const useActionStats = (practice: Practice) =>
  useLessonStats(
    practice,
    () => practice.getUserActionStats(),
    (stats) => stats.some(({ averageScore }) => averageScore > 0),
  );
