import { beforeSecondTry } from '@/base/pause';

/**
 * Asks the AI service for an assessment, and once more when none came; null after that. The service may report an
 * error like an answer: that has a `code` or an `errorMsg`, and none of the assessment's own fields.
 */
export async function requestAssessment<Assessment extends object>(
  ask: () => Promise<unknown>,
  fields: readonly (keyof Assessment & string)[],
  onRetry: () => void,
): Promise<Assessment | null> {
  const isAssessment = (reply: unknown): reply is Assessment => {
    if (typeof reply !== 'object' || !reply || Array.isArray(reply)) return false;
    const isError = 'code' in reply || 'errorMsg' in reply;
    return !isError || fields.some((field) => field in reply);
  };
  const first = await ask();
  if (isAssessment(first)) return first;
  onRetry();
  await beforeSecondTry();
  const second = await ask();
  return isAssessment(second) ? second : null;
}
