import { useEffect, useRef } from 'react';
import { useLoaded } from '@/base/useLoaded';
import { getStudent, type KnownStudent, storedStudent } from './students';

/** The current student, read anew at every visit of a page. `load` may be `refreshStudent`, for the phone to keep it. */
export function useStudent(load: () => Promise<KnownStudent | null | undefined> = getStudent) {
  const { answer, change } = useLoaded<KnownStudent>(async () => (await load()) ?? null);
  const student = answer ?? storedStudent();
  // What is entered after a wait must not undo what came meanwhile.
  const latest = useRef(student);
  useEffect(() => {
    latest.current = student;
  });
  return {
    student,
    /** False while it is only what the phone knows, which may be old. */
    isCurrent: !!answer,
    /** Shows what the pupil enters. */
    edit: (changes: Partial<KnownStudent>) => change({ ...latest.current, ...changes }),
  };
}
