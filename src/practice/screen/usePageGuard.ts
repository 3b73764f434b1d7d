import { useStore } from '@/base/Store';
import { useLeaveQuestion } from '@/base/useLeaveQuestion';
import type { Practice } from '../Practice';

/** Asks the activity on screen before the page of a practice closes. */
export function usePageGuard({ leaveGuard, services, usId }: Practice) {
  const ask = useStore(leaveGuard);
  useLeaveQuestion(ask && ((leave) => (services.studentId() === usId ? ask(leave) : leave())));
}
