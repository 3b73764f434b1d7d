import { integer, record } from '../http/shape.ts';
import { type LogEntry, studiedWords } from '../rules/statistics.ts';
import type { World } from '../world.ts';
import { spelledWords } from './records.ts';
import { type Routes, route } from './routes.ts';

const MONTH = 30 * 24 * 3600 * 1000;

/** Every word that a pupil has studied, by how well it is spelled. */
export const wordbankRoutes = (world: World): Routes => ({
  'GET /api/wordbank/overview': route(record({ usId: integer }), ({ usId }) => {
    const entries = world.store.sql.all`
      select * from studyLog where usId = ${usId} and coalesce(score, 0) >= 0` as unknown as LogEntry[];
    const words = studiedWords(entries);
    const spelled = spelledWords(world, usId);
    const times = (word: string) => spelled.get(word);
    const count = (isOne: (times?: number) => boolean) => ({
      count: [...words].filter((word) => isOne(times(word))).length,
    });
    return {
      totalWords: words.size,
      empty: words.size === 0,
      ledger: {
        confirmed: count((right = 0) => right > 1),
        pending: count((right) => right === undefined),
        regressed: count((right) => right === 0),
        unskilled: count((right) => right === 1),
      },
      recent30d: { words: studiedWords(entries.filter(({ at }) => at > world.now() - MONTH)).size },
    };
  }),
});
