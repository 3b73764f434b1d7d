import { dictationOf } from '../content/dictation.ts';
import { flag, integer, jsonText, looseId, oneOf, Refusal, record } from '../http/shape.ts';
import type { World } from '../world.ts';
import { practiceRecord } from './practice.ts';
import { saveRecord } from './records.ts';
import { type Routes, route } from './routes.ts';

/** Texts that the pupil writes down from their translation. */
export const dictationRoutes = (world: World): Routes => ({
  'GET /api/book/getTextDictationContentV1': route(
    record({
      tbuId: looseId,
      tbcId: looseId,
      usId: integer,
      protocolVersion: oneOf(1),
      exactSourceGaps: flag,
    }),
    ({ tbcId }) => dictationFor(world, tbcId),
  ),
  'POST /api/record/recordTextDictationV1': route(
    record({ ...practiceRecord, result: jsonText }),
    (saved) => {
      const tbcId = Number(saved.planEncode.split('-')[1]);
      const { datasetRevision } = JSON.parse(saved.result) as { datasetRevision?: string };
      if (datasetRevision !== dictationFor(world, tbcId).dictationSource?.revision) {
        throw new Refusal('the text has changed', 409);
      }
      saveRecord(world, saved);
      return 1;
    },
  ),
});

function dictationFor({ catalogue }: World, tbcId: number) {
  const content = catalogue.textbookContent(tbcId);
  if (!content) throw new Refusal(`tbcId: no content ${tbcId}`, 404);
  return dictationOf(content);
}
