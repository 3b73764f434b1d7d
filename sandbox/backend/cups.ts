import { filled, integer, jsonText, oneOf, optional, record, string } from '../http/shape.ts';
import type { World } from '../world.ts';
import { type Routes, route } from './routes.ts';

/** The cups that pupils earn, and the milestones on the way. */
export const cupRoutes = (world: World): Routes => ({
  'GET /game/point/stat': route(record({ usId: integer, type: oneOf('card') }), ({ usId }) => {
    const row = world.store.sql.get`select sum(amount) as cups from point where usId = ${usId}`;
    return { 剩余积分: row?.cups ?? 0 };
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
      world.store.sql.run`
        insert into point values (${usId}, ${type}, ${amount}, ${reason}, ${remark}, ${world.now()})`;
      return 1;
    },
  ),
  // Answers with data only the first time: the app congratulates once.
  'POST /game/content': route(
    record({ usId: integer, type: oneOf('cup100', 'cup1000'), content: jsonText, remark: string }),
    ({ usId, type, content, remark }) => {
      const { changes } = world.store.sql.run`
        insert into gameContent values (${usId}, ${type}, ${remark}, ${content}, ${world.now()})
        on conflict do nothing`;
      return changes ? { usId, type, remark, content } : null;
    },
  ),
});
