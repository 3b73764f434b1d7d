import { useState } from 'react';
import type { ActivityVisit } from './ActivityVisit';

type Answer = Parameters<ActivityVisit['save']>[0];

/** Saves the answer of the page's element. One that was lost is sent once more when the pupil goes on. */
export function useSaving<Definition>(
  visit: Pick<ActivityVisit<Definition>, 'take' | 'saveOrTell' | 'next'>,
) {
  const [lost, setLost] = useState<Answer>();
  return {
    async save(answer: Answer) {
      const taken = { ...visit.take(), ...answer };
      const { outcome } = await visit.saveOrTell(taken);
      setLost(outcome === 'saved' ? undefined : taken);
    },
    next() {
      if (lost) void visit.saveOrTell(lost);
      visit.next();
    },
  };
}
