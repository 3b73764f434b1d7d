import { useState } from 'react';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';
import { phaseOf } from './grades';
import { type StudentUpdate, updateStudent } from './students';
import { useStudentAtFocus } from './useStudentAtFocus';

/** A grade that starts as the pupil's own and is saved with its school phase. */
export function useGradeChoice() {
  const [grade, setGrade] = useState<number>();
  const { busy: saving, run } = useBusy();
  const keepChoice = useStudentAtFocus((student) => {
    if (phaseOf(student.grade)) setGrade(student.grade ?? undefined);
  });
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
