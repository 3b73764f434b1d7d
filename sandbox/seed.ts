import { NO_GRADE_IDENTITY, SAMPLE_IDENTITY } from './backend/signIn.ts';
import type { Store } from './store.ts';

/** Writes the sample pupils into an empty store. */
export function seed({ sql }: Store): void {
  if (sql.get`select 1 from account`) return;
  sql.run`
    insert into account (accId, identity, unionId, nick, defaultStudentID) values
      (1001, ${SAMPLE_IDENTITY}, 'u-1', '家长', 2001),
      (1002, ${NO_GRADE_IDENTITY}, 'u-2', '家长', 2002)`;
  sql.run`
    insert into student (usId, accId, name, avatar, grade, phase) values
      (2001, 1001, '小禾', 'assets/avatar/3.jpg', 5, 1),
      (2002, 1002, '小满', 'assets/avatar/7.jpg', null, null)`;
}
