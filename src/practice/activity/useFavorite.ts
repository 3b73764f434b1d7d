import { useEffect, useState } from 'react';
import { Turn } from '@/base/Turn';
import type { ActivityVisit } from './ActivityVisit';

/**
 * The star of the element on screen, in the word book (0) or the sentence book (1). For a part that starts afresh
 * with each element.
 */
export function useFavorite<Definition>(visit: ActivityVisit<Definition>, type: 0 | 1, elementIdx: number) {
  const [isFavorite, setFavorite] = useState<boolean>();
  const [changes] = useState(() => new Turn());

  useEffect(() => {
    let isShown = true;
    visit.getCollectData(type, elementIdx, (found) => {
      // The pupil may have pressed the star before this reply.
      if (isShown) setFavorite((known) => known ?? found);
    });
    return () => {
      isShown = false;
    };
  }, [visit, type, elementIdx]);

  /** Shows the change at once, and takes it back when the back end refuses it. */
  async function mark(wanted: boolean) {
    setFavorite(wanted);
    const isLatest = changes.next();
    if (!(await visit.collect(type, elementIdx, wanted)) && isLatest()) setFavorite(!wanted);
  }

  return { isFavorite: isFavorite ?? false, mark, toggle: () => mark(!isFavorite) };
}
