import { lazy, Suspense } from 'react';
import { useStore } from '@/base/Store';
import { startCover } from '../startCover';
import { useAppUpdate } from './useAppUpdate';

// The prompt is a download of its own, since few starts have an update to show.
const UpdatePrompt = lazy(() => import('./UpdatePrompt'));

/** Asks for an update at the start. Mounted once, beside the navigators, so that it can cover the sign-in page too. */
export function UpdateGate() {
  const { mode, info, ...answers } = useAppUpdate();
  const covered = useStore(startCover);
  if (mode === 'none' || !info || covered) return null;
  return (
    <Suspense>
      <UpdatePrompt mode={mode} info={info} {...answers} />
    </Suspense>
  );
}
