import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { appVisits } from '@/base/AppVisits';
import { useLoaded } from '@/base/useLoaded';
import { studentId } from '@/net/models';
import { getStudent, type KnownStudent, storedStudent } from './students';

/** Who is signed in, also for a page that stays open while a merge of accounts brings another pupil. */
function useStudentId() {
  const now = useSyncExternalStore(appVisits.subscribe, studentId, studentId);
  const [usId, setUsId] = useState(now);
  // During a sign-out it is nobody for a moment: the page then goes on showing who it was.
  if (now && now !== usId) setUsId(now);
  return usId ?? undefined;
}

/** The current student, read anew at every visit of a page. `load` may be `refreshStudent`, for the phone to keep it. */
export function useStudent(load: () => Promise<KnownStudent | null | undefined> = getStudent) {
  const usId = useStudentId();
  const { answer, change } = useLoaded<KnownStudent>(async () => (await load()) ?? null, usId);
  const student = answer ?? storedStudent(usId);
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
