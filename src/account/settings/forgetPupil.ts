import { downloads } from '@/courses/listen/services';
import { forgetStudent } from '@/net/records/forgetStudent';
import { unsent } from '@/net/unsent';
import { keyValueStore } from '@/platform/keyValueStore';
import { purgeEvaluationReportsForAccount } from '@/roleplay/evaluation';

/** Removes all that this phone keeps of a pupil whose account is gone. False when something stays. */
export async function forgetPupil(accId: number, usId: number): Promise<boolean> {
  unsent.pieces.forgetStudent(usId);
  unsent.ungraded.forgetStudent(usId);
  const removed = [await purgeEvaluationReportsForAccount(accId), await forgetStudent(keyValueStore, usId)];
  // What another pupil of this phone has on the list stays.
  const isCleared = await downloads.clean().then(
    () => true,
    () => false,
  );
  return isCleared && removed.every(Boolean);
}
