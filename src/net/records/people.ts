import { listOf, recordOf } from '@/base/reading';
import type { AccountRecord, LoginResponse, StudentRecord } from '@/base/records';

/** The app compares ids with those that it keeps: they become numbers where they come in. */
export const readStudents = listOf(recordOf<StudentRecord>({ usId: 'number' }));

const readAccount = recordOf<AccountRecord>({
  accId: 'number',
  defaultStudentID: 'number',
  students: readStudents,
});

/** What the back end knows of who signs in, or of a parent's WeChat. */
export const readLogin = recordOf<Partial<LoginResponse>>({ account: readAccount });
