import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useStore } from '@/base/Store';
import type { Practice } from '../Practice';

/** Asks the activity on screen before the page of a practice closes. */
export function usePageGuard({ leaveGuard, services, usId }: Practice) {
  const navigation = useNavigation();
  const ask = useStore(leaveGuard);
  usePreventRemove(!!ask, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    if (ask && services.studentId() === usId) ask(leave);
    else leave();
  });
}
