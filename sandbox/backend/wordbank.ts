import { anything, integer, oneOf, optional, record } from '../http/shape.ts';
import { wordLedger } from '../rules/ledger.ts';
import { type LogEntry, newWords, studiedWords } from '../rules/statistics.ts';
import type { World } from '../world.ts';
import { type Routes, route } from './routes.ts';

const MONTH = 30 * 24 * 3600 * 1000;

interface StudyEntry extends LogEntry {
  score: number | null;
  tbuId: number | null;
  tbcId: number | null;
  elementIdx: number | null;
}

/** Every word that a pupil has studied, by how well it is spelled. */
export const wordbankRoutes = (world: World): Routes => ({
  'GET /api/wordbank/overview': route(record({ usId: integer }), ({ usId }) => {
    const log = studyLog(world, usId);
    const words = studiedWords(log);
    const counts = Object.entries(wordLedger(words, log)).map(([name, list]) => [
      name,
      { count: list.length },
    ]);
    return {
      totalWords: words.size,
      empty: words.size === 0,
      ledger: Object.fromEntries(counts),
      recent30d: { words: newWords(log, world.now() - MONTH) },
    };
  }),
  'GET /api/wordbank/words': route(
    record({
      usId: integer,
      type: oneOf('confirmed', 'pending', 'regressed', 'unskilled'),
      goal: optional(anything),
    }),
    ({ usId, type }) => {
      const { catalogue } = world;
      const log = studyLog(world, usId);
      // Where each word was studied last.
      const places = new Map(log.map((entry) => [entry.element, entry]));
      return wordLedger(studiedWords(log), log)
        [type].map((word) => {
          const { tbuId = null, tbcId = null, elementIdx = null, at = 0 } = places.get(word) ?? {};
          const { zh } = catalogue.readable(tbcId ?? 0)[elementIdx ?? 0] ?? {};
          const unitMeaning = catalogue.meaning(word, zh);
          return { word, unitMeaning, tbuId, tbcId, elementIdx, at };
        })
        .sort((a, b) => b.at - a.at)
        .map(({ at: _, ...entry }) => entry);
    },
  ),
});

/** From the earliest moment to the latest, without words that were skipped as known. */
export const studyLog = ({ store }: World, usId: number) =>
  store.sql.all`
    select * from studyLog where usId = ${usId} and coalesce(score, 0) >= 0 order by at
  ` as unknown as StudyEntry[];
