import { useState } from 'react';
import type { ActivityVisit } from './ActivityVisit';

type Answer = Parameters<ActivityVisit['save']>[0];

/**
 * Saves the answer of the page's element. One that was lost is sent once more when the pupil goes on; `saveLater` waits
 * for that with the first try, too.
 */
export function useSaving<Definition>(
  visit: Pick<ActivityVisit<Definition>, 'take' | 'saveOrTell' | 'next'>,
) {
  const [unsent, setUnsent] = useState<Answer>();
  return {
    async save(answer: Answer) {
      const taken = { ...visit.take(), ...answer };
      const { outcome } = await visit.saveOrTell(taken);
      setUnsent(outcome === 'saved' ? undefined : taken);
    },
    saveLater: (answer: Answer) => setUnsent(answer),
    next() {
      if (unsent) void visit.saveOrTell(unsent);
      visit.next();
    },
  };
}
