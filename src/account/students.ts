import type { StudentRecord } from '@/base/records';
import { apiClient } from '@/net/apiClient';
import { sysAccountModel, sysStudentModel } from '@/net/models';

/** Settings of a student that can be changed; what is left out stays as it is. */
export type StudentUpdate = Partial<
  Pick<StudentRecord, 'name' | 'avatar' | 'phase' | 'grade' | 'level' | 'studyWeekdays'>
> & { dailyGoalMinutes?: number };

export type KnownStudent = Pick<StudentRecord, 'name' | 'avatar' | 'grade'> & { usId: number | null };

/** What the phone knows of the student, until the back end has answered. */
export const storedStudent = (): KnownStudent => ({
  usId: sysStudentModel.id.getValue(),
  name: sysStudentModel.getValue('name') ?? undefined,
  avatar: sysStudentModel.getValue('avatar') ?? undefined,
  grade: sysStudentModel.getValue('grade'),
});

/** The account's students; null for a refusal. */
export const getStudents = () =>
  apiClient.get<StudentRecord[]>('/api/user/getStudents', { accountId: sysAccountModel.id.getValue() });

/** Whoever has signed in since keeps a record of their own. */
async function keep(usId: number | null, changes: Partial<StudentRecord>) {
  if (usId && usId === sysStudentModel.id.getValue()) await sysStudentModel.setData(changes);
}

/** The student on this phone, as the back end knows them now; the phone keeps it. */
export async function getCurrentStudent(): Promise<StudentRecord | undefined> {
  const usId = sysStudentModel.id.getValue();
  const student = (await getStudents())?.find((one) => one.usId === usId);
  if (student) await keep(usId, student);
  return student;
}

/** Answers with a number once the change is written; then the phone knows it too. */
export async function updateStudent(changes: StudentUpdate) {
  const usId = sysStudentModel.id.getValue();
  const answer = await apiClient.post('/api/user/updateStudent', { ...changes, usId });
  if (typeof answer === 'number') await keep(usId, changes);
  return answer;
}
