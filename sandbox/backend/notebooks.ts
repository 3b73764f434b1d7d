import { FAVOURITE_BATCH, favouriteWords } from '../content/unlisted.ts';
import {
  anything,
  filled,
  integer,
  jsonText,
  listOf,
  looseId,
  looseName,
  oneOf,
  record,
  within,
} from '../http/shape.ts';
import type { World } from '../world.ts';
import { type Routes, route } from './routes.ts';

interface FavouriteKey {
  usId: number;
  /** 0 is the word book, 1 the sentence book. */
  type: 0 | 1;
  tbuId: number;
  tbcId: number;
  elementIdx: number;
}

const element = { usId: integer, tbuId: integer, tbcId: looseId, elementIdx: within(0, 9999) };
const favouriteKey = record({ ...element, type: oneOf(0, 1) });
/** A film that the pupil likes, a call with Rilo, a practice that others may see. */
const itemType = oneOf('video', 'role', 'share');
const errorItem = record({ ...element, action: filled });

/** Favourites, wrong questions and what pupils share. */
export function notebookRoutes(world: World): Routes {
  const { sql } = world.store;
  return {
    'POST /api/favorite/isFollow': route(favouriteKey, (key) => isFavourite(world, key)),
    // The favourites of many sentences at once, in the order of the question.
    'POST /api/favorite/isFollows': route(listOf(favouriteKey), (keys) =>
      keys.map((key) => ({ isFollow: isFavourite(world, key) })),
    ),
    'POST /api/favorite/add': route(favouriteKey, ({ usId, type, tbuId, tbcId, elementIdx }) => {
      sql.run`
        insert into favourite values (${usId}, ${type}, ${tbuId}, ${tbcId}, ${elementIdx}, ${world.now()})
        on conflict do nothing`;
      return 1;
    }),
    'POST /api/favorite/cancel': route(favouriteKey, ({ usId, type, ...asked }) => {
      // A batch of favourite words names them by their places in it.
      const named = asked.tbuId === FAVOURITE_BATCH && favouriteWords[asked.elementIdx];
      const { tbuId, tbcId, elementIdx } = named || asked;
      sql.run`
        delete from favourite where usId = ${usId} and type = ${type}
          and tbuId = ${tbuId} and tbcId = ${tbcId} and elementIdx = ${elementIdx}`;
      return 1;
    }),

    'GET /api/favorite/list': route(record({ usId: integer, type: within(0, 1) }), ({ usId, type }) => {
      const kept = sql.all`
          select * from favourite where usId = ${usId} and type = ${type} order by at desc`;
      return kept.map(({ at, ...key }) => {
        const { content, zh } = elementOf(world, key);
        const meaning = zh ?? world.catalogue.content.words[content]?.unitMeaning ?? '';
        return { ...key, content, extra: meaning, gmtCreated: at };
      });
    }),

    'POST /api/erroritem/add': route(
      record({ ...element, action: filled, result: anything }),
      ({ usId, action, tbuId, tbcId, elementIdx, result }) => {
        sql.run`
          insert or replace into errorItem values (
            ${usId}, ${action}, ${tbuId}, ${tbcId}, ${elementIdx}, ${JSON.stringify(result ?? null)},
            ${world.now()})`;
        return 1;
      },
    ),
    'POST /api/erroritem/one': route(errorItem, ({ usId, action, tbuId, tbcId, elementIdx }) => {
      const entry = sql.get`
        select * from errorItem where usId = ${usId} and action = ${action}
          and tbuId = ${tbuId} and tbcId = ${tbcId} and elementIdx = ${elementIdx}`;
      return entry && { ...entry, result: JSON.parse(entry.result as string) };
    }),
    'GET /api/erroritem/list2': route(
      record({ usId: integer, tbuId: integer, tbcId: looseId, actions: filled }),
      ({ usId, tbuId, tbcId, actions }) => ({
        items: sql.all`
          select elementIdx from errorItem
          where usId = ${usId} and action = ${actions} and tbuId = ${tbuId} and tbcId = ${tbcId}`,
      }),
    ),
    'GET /api/erroritem/list': route(record({ usId: integer }), ({ usId }) =>
      sql.all`select * from errorItem where usId = ${usId} order by at desc`.map(({ at, ...entry }) => ({
        ...entry,
        result: JSON.parse(entry.result as string),
        item: elementOf(world, entry),
        content: world.catalogue.content.contents[entry.tbcId as number],
        gmtCreated: at,
      })),
    ),
    'POST /api/erroritem/cancel': route(errorItem, ({ usId, action, tbuId, tbcId, elementIdx }) => {
      sql.run`
        delete from errorItem where usId = ${usId} and action = ${action}
          and tbuId = ${tbuId} and tbcId = ${tbcId} and elementIdx = ${elementIdx}`;
      return 1;
    }),

    'POST /api/useritem/add': route(
      record({ usId: integer, type: itemType, name: looseName, content: jsonText }),
      ({ usId, type, name, content }) => {
        sql.run`insert or replace into userItem values (${usId}, ${type}, ${name}, ${content}, ${world.now()})`;
        return 1;
      },
    ),
    'POST /api/useritem/cancel': route(
      record({ usId: integer, type: itemType, name: looseName }),
      ({ usId, type, name }) => {
        sql.run`delete from userItem where usId = ${usId} and type = ${type} and name = ${name}`;
        return 1;
      },
    ),
    'GET /api/useritem/all': route(
      record({ usId: integer, type: itemType }),
      ({ usId, type }) =>
        sql.all`
        select usId, type, name, content, at as gmtCreated from userItem
        where usId = ${usId} and type = ${type} order by at desc`,
    ),
    // What a pupil shares is there for others.
    'GET /api/useritem/one': route(
      record({ usId: integer, type: itemType, name: looseName }),
      ({ usId, type, name }) => sql.get`
        select usId, type, name, content from userItem
        where usId = ${usId} and type = ${type} and name = ${name}`,
      'reader',
    ),
  };
}

export function isFavourite({ store }: World, key: FavouriteKey): boolean {
  const { usId, type, tbuId, tbcId, elementIdx } = key;
  return (
    store.sql.get`
      select 1 from favourite where usId = ${usId} and type = ${type}
        and tbuId = ${tbuId} and tbcId = ${tbcId} and elementIdx = ${elementIdx}` !== undefined
  );
}

/** An element of a content, as the content has it. */
function elementOf({ catalogue }: World, { tbcId, elementIdx }: Record<string, unknown>) {
  const elements = JSON.parse(catalogue.content.contents[tbcId as number]?.content || '[]') as {
    content: string;
    zh?: string;
  }[];
  return elements[elementIdx as number] ?? { content: '' };
}
