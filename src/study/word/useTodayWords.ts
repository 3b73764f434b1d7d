import { useEffect, useState } from 'react';
import { router } from '@/base/router';
import { useStore } from '@/base/Store';
import { useVisits } from '@/base/useVisits';
import { planRequests } from '../plans';
import type { PlanItem } from '../plans/records';
import type { PlanTab } from '../tab';
import { TodayWords } from './TodayWords';

export function useTodayWords(tab: PlanTab, plan: PlanItem) {
  const [today] = useState(
    () =>
      new TodayWords({
        requests: planRequests,
        reloadPlans: tab.getPlanData,
        navigate: router.navigate,
      }),
  );
  useVisits(today);
  useEffect(() => void today.setPlan(plan), [today, plan]);
  return { today, ...useStore(today) };
}
