import { type GoalOn, midnightOf } from '../rules/statistics.ts';
import type { World } from '../world.ts';

/** The daily goals that a pupil has had: a day that reached its own stays signed when the pupil aims higher. */
export function goalsOf({ store: { sql } }: Pick<World, 'store'>, usId: number): GoalOn {
  const student = sql.get`select dailyGoalMinutes from student where usId = ${usId}`;
  const former = sql.all`select before, minutes from formerGoal where usId = ${usId} order by before`;
  return (midnight) =>
    Number(former.find(({ before }) => midnight < Number(before))?.minutes ?? student?.dailyGoalMinutes ?? 0);
}

/** Sets the goal for today and the days to come. */
export function setGoal({ store: { sql }, now }: World, usId: number, minutes: number): void {
  sql.run`
    insert into formerGoal (usId, before, minutes)
    select usId, ${midnightOf(now())}, dailyGoalMinutes from student where usId = ${usId}
    on conflict do nothing`;
  sql.run`update student set dailyGoalMinutes = ${minutes} where usId = ${usId}`;
}
