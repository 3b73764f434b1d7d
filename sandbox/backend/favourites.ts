import { oneLesson } from '../content/unlisted.ts';
import { integer, listOf, looseId, oneOf, Refusal, record, within } from '../http/shape.ts';
import type { OwnUnit, Place } from '../ownUnits.ts';
import type { World } from '../world.ts';
import { type Routes, route } from './routes.ts';

interface FavouriteKey extends Place {
  usId: number;
  /** 0 is the word book, 1 the sentence book. */
  type: 0 | 1;
}

const favouriteKey = record({
  usId: integer,
  type: oneOf(0, 1),
  tbuId: integer,
  tbcId: looseId,
  elementIdx: within(0, 9999),
});

/** The words and the sentences that pupils keep. */
export function favouriteRoutes(world: World): Routes {
  const { sql } = world.store;
  return {
    'POST /api/favorite/isFollow': route(favouriteKey, (key) => isFavourite(world, key)),
    // The favourites of many sentences at once, in the order of the question.
    'POST /api/favorite/isFollows': route(listOf(favouriteKey), (keys) =>
      keys.map((key) => ({ isFollow: isFavourite(world, key) })),
    ),
    'POST /api/favorite/add': route(favouriteKey, (key) => {
      const { usId, type, tbuId, tbcId, elementIdx } = atSource(world, key);
      sql.run`
        insert into favourite values (${usId}, ${type}, ${tbuId}, ${tbcId}, ${elementIdx}, ${world.now()})
        on conflict do nothing`;
      return 1;
    }),
    'POST /api/favorite/cancel': route(favouriteKey, (key) => {
      const { usId, type, tbuId, tbcId, elementIdx } = atSource(world, key);
      sql.run`
        delete from favourite where usId = ${usId} and type = ${type}
          and tbuId = ${tbuId} and tbcId = ${tbcId} and elementIdx = ${elementIdx}`;
      return 1;
    }),
    'GET /api/favorite/list': route(record({ usId: integer, type: within(0, 1) }), ({ usId, type }) =>
      favourites(world, usId, type).map(({ at, ...key }) => {
        const { content, zh } = entryAt(world, key);
        return { ...key, content, extra: zh, gmtCreated: at };
      }),
    ),
    // The latest words as they are now, for one dictation.
    'POST /api/favorite/snapshot': route(
      record({ usId: integer, limit: within(1, 50) }),
      ({ usId, limit }) => {
        const known = favourites(world, usId, 0)
          .filter((key) => entryAt(world, key).content)
          .slice(0, limit);
        if (!known.length) throw new Refusal('no favourite words', 404);
        const { unit } = world.catalogue.ownUnits.add(usId, (tbuId) => batchOf(world, tbuId, known));
        return {
          snapshotId: unit.tbuId,
          selection: 'recent',
          validCount: known.length,
          invalidCount: 0,
          batches: unit.lessons.flatMap(({ practiceIdx, practice }) =>
            practice.flatMap(({ subs }) =>
              subs.map(({ contentid, contentSize }) => ({ contentid, contentSize, practiceIdx })),
            ),
          ),
        };
      },
    ),
  };
}

export function isFavourite(world: World, key: FavouriteKey): boolean {
  const { usId, type, tbuId, tbcId, elementIdx } = atSource(world, key);
  return (
    world.store.sql.get`
      select 1 from favourite where usId = ${usId} and type = ${type}
        and tbuId = ${tbuId} and tbcId = ${tbcId} and elementIdx = ${elementIdx}` !== undefined
  );
}

/** The latest first. */
const favourites = ({ store }: World, usId: number, type: number) =>
  store.sql.all`
    select * from favourite where usId = ${usId} and type = ${type} order by at desc
  ` as unknown as (FavouriteKey & { at: number })[];

/** A word of a batch is named by its place there, and kept by the place that it comes from. */
function atSource({ catalogue }: World, key: FavouriteKey): FavouriteKey {
  return { ...key, ...catalogue.ownUnits.find(key.tbuId)?.sources?.[key.elementIdx] };
}

/** These words as a lesson of their own. */
function batchOf(world: World, tbuId: number, keys: Place[]): OwnUnit {
  const words = keys.map((key) => entryAt(world, key));
  return {
    ...oneLesson({ tbuId, title: '生词本', name: '单词听写', actions: ['spell'] }, words),
    sources: keys.map(({ tbuId, tbcId, elementIdx }) => ({ tbuId, tbcId, elementIdx })),
  };
}

/** The word or the sentence at a place, with what it means; nothing of a photographed book that is gone. */
function entryAt({ catalogue }: World, { tbcId, elementIdx }: Place) {
  const { text = '', zh } = catalogue.readable(tbcId)[elementIdx] ?? {};
  return { content: text, zh: catalogue.meaning(text, zh) };
}
