import { filled, integer, jsonText, oneOf } from '../http/shape.ts';
import { openRoute, type Routes, route } from './routes.ts';

/** What the app reports about itself. It is kept nowhere: the list of requests shows it. */
export const diagnosticRoutes = (): Routes => ({
  'POST /api/record/exception': openRoute({ exception: jsonText }, () => null),
  'POST /api/analytics/events': route(
    {
      schemaVersion: oneOf(1),
      eventId: filled,
      sessionId: filled,
      eventName: oneOf('foreground'),
      page: oneOf('app'),
      occurredAt: filled,
      usId: integer,
    },
    () => null,
  ),
});
