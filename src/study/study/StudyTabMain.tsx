import { useState } from 'react';
import { useStore } from '@/base/Store';
import type { PlanItem } from '../plans/records';
import { type CupState, PlanListModal, type PlanTab } from '../tab';
import { Foot } from './Foot';
import { unitDisplayTitle } from './feed/units';
import { Head } from './Head';
import { LessonList } from './LessonList';
import { useLessons } from './useLessons';

interface StudyTabMainProps {
  tab: PlanTab;
  planItem: PlanItem;
  cups: CupState;
  /** The tab is on screen. */
  focused: boolean;
}

/** The current plan between the tab's header and its last line, with the drawer of all plans. */
export function StudyTabMain({ tab, planItem, cups, focused }: StudyTabMainProps) {
  const { feed, opener, today } = useLessons(tab, planItem);
  const unitIndex = useStore(feed.unitIndex);
  const [showPlans, setShowPlans] = useState(false);
  const [showPlanSet, setShowPlanSet] = useState(false);
  if (showPlans && !focused) setShowPlans(false);
  if (showPlanSet && !focused) setShowPlanSet(false);
  return (
    <PlanListModal tab={tab} showPlans={showPlans} setShowPlans={setShowPlans}>
      <Head
        planItem={planItem}
        unitTitle={unitDisplayTitle(planItem, unitIndex)}
        cups={cups}
        setShowPlans={setShowPlans}
        setShowPlanSet={setShowPlanSet}
      />
      <LessonList
        tab={tab}
        planItem={planItem}
        feed={feed}
        opener={opener}
        showPlanSet={showPlanSet}
        setShowPlanSet={setShowPlanSet}
      />
      <Foot {...today} />
    </PlanListModal>
  );
}
