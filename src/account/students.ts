import type { StudentRecord } from '@/base/records';
import { apiClient } from '@/net/apiClient';
import { sysAccountModel, sysStudentModel } from '@/net/models';

/** Settings of a student that can be changed; what is left out stays as it is. */
export type StudentUpdate = Partial<
  Pick<StudentRecord, 'name' | 'avatar' | 'phase' | 'grade' | 'level' | 'studyWeekdays'>
> & { dailyGoalMinutes?: number };

type KnownStudent = Pick<StudentRecord, 'name' | 'avatar' | 'grade'> & { usId: number | null };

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

/** The student on this phone, as the back end knows them now. */
export async function getCurrentStudent(): Promise<StudentRecord | undefined> {
  const usId = sysStudentModel.id.getValue();
  return (await getStudents())?.find((student) => student.usId === usId);
}

/** Answers with a number once the change is written. */
export const updateStudent = (changes: StudentUpdate) =>
  apiClient.post('/api/user/updateStudent', { ...changes, usId: sysStudentModel.id.getValue() });
