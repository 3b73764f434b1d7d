import { SAMPLE_STUDENT } from './backend/signIn.ts';
import type { Journal } from './http/journal.ts';
import { json, parseJson, type Received, type Reply, text } from './http/message.ts';
import { filled, integer, optional, readAs, record } from './http/shape.ts';
import { seed } from './seed/index.ts';
import type { SpeechScripts } from './speech/script.ts';
import type { World } from './world.ts';

const resetWish = record({ student: optional(filled) });
const clockWish = record({ ahead: integer });

/** What tests and developers steer the sandbox with. */
export class Switches {
  private world: World;
  private journal: Journal;
  private scripts: SpeechScripts;
  constructor(world: World, journal: Journal, scripts: SpeechScripts) {
    this.world = world;
    this.journal = journal;
    this.scripts = scripts;
  }

  answer({ method, path, body }: Received): Reply {
    switch (`${method} ${path}`) {
      case 'GET /_sandbox/requests':
        return json(this.journal.list());
      case 'DELETE /_sandbox/requests':
        this.journal.forget();
        return json({});
      case 'POST /_sandbox/next':
        this.journal.script(parseJson(body));
        return json({});
      case 'POST /_sandbox/speech':
        this.scripts.add(parseJson(body));
        return json({});
      case 'POST /_sandbox/clock':
        this.world.ahead = readAs(clockWish, parseJson(body)).ahead;
        return json({});
      case 'POST /_sandbox/reset':
        this.reset(parseJson(body) ?? {});
        return json({});
      default:
        return text('no such switch', 404);
    }
  }

  /** Brings the sample data back. A named student is the next to sign in; whoever is signed in now has to go. */
  private reset(source: unknown): void {
    const { student } = readAs(resetWish, source);
    const { world } = this;
    world.ahead = 0;
    world.store.clear();
    seed(world);
    world.practising.clear();
    world.signInAs = student ?? SAMPLE_STUDENT;
    world.sessionsSince = student ? world.now() : 0;
    this.journal.forgetScripts();
    this.scripts.forget();
  }
}
