import { useState } from 'react';
import { useStore } from '@/base/Store';
import { useAfterWork } from '@/base/useAfterWork';
import { useVisits } from '@/base/useVisits';
import { unsent } from '@/net/unsent';
import { CupCounter, type CupPage } from './CupCounter';
import { cupRecords } from './cups';

/** The cups in the header of a page, read at each of its visits, and once all cups have arrived. */
export function useCups(page: CupPage) {
  const [counter] = useState(() => new CupCounter(cupRecords, page));
  useVisits(counter);
  useAfterWork(unsent.everything, counter.show);
  return useStore(counter);
}
