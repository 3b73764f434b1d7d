import { useRef } from 'react';

/**
 * What a dialog or sheet leads to waits until it is gone. iPhones say so by "dismissed", other phones by the end of
 * the closing; whichever comes first runs the action, once.
 */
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
    closing: { onHidden: run, onDismiss: run },
  };
}
