import type { World } from '../world.ts';

/** The name that the app takes for "not named yet". */
const UNNAMED = 'Vane';

interface AccountRow {
  accId: number;
  unionId: string;
  appleId: string;
  nick: string;
  avatar: string;
  defaultStudentID: number;
}

export interface StudentRow {
  usId: number;
  accId: number;
  name: string;
  avatar: string;
  grade: number | null;
  phase: number | null;
  level: string;
  studyWeekdays: string;
  dailyGoalMinutes: number;
}

/** The account of an identity; a new one comes with one new student. */
export function openAccount({ store }: World, identity: string, kind: 'wechat' | 'apple'): AccountRow {
  const known = store.sql.get`select * from account where identity = ${identity}`;
  if (known) return known as unknown as AccountRow;
  const unionId = kind === 'wechat' ? `u-${identity}` : '';
  const appleId = kind === 'apple' ? `a-${identity}` : '';
  store.transaction(() => {
    const account = store.sql.run`
      insert into account (identity, unionId, appleId, nick) values (${identity}, ${unionId}, ${appleId}, '家长')`;
    const student = store.sql.run`
      insert into student (accId, name) values (${account.lastInsertRowid}, ${UNNAMED})`;
    store.sql.run`
      update account set defaultStudentID = ${student.lastInsertRowid} where accId = ${account.lastInsertRowid}`;
  });
  return store.sql.get`select * from account where identity = ${identity}` as unknown as AccountRow;
}

export function studentsOf({ store }: World, accId: number): StudentRow[] {
  return store.sql.all`select * from student where accId = ${accId} order by usId` as unknown as StudentRow[];
}

export function accountExists({ store }: World, accId: number): boolean {
  return store.sql.get`select 1 from account where accId = ${accId}` !== undefined;
}

/** A student as the app gets it: what was never chosen is absent. */
export function studentRecord(row: StudentRow) {
  const { grade, phase, ...rest } = row;
  return {
    ...rest,
    ...(grade === null ? {} : { grade }),
    ...(phase === null ? {} : { phase }),
    studentStudyCurrent: [],
  };
}
