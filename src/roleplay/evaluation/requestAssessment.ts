import { beforeSecondTry } from '@/base/pause';

/** Asks the AI service for an assessment, and once more when none came. */
export async function requestAssessment<Assessment>(
  ask: () => Promise<Assessment | undefined>,
  onRetry: () => void,
): Promise<Assessment | undefined> {
  const first = await ask();
  if (first) return first;
  onRetry();
  await beforeSecondTry();
  return ask();
}
