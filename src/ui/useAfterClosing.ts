import { useRef } from 'react';
import { isIos } from '@/base/device';

/**
 * For a modal: runs something once it is gone. An iPhone refuses to open anything else until it has told that the
 * window is dismissed; other phones never tell.
 */
export const whenGone = (run: () => void) => (isIos ? { onDismiss: run } : { onHidden: run });

/** An action that a dialog or sheet leads to, held back until the dialog is gone. */
export function useAfterClosing() {
  const waiting = useRef<() => void>(undefined);
  function run() {
    const action = waiting.current;
    waiting.current = undefined;
    action?.();
  }
  return {
    /** Sets the action; without one, the action that waits is dropped. */
    afterClosing(action?: () => void) {
      waiting.current = action;
    },
    /** Properties that the dialog gets. */
    closing: whenGone(run),
  };
}
