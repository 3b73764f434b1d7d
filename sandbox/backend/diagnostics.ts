import { filled, integer, jsonText, looseId, oneOf, record, within } from '../http/shape.ts';
import { type Routes, route } from './routes.ts';

/** What the app reports about itself. It is kept nowhere: the list of requests shows it. */
export const diagnosticRoutes = (): Routes => ({
  'POST /api/record/exception': route(record({ exception: jsonText }), () => null, 'anyone'),
  'POST /api/analytics/events': route(
    record({
      schemaVersion: oneOf(1),
      eventId: filled,
      sessionId: filled,
      eventName: oneOf('foreground'),
      page: oneOf('app'),
      occurredAt: filled,
      usId: integer,
    }),
    () => null,
  ),
  // 2 grammar or spelling, 3 audio, 4 explanation, 5 answer or grading.
  'POST /api/fix/element': route(
    record({ elementIdx: within(0, 9999), tbuId: integer, tbcId: looseId, type: oneOf(2, 3, 4, 5) }),
    () => 1,
  ),
});
