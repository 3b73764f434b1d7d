import { useNavigation, usePreventRemove } from '@react-navigation/native';

/** Asks the pupil; `leave` closes the page after a yes. */
export type AskBeforeLeaving = (leave: () => void) => void;

/** Asks before the page closes, be it by a button, a gesture or the browser's "back". Without a question it closes. */
export function useLeaveQuestion(ask: AskBeforeLeaving | false | undefined) {
  const navigation = useNavigation();
  usePreventRemove(!!ask, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    if (ask) ask(leave);
    else leave();
  });
}
