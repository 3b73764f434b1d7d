import { getStudent } from '@/net/student/students';
import { useStudent } from '@/net/student/useStudent';
import type { Practice } from '@/practice/Practice';

/** Whose work a report shows. A shared one is its owner's, who may belong to another account. */
export function useAuthor({ shownStudent, curPractice }: Practice) {
  const { student } = useStudent(() => getStudent(shownStudent, curPractice?.t_accountId));
  return student.usId === shownStudent ? student : { usId: shownStudent };
}
