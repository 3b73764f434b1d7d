import { useRef } from 'react';
import { isIos } from '@/base/device';

/**
 * For a modal: runs something once it is gone. An iPhone refuses to open anything else until it has told that the
 * window is dismissed; other phones never tell.
 */
export const whenGone = (run: () => void) => (isIos ? { onDismiss: run } : { onHidden: run });

/** What a dialog or sheet leads to waits until it is gone. */
export function useAfterClosing() {
  const waiting = useRef<() => void>(undefined);
  function run() {
    const action = waiting.current;
    waiting.current = undefined;
    action?.();
  }
  return {
    /** Without an action the one that waits is dropped. */
    afterClosing(action?: () => void) {
      waiting.current = action;
    },
    /** For the dialog. */
    closing: whenGone(run),
  };
}
