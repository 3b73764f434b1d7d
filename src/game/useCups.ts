import { useState } from 'react';
import { useStore } from '@/base/Store';
import { useVisits } from '@/base/useVisits';
import { CupCounter, type CupPage } from './CupCounter';
import { cupRecords } from './cups';

/** The cups in the header of a page, read at each of its visits. */
export function useCups(page: CupPage) {
  const [counter] = useState(() => new CupCounter(cupRecords, page));
  useVisits(counter);
  return { counter, cups: useStore(counter) };
}
