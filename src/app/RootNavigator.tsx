import { useEffect, useState } from 'react';
import { useAuth } from '@/net/auth';
import { AiConsentHost } from '@/ui/aiConsent/AiConsentHost';
import { Toast } from '@/ui/GlobalToast';
import { Ink } from '@/ui/theme';
import { UpdateGate } from '@/ui/update/UpdateGate';
import { AppStack } from './AppStack';
import { AuthStack } from './AuthStack';
import { preloadStartPages } from './routes';
import { useLinks } from './useLinks';

/** Chooses the pages of a signed-in pupil or those of the sign-in. */
export function RootNavigator() {
  const { loading, loggedIn } = useAuth();
  // Later checks run at every return to the app; a pupil who took a phone call stays in the lesson.
  const [checked, setChecked] = useState(false);
  if (!loading && !checked) setChecked(true);
  useLinks(checked && loggedIn);
  useEffect(() => {
    if (checked) return preloadStartPages();
  }, [checked]);

  return (
    <>
      {!checked ? (
        <Toast visible backgroundColor="transparent" indicatorColor={Ink.onColor} />
      ) : loggedIn ? (
        <AppStack />
      ) : (
        <AuthStack />
      )}
      <UpdateGate />
      <AiConsentHost />
    </>
  );
}
