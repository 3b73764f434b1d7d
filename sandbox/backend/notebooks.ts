import {
  anything,
  filled,
  integer,
  jsonText,
  looseId,
  looseName,
  oneOf,
  record,
  within,
} from '../http/shape.ts';
import type { World } from '../world.ts';
import { type Routes, route } from './routes.ts';

const element = { usId: integer, tbuId: integer, tbcId: looseId, elementIdx: within(0, 9999) };
/** A film that the pupil likes, a call with Rilo, a practice that others may see. */
const itemType = oneOf('video', 'role', 'share');
const errorItem = record({ ...element, action: filled });

/** Wrong questions, and what pupils keep for themselves or share. */
export function notebookRoutes(world: World): Routes {
  const { sql } = world.store;
  return {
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
        item: world.catalogue.elements(entry.tbcId as number)[entry.elementIdx as number] ?? { content: '' },
        content: world.catalogue.textbookContent(entry.tbcId as number),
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
