import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { StudentRecord } from '@/base/records';
import { getCurrentStudent } from './students';

/**
 * Hands over the current student each time the page is opened or returned to. The function that it gives back is
 * called when the pupil enters something: an answer that is still on its way then changes nothing.
 */
export function useStudentAtFocus(show: (student: StudentRecord) => void): () => void {
  const focused = useIsFocused();
  const late = useRef(false);
  const onStudent = useEffectEvent((student?: StudentRecord) => {
    if (student && !late.current) show(student);
  });
  useEffect(() => {
    if (!focused) return;
    late.current = false;
    let left = false;
    getCurrentStudent().then(
      (student) => !left && onStudent(student),
      (error) => console.warn('The student could not be read', error),
    );
    return () => {
      left = true;
    };
  }, [focused]);
  return () => {
    late.current = true;
  };
}
