import { useRef, useState } from 'react';
import { router } from '@/base/router';

/** Whether the pupil is still on the page where the job began. */
type StillHere = () => boolean;

/** One job at a time: a call while one runs does nothing. `busy` is for the button that started it. */
export function useBusy() {
  const [busy, setBusy] = useState(false);
  const running = useRef(false);
  async function run(job: (stillHere: StillHere) => Promise<void>): Promise<void> {
    if (running.current) return;
    const page = router.getCurrentRoute()?.key;
    running.current = true;
    setBusy(true);
    try {
      await job(() => router.getCurrentRoute()?.key === page);
    } finally {
      running.current = false;
      setBusy(false);
    }
  }
  return { busy, run };
}
