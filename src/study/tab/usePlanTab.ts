import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useStore } from '@/base/Store';
import { cupRecords } from '@/game/cups';
import { planRequests, studentId } from '../plans';
import { CupCounter } from './CupCounter';
import { PlanTab, type PlanTabKind } from './PlanTab';

/** Something that a tab reads at every visit and lets go of when it is left. */
export interface VisitedPart {
  show(): unknown;
  hide(): void;
}

/** The tab's page stays mounted between visits. The parts stay the same for good. */
export function useVisits(...parts: VisitedPart[]) {
  const focused = useIsFocused();
  const [visited] = useState(parts);
  useEffect(() => {
    if (!focused) return;
    for (const part of visited) void part.show();
    return () => {
      for (const part of visited) part.hide();
    };
  }, [focused, visited]);
  return focused;
}

/** What the Study and the Word tab share: their plans, and the cups in the header. */
export function usePlanTab(kind: PlanTabKind) {
  const [tab] = useState(() => new PlanTab({ kind, requests: planRequests, studentId }));
  const [counter] = useState(() => new CupCounter(cupRecords, kind === 'word'));
  const focused = useVisits(tab, counter);
  return { tab, focused, plans: useStore(tab), cups: useStore(counter) };
}
