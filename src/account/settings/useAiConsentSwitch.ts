import { useEffect, useState } from 'react';
import { ensureAiConsent, loadAiConsent, revokeAiConsent, subscribeAiConsent } from '@/ui/aiConsent';

/** Whether AI features may be used; switching it on asks the pupil. */
export function useAiConsentSwitch() {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    let open = true;
    void loadAiConsent().then((granted) => open && setOn(granted));
    const unsubscribe = subscribeAiConsent(setOn);
    return () => {
      open = false;
      unsubscribe();
    };
  }, []);
  const turn = (on: boolean) => void (on ? ensureAiConsent() : revokeAiConsent());
  return { isOn, turn };
}
