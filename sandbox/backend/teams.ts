import { filled, integer, oneOf, Refusal, record } from '../http/shape.ts';
import type { World } from '../world.ts';
import { type Routes, route } from './routes.ts';

const TEAM_REWARD = '组队奖励';

/** Two pupils who study together. Each has one team-mate at most. */
export const teamRoutes = (world: World): Routes => {
  const { sql } = world.store;
  return {
    // Whoever follows an invitation looks first whether the inviter is free.
    'GET /game/relation/list': route(
      record({ usId: integer, type: oneOf('card') }),
      ({ usId }) => ({
        relations: sql.all`
          select team.id, relationUsid, name as relationName, avatar
          from team join student on student.usId = relationUsid where team.usId = ${usId}`,
        reverseRelations: sql.all`
          select team.id, team.usId, name as reverseRelationName, avatar
          from team join student on student.usId = team.usId where relationUsid = ${usId}`,
      }),
      'reader',
    ),
    'POST /game/relation': route(
      record({ usId: integer, relationUsid: integer, type: oneOf('card'), reason: filled }),
      ({ usId, relationUsid }, { students }) => {
        if (!students.includes(relationUsid)) {
          throw new Refusal(`relationUsid: ${relationUsid} is no student of this account`, 403);
        }
        const taken = sql.get`
          select 1 from team where usId in (${usId}, ${relationUsid}) or relationUsid in (${usId}, ${relationUsid})`;
        if (taken || usId === relationUsid) return null;
        return Number(
          sql.run`insert into team (usId, relationUsid, at) values (${usId}, ${relationUsid}, ${world.now()})`
            .lastInsertRowid,
        );
      },
      'reader',
    ),
    'DELETE /game/relation/{id}': route(record({ id: integer }), ({ id }, { students }) => {
      const team = sql.get`select usId, relationUsid from team where id = ${id}`;
      if (!team || !students.some((usId) => usId === team.usId || usId === team.relationUsid)) return null;
      sql.run`delete from team where id = ${id}`;
      return 1;
    }),
    'GET /game/point/listTeam': route(record({ usId: integer, type: oneOf('card') }), ({ usId }) => {
      rewardTeams(world, usId);
      return {
        teams: sql.all`
          select relationUsid, name as relationName, avatar as relationAvatar, amount, at as gmtCreated
          from teamReward join student on student.usId = relationUsid
          where teamReward.usId = ${usId} order by at desc`,
      };
    }),
  };
};

/** For each day before today on which both team-mates earned cups, each also gets what the other has earned. */
export function rewardTeams({ store: { sql }, now }: World, usId: number): void {
  const today = dayOf(now());
  const team = sql.get`select * from team where usId = ${usId} or relationUsid = ${usId}`;
  if (!team) return;
  const pair = [team.usId, team.relationUsid] as [number, number];
  const [one, other] = pair.map((member) => earnedByDay(member, team.at as number));
  for (const [day, cups] of one ?? []) {
    const others = other?.get(day);
    if (!others || day >= today) continue;
    reward(pair[0], pair[1], day, others);
    reward(pair[1], pair[0], day, cups);
  }

  function earnedByDay(member: number, since: number): Map<string, number> {
    const days = new Map<string, number>();
    const entries = sql.all`
      select amount, at from point
      where usId = ${member} and amount > 0 and reason <> ${TEAM_REWARD} and at >= ${since}`;
    for (const { amount, at } of entries as { amount: number; at: number }[]) {
      days.set(dayOf(at), (days.get(dayOf(at)) ?? 0) + amount);
    }
    return days;
  }

  function reward(member: number, mate: number, day: string, amount: number) {
    const { changes } = sql.run`
      insert into teamReward values (${member}, ${mate}, ${day}, ${amount}, ${now()}) on conflict do nothing`;
    if (changes)
      sql.run`insert into point values (${member}, 'card', ${amount}, ${TEAM_REWARD}, '', ${now()})`;
  }
}

/** "2027-03-05", in local time. */
const dayOf = (at: number) => new Date(at).toLocaleDateString('sv');
