import { useEffect, useEffectEvent } from 'react';
import type { AskBeforeLeaving } from '@/base/useLeaveQuestion';
import type { ActivityVisit } from './ActivityVisit';

/**
 * Holds back whatever would close the practice, be it a button, a gesture or the browser's "back", as long as there is
 * something to ask. The end of the session and a change of student always pass.
 *
 *     useLeaveGuard(visit, hasDraft && ((leave) => alert('离开？', '当前答案尚未提交。', [stay, { text: '离开', onPress: leave }])));
 */
export function useLeaveGuard<Definition>(
  { leaveGuard }: Pick<ActivityVisit<Definition>, 'leaveGuard'>,
  ask: AskBeforeLeaving | false | undefined,
) {
  const isOn = !!ask;
  const askNow = useEffectEvent<AskBeforeLeaving>((leave) => (ask ? ask(leave) : leave()));
  useEffect(() => {
    if (!isOn) return;
    leaveGuard.set((leave) => askNow(leave));
    return () => leaveGuard.set(undefined);
  }, [leaveGuard, isOn]);
}
