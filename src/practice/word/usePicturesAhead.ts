import { useEffect } from 'react';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import { getImgUrl } from '@/practice/pictures';
import type { WordDefinition } from './definitions';

/** Fetches the pictures of the words beside the one on screen, so that a step shows them at once. */
export function usePicturesAhead(visit: ActivityVisit<WordDefinition>, variant: 1 | 2) {
  useEffect(() => {
    const { shown, index } = visit.current();
    const words = shown.map(({ definition }) => definition);
    getImgUrl(words, index, `${variant}.webp`, () => {});
  }, [visit, variant]);
}
