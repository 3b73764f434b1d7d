import { filled, integer, oneOf, optional, record, string } from '../http/shape.ts';
import type { World } from '../world.ts';
import { type Routes, route } from './routes.ts';
import { rewardTeams } from './teams.ts';

/** The cups that pupils earn and spend. */
export const cupRoutes = (world: World): Routes => ({
  'GET /game/point/stat': route(record({ usId: integer, type: oneOf('card') }), ({ usId }) => {
    rewardTeams(world, usId);
    return { 剩余积分: balanceOf(world, usId) };
  }),
  'POST /game/point': route(
    record({
      usId: integer,
      type: oneOf('card'),
      amount: integer,
      reason: filled,
      remark: optional(string),
    }),
    ({ usId, type, amount, reason, remark = '' }) => {
      // Nobody spends what they don't have.
      if (amount < 0 && balanceOf(world, usId) + amount < 0) return null;
      world.store.sql.run`
        insert into point values (${usId}, ${type}, ${amount}, ${reason}, ${remark}, ${world.now()})`;
      return 1;
    },
  ),
});

function balanceOf({ store }: World, usId: number): number {
  const row = store.sql.get`select sum(amount) as cups from point where usId = ${usId}`;
  return (row?.cups as number | null) ?? 0;
}
