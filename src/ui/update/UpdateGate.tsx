import { lazy, Suspense } from 'react';
import { useAppUpdate } from './useAppUpdate';

// Few starts have an update to show.
const UpdatePrompt = lazy(() => import('./UpdatePrompt'));

/** Mounted once, beside the navigators, so that the prompt can cover the sign-in page too. */
export function UpdateGate() {
  const { mode, info, ...answers } = useAppUpdate();
  if (mode === 'none' || !info) return null;
  return (
    <Suspense>
      <UpdatePrompt mode={mode} info={info} {...answers} />
    </Suspense>
  );
}
