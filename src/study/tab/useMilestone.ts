import { useEffect, useState } from 'react';
import { useOnScreen } from '@/base/useOnScreen';
import { type CupMilestone, cupRecords } from '@/game/cups';

/** 1000 counts from 1000 cups on, 100 only above 100. */
const milestoneOf = (cups: number): CupMilestone | 0 => (cups >= 1000 ? 1000 : cups > 100 ? 100 : 0);

/** Congratulates once in a pupil's life for each milestone: the back end remembers. */
export function useMilestone(cupNumber: number) {
  const [milestone, setMilestone] = useState<CupMilestone>(100);
  const [show, setShow] = useState(false);
  // A late answer waits until the pupil is back from a lesson.
  const onScreen = useOnScreen();
  useEffect(() => {
    const reached = milestoneOf(cupNumber);
    if (!reached) return;
    cupRecords.reach(reached).then(
      (isNew) => {
        if (!isNew) return;
        setMilestone(reached);
        setShow(true);
      },
      (error) => console.warn('The cup milestone could not be kept', error),
    );
  }, [cupNumber]);
  return { milestone, show: show && onScreen && milestoneOf(cupNumber) > 0, setShow };
}
