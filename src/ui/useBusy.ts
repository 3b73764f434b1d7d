import { useRef, useState } from 'react';

/** One job at a time: a call while one runs does nothing. `busy` is for the button that started it. */
export function useBusy() {
  const [busy, setBusy] = useState(false);
  const running = useRef(false);
  async function run(job: () => Promise<void>): Promise<void> {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      await job();
    } finally {
      running.current = false;
      setBusy(false);
    }
  }
  return { busy, run };
}
