import {
  filled,
  integer,
  jsonText,
  looseId,
  oneOf,
  optional,
  readAs,
  record,
  string,
  textLike,
  within,
} from '../http/shape.ts';
import { type Routes, route } from './routes.ts';

const failure = record({
  origin: filled,
  data: record({}),
  user: record({ accId: optional(integer), usId: optional(integer) }),
  version: string,
  device: oneOf('android', 'ios'),
});
const time = textLike('a time like "2027-01-01T08:00:00.000Z"', /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/);

/** What the app reports about itself. It is kept nowhere: the list of requests shows it. */
export const diagnosticRoutes = (): Routes => ({
  'POST /api/record/exception': route(
    record({ exception: jsonText }),
    ({ exception }) => {
      readAs(failure, JSON.parse(exception));
      return null;
    },
    'anyone',
  ),
  'POST /api/analytics/events': route(
    record({
      schemaVersion: oneOf(1),
      eventId: filled,
      sessionId: filled,
      eventName: oneOf('foreground'),
      page: oneOf('app'),
      occurredAt: time,
      usId: integer,
    }),
    () => null,
  ),
  // `type` is what is wrong: 2 grammar or spelling, 3 the audio, 4 the explanation, 5 the answer or its grading.
  'POST /api/fix/element': route(
    record({ elementIdx: within(0, 9999), tbuId: integer, tbcId: looseId, type: oneOf(2, 3, 4, 5) }),
    () => 1,
  ),
});
