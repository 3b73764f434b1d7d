import { storedStudent } from '@/account/students';
import type { StudentRecord } from '@/base/records';
import { useLoaded } from '@/base/useLoaded';
import { sysAccountModel } from '@/net/models';
import type { Practice } from '@/practice/Practice';

/** Whose work a report shows. A shared one is its owner's, who may belong to another account. */
export function useAuthor({ services, shownStudent, curPractice }: Practice) {
  const { answer } = useLoaded(async () => {
    const accountId = curPractice?.t_accountId ?? sysAccountModel.id.getValue();
    const students = await services.client.get<StudentRecord[]>('/api/user/getStudents', { accountId });
    return students?.find(({ usId }) => Number(usId) === shownStudent) ?? null;
  });
  const known = storedStudent();
  return answer ?? (known.usId === shownStudent ? known : { usId: shownStudent, name: '' });
}
