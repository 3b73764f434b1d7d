import { useState } from 'react';
import type { StudentRecord } from '@/base/records';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';
import { phaseOf } from './grades';
import { type StudentUpdate, storedStudent, updateStudent } from './students';
import { useStudentAtFocus } from './useStudentAtFocus';

const knownGrade = ({ grade }: Pick<StudentRecord, 'grade'>) =>
  phaseOf(grade) ? (grade ?? undefined) : undefined;

/** A grade that starts as the pupil's own and is saved with its school phase. */
export function useGradeChoice() {
  const [grade, setGrade] = useState(() => knownGrade(storedStudent()));
  const { busy: saving, run } = useBusy();
  const keepChoice = useStudentAtFocus((student) => setGrade((chosen) => knownGrade(student) ?? chosen));
  function choose(chosen: number) {
    keepChoice();
    setGrade(chosen);
  }
  function save(onSaved: () => void, more?: StudentUpdate) {
    if (grade === undefined) return;
    void run(async (stillHere) => {
      const answer = await updateStudent({ phase: phaseOf(grade), grade, ...more }).catch(() => null);
      if (!stillHere()) return;
      if (typeof answer === 'number') onSaved();
      else toast.say('学生账号更新失败');
    });
  }
  return { grade, choose, saving, save };
}
