import { useEffect, useState } from 'react';
import { useMark } from '../useMark';
import type { ActivityVisit } from './ActivityVisit';

/**
 * The star of the element on screen, in the word book (0) or the sentence book (1). For a part that starts afresh
 * with each element.
 */
export function useFavorite<Definition>(visit: ActivityVisit<Definition>, type: 0 | 1, elementIdx: number) {
  const [found, setFound] = useState<boolean>();
  useEffect(() => {
    let isShown = true;
    visit.getCollectData(type, elementIdx, (isFavorite) => {
      if (isShown) setFound(isFavorite);
    });
    return () => {
      isShown = false;
    };
  }, [visit, type, elementIdx]);
  const { isOn, ...change } = useMark(found, (wanted) => visit.collect(type, elementIdx, wanted));
  return { isFavorite: isOn, ...change };
}
