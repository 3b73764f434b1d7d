import { useLoaded } from '@/base/useLoaded';
import { getCurrentStudent, type KnownStudent, storedStudent } from './students';

/** The current student, read anew at every visit of a page. */
export function useStudent() {
  const { answer, change } = useLoaded<KnownStudent>(async () => (await getCurrentStudent()) ?? null);
  const student = answer ?? storedStudent();
  return {
    student,
    /** False while it is only what the phone knows, which may be old. */
    isCurrent: !!answer,
    /** Shows what the pupil enters. */
    edit: (changes: Partial<KnownStudent>) => change({ ...student, ...changes }),
  };
}
