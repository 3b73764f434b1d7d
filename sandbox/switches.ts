import { SAMPLE_IDENTITY } from './backend/signIn.ts';
import type { Journal } from './http/journal.ts';
import { json, parseJson, type Received, type Reply, text } from './http/message.ts';
import { optional, readAs, record, string } from './http/shape.ts';
import { seed } from './seed/index.ts';
import type { World } from './world.ts';

const resetWish = record({ student: optional(string) });

/** What tests and developers steer the sandbox with; the README lists it. */
export function throwSwitch(world: World, journal: Journal, { method, path, body }: Received): Reply {
  switch (`${method} ${path}`) {
    case 'GET /_sandbox/requests':
      return json(journal.list());
    case 'DELETE /_sandbox/requests':
      journal.forget();
      return json({});
    case 'POST /_sandbox/next':
      journal.script(parseJson(body));
      return json({});
    case 'POST /_sandbox/reset': {
      const { student = SAMPLE_IDENTITY } = readAs(resetWish, parseJson(body) ?? {});
      world.store.clear();
      seed(world);
      journal.forgetScripts();
      world.practising.clear();
      world.signInAs = student;
      return json({});
    }
    default:
      return text('no such switch', 404);
  }
}
