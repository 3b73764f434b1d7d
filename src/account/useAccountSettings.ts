import { useEffect, useState } from 'react';
import { ensureAiConsent, loadAiConsent, revokeAiConsent, subscribeAiConsent } from '@/ui/aiConsent';
import { toast } from '@/ui/toast';
import { storedStudent, updateStudent } from './students';
import { useStudentAtFocus } from './useStudentAtFocus';

/** The pupil's name and grade, loaded anew at every visit. A new name is saved when its field is left. */
export function useStudentSettings() {
  const [student, setStudent] = useState(storedStudent);
  // Only a name that was loaded or typed is saved: the phone's own may be an old one.
  const [name, setName] = useState<string>();
  const keepName = useStudentAtFocus((loaded) => {
    setStudent(loaded);
    setName(loaded.name ?? '');
  });
  function rename(text: string) {
    keepName();
    setName(text);
  }
  async function saveName() {
    const chosen = name?.trim();
    if (!chosen) return;
    const answer = await updateStudent({ name: chosen }).catch(() => null);
    if (typeof answer === 'number') toast.say('昵称已更新', 1500);
  }
  return { student, name: name ?? student.name ?? '', rename, saveName };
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
