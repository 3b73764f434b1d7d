import { events } from '@/base/events';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import type { WordDefinition } from '../definitions';
import type { Tries } from './attempt';

/** The most words of one dictation of recent favourites. */
const FAVORITE_DICTATION_LIMIT = 50;

type Visit = ActivityVisit<WordDefinition>;

/** Whether a word belongs into the pupil's word book for how it was spelled: older pupils by their mistakes. */
export function isWorthKeeping({ action, params }: Visit, correct: boolean, score: number): boolean {
  if (params.favoriteSnapshotId) return false;
  return action === 'kidSpell' ? correct && score < 100 : !correct;
}

/** Whether the visit dictates the pupil's recent favourites, which leave the word book when they are known. */
function dictatesFavourites({ action, params, coordinates }: Visit): boolean {
  const { favoriteSnapshotId: snapshot, favoriteDictationStudentId, favoriteDictationLimit } = params;
  return (
    action === 'spell' &&
    Number.isSafeInteger(snapshot) &&
    snapshot === params.tbuId &&
    snapshot === params.upId &&
    favoriteDictationLimit === FAVORITE_DICTATION_LIMIT &&
    favoriteDictationStudentId === coordinates.usId
  );
}

/** How a favourite leaves the word book once its answer is saved; nothing for one that stays. */
export function removalOf(visit: Visit, elementIdx: number, correct: boolean, tries: Tries) {
  const isFirst = tries.totalTimes === 1 && !visit.current().records[elementIdx];
  if (!correct || !isFirst || !dictatesFavourites(visit)) return undefined;
  const { services, coordinates } = visit;
  return async () => {
    const isDone = await visit.collect(0, elementIdx, false, undefined, true);
    if (services.studentId() !== coordinates.usId) return;
    events.trigger('favoriteDictationRefresh', coordinates.usId);
    if (!isDone) services.toast.say('听写已保存，未能确认移出生词本', 2000);
  };
}
