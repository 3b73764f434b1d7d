import type { World } from '../world.ts';
import { studyPlans } from './plans.ts';

/** The name that the app takes for "not named yet". */
const UNNAMED = 'Vane';

export interface AccountRow {
  accId: number;
  unionId: string;
  appleId: string;
  nick: string;
  avatar: string;
  defaultStudentID: number;
}

interface StudentRow {
  usId: number;
  name: string;
  avatar: string;
  grade: number | null;
  phase: number | null;
  level: string;
  studyWeekdays: string;
  dailyGoalMinutes: number;
}

/** What WeChat and Apple call the owner of an identity. */
export const unionIdOf = (identity: string) => `u-${identity}`;
export const appleIdOf = (identity: string) => `a-${identity}`;

/** The account that somebody has opened or has been bound to. */
export function findAccount(
  { store }: World,
  identity: string,
  kind: 'wechat' | 'apple',
): AccountRow | undefined {
  const [unionId, appleId] = kind === 'wechat' ? [unionIdOf(identity), null] : [null, appleIdOf(identity)];
  return store.sql.get`
    select * from account where unionId = ${unionId} or appleId = ${appleId}
  ` as unknown as AccountRow | undefined;
}

/** The account of an identity; a new one comes with one new student. */
export function openAccount(world: World, identity: string, kind: 'wechat' | 'apple'): AccountRow {
  const { store } = world;
  const named = store.sql.get`select * from account where identity = ${identity}` as unknown as
    | AccountRow
    | undefined;
  const known = named ?? findAccount(world, identity, kind);
  if (known) return known;
  const unionId = kind === 'wechat' ? unionIdOf(identity) : '';
  const appleId = kind === 'apple' ? appleIdOf(identity) : '';
  store.transaction(() => {
    const account = store.sql.run`
      insert into account (identity, unionId, appleId, nick, avatar)
      values (${identity}, ${unionId}, ${appleId}, '家长', '')`;
    const student = store.sql.run`
      insert into student (accId, name, avatar)
      values (${account.lastInsertRowid}, ${UNNAMED}, 'assets/avatar/1.jpg')`;
    store.sql.run`
      update account set defaultStudentID = ${student.lastInsertRowid} where accId = ${account.lastInsertRowid}`;
  });
  return store.sql.get`select * from account where identity = ${identity}` as unknown as AccountRow;
}

export function studentIds({ store }: World, accId: number): number[] {
  return store.sql.all`select usId from student where accId = ${accId} order by usId`.map(
    (row) => row.usId as number,
  );
}

/** The students of an account as the app gets them: what was never chosen is absent. */
export function studentsOf(world: World, accId: number) {
  const rows = world.store.sql.all`select * from student where accId = ${accId} order by usId`;
  return (rows as unknown as (StudentRow & { accId: number })[]).map(
    ({ accId: _, grade, phase, ...rest }) => ({
      ...rest,
      ...(grade === null ? {} : { grade }),
      ...(phase === null ? {} : { phase }),
      studentStudyCurrent: studyPlans(world, rest.usId),
    }),
  );
}
