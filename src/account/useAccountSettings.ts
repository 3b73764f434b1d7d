import { useEffect, useState } from 'react';
import { ensureAiConsent, loadAiConsent, revokeAiConsent, subscribeAiConsent } from '@/ui/aiConsent';
import { toast } from '@/ui/toast';
import { updateStudent } from './students';
import { useStudent } from './useStudent';

/** The pupil's name and grade. A new name is saved when its field is left. */
export function useStudentSettings() {
  const { student, isCurrent, edit } = useStudent();
  async function saveName() {
    const name = student.name?.trim();
    if (!name || !isCurrent) return;
    const reply = await updateStudent({ name });
    if (reply?.code === 200) toast.say('昵称已更新', 1500);
  }
  return { student, rename: (name: string) => edit({ name }), saveName };
}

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
