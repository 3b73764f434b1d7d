import { integer, record } from '../http/shape.ts';
import { wordLedger } from '../rules/ledger.ts';
import { type LogEntry, studiedWords } from '../rules/statistics.ts';
import type { World } from '../world.ts';
import { type Routes, route } from './routes.ts';

const MONTH = 30 * 24 * 3600 * 1000;

/** Every word that a pupil has studied, by how well it is spelled. */
export const wordbankRoutes = (world: World): Routes => ({
  'GET /api/wordbank/overview': route(record({ usId: integer }), ({ usId }) => {
    const log = world.store.sql.all`
      select * from studyLog where usId = ${usId} and coalesce(score, 0) >= 0 order by at
    ` as unknown as (LogEntry & { score: number | null })[];
    const words = studiedWords(log);
    const counts = Object.entries(wordLedger(words, log)).map(([name, count]) => [name, { count }]);
    return {
      totalWords: words.size,
      empty: words.size === 0,
      ledger: Object.fromEntries(counts),
      recent30d: { words: studiedWords(log.filter(({ at }) => at > world.now() - MONTH)).size },
    };
  }),
});
