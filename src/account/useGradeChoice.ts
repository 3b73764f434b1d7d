import { useState } from 'react';
import { saveOwn } from '@/net/rewrite';
import { type StudentUpdate, updateStudent } from '@/net/student/students';
import { useStudent } from '@/net/student/useStudent';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';
import { phaseOf } from './grades';

/** A grade that starts as the pupil's own and is saved with its school phase. */
export function useGradeChoice() {
  const { student } = useStudent();
  const [chosen, choose] = useState<number>();
  const { busy: saving, run } = useBusy();
  const known = chosen ?? student.grade ?? undefined;
  const phase = phaseOf(known);
  const grade = phase ? known : undefined;
  function save(onSaved: () => void, more?: StudentUpdate) {
    if (grade === undefined) return;
    void run(async (stillHere) => {
      const reply = await saveOwn(() => updateStudent({ phase, grade, ...more }));
      if (!stillHere()) return;
      if (reply?.code === 200 && typeof reply.data === 'number') onSaved();
      else toast.say('学生账号更新失败');
    });
  }
  return { grade, choose, saving, save };
}
