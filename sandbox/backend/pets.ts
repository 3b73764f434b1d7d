import { petCards } from '../content/pets.ts';
import { integer, jsonText, oneOf, Refusal, record, string } from '../http/shape.ts';
import type { World } from '../world.ts';
import { type Routes, route } from './routes.ts';

interface Card {
  id: number;
  lv: number;
  give?: 1;
}

/** The pet cards: the catalogue, and each pupil's list as one text. */
export const petRoutes = (world: World): Routes => ({
  'GET /game/config/GAME_CARD': route(record({}), () => JSON.stringify(petCards)),
  // A friend who follows a gift's link reads the giver's list.
  'GET /game/content/byType': route(
    record({ usId: integer, type: oneOf('GAME_CARD') }),
    ({ usId, type }) => world.store.sql.all`
      select usId, type, remark, content from gameContent where usId = ${usId} and type = ${type}`,
    'reader',
  ),
  'POST /game/content': route(
    record({
      usId: integer,
      type: oneOf('GAME_CARD', 'cup100', 'cup1000'),
      content: jsonText,
      remark: string,
    }),
    (entry, { students }) => {
      const { usId, type, content, remark } = entry;
      if (!students.includes(usId)) checkReceipt(world, usId, type, content);
      if (type === 'GAME_CARD') {
        world.store.sql.run`
          insert or replace into gameContent values (${usId}, ${type}, ${remark}, ${content}, ${world.now()})`;
        return entry;
      }
      // Milestones answer with data only the first time: the app congratulates once.
      const { changes } = world.store.sql.run`
        insert into gameContent values (${usId}, ${type}, ${remark}, ${content}, ${world.now()})
        on conflict do nothing`;
      return changes ? entry : null;
    },
    'reader',
  ),
});

/** All that others may do to a pupil's cards is to take one that is offered. */
function checkReceipt({ store }: World, usId: number, type: string, content: string): void {
  const row = store.sql.get`select content from gameContent where usId = ${usId} and type = 'GAME_CARD'`;
  const before = JSON.parse((row?.content as string | undefined) ?? '[]') as Card[];
  const isTaken = before.some(
    ({ give }, at) => give && JSON.stringify(before.toSpliced(at, 1)) === JSON.stringify(JSON.parse(content)),
  );
  if (type !== 'GAME_CARD' || !isTaken) {
    throw new Refusal(`usId: ${usId} is no student of this account, and offers no such card`, 403);
  }
}
