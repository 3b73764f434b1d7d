import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { orientation as screen } from '@/platform/orientation';
import type { ScreenOrientation } from '@/platform/orientation.types';

interface OrientationPreference {
  preferredOrientation: ScreenOrientation;
  setPreferredOrientation(orientation: ScreenOrientation): void;
}

const Preference = createContext<OrientationPreference | null>(null);

export function OrientationPreferenceProvider({ children }: { children: ReactNode }) {
  const [preferredOrientation, setPreferredOrientation] = useState<ScreenOrientation>('portrait');
  return <Preference value={{ preferredOrientation, setPreferredOrientation }}>{children}</Preference>;
}

export function usePreferredOrientation(): OrientationPreference {
  const preference = use(Preference);
  if (!preference)
    throw new Error('usePreferredOrientation must be used within OrientationPreferenceProvider');
  return preference;
}

/** Turns the screen while it is mounted. Afterwards the orientation that was locked before is in force again. */
export function PreferredOrientationLocker({ orientation }: { orientation: ScreenOrientation }) {
  const { setPreferredOrientation } = usePreferredOrientation();
  useEffect(() => {
    setPreferredOrientation(orientation);
    const unlock = screen.lock(orientation);
    return () => {
      unlock();
      setPreferredOrientation('portrait');
    };
  }, [orientation, setPreferredOrientation]);
  return null;
}
