import { type ComponentType, lazy, Suspense } from 'react';
import { useStore } from '@/base/Store';
import { startCover } from '../startCover';
import type { UpdatePromptProps } from './UpdatePrompt';
import { useAppUpdate } from './useAppUpdate';

// The prompt is a download of its own, since few starts have an update to show. Without it the pupil goes on, and the
// next start asks again.
const UpdatePrompt = lazy(
  (): Promise<{ default: ComponentType<UpdatePromptProps> }> =>
    import('./UpdatePrompt').catch((error) => {
      console.warn('The update prompt could not be loaded', error);
      return { default: () => null };
    }),
);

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
