import { setTimeout as sleep } from 'node:timers/promises';
import type { Identity } from '../backend/identity.ts';
import { type Routes, route } from '../backend/routes.ts';
import { meaningOf, recordingOf } from '../content/index.ts';
import { json, parseJson, type Received, type Reply, text } from '../http/message.ts';
import { filled, jsonText, optional, Refusal, record, string } from '../http/shape.ts';
import type { World } from '../world.ts';
import { gradeAnswer, gradeTurn } from './answer.ts';
import { callRoutes } from './calls.ts';
import { petReply } from './pets.ts';
import { teach } from './teacher.ts';
import { evaluateTranslation, translate } from './translate.ts';

/** Milliseconds for which Rilo, the pets, and the teacher after a call take thought: an answer at once would sound like a machine. */
const THOUGHT: Record<string, number> = {
  'api/roleplay/talker_v2': 600,
  'api/skill/speaker': 600,
  'api/other/open_dialog': 900,
  'api/roleplay/teacher': 1200,
  'api/skill/rating': 1200,
};

/** The pupil's line of a talk; a reference "null" is none. */
const turn = record({
  level: optional(string),
  ref_answer: optional(string),
  user_answer: string,
  task: filled,
});

/** The AI service: rules in place of a model, so that it always answers the same. */
export class AiService {
  private identity: Identity;
  private routes: Routes;

  constructor(world: World, identity: Identity) {
    this.identity = identity;
    this.routes = {
      'POST api/feedback/answer': route(
        record({ level: string, ref_answer: string, user_answer: string, task: string }),
        gradeAnswer,
      ),
      'POST api/feedback/ask_question': route(turn, (said) => gradeTurn(true, said)),
      'POST api/feedback/ask_answer': route(turn, (said) => gradeTurn(false, said)),
      'POST api/feedback/teacher': route(
        record({
          question: filled,
          student_answer: string,
          dialog: jsonText,
          options: optional(jsonText),
          explain: optional(string),
          answer: optional(string),
        }),
        (request) => teach(world.catalogue, request),
      ),
      'GET api/translate/zh': route(record({ sentence: string }), ({ sentence }) =>
        translate(world.catalogue, sentence),
      ),
      'POST api/translate/evaluate': route(
        record({ chinese_sentence: filled, student_level: filled, user_input: string }),
        ({ chinese_sentence, user_input }) =>
          evaluateTranslation(world.catalogue, chinese_sentence, user_input),
      ),
      'POST api/other/word_meaning': route(record({ sentence: string, word: filled }), ({ word }) => ({
        cn: meaningOf(word, world.catalogue.content.words),
      })),
      'POST api/other/open_dialog': route(
        record({ dialog: jsonText, prompt: filled }),
        ({ dialog, prompt }) => ({
          ai: petReply(JSON.parse(dialog) as string[], prompt, world.catalogue.content.words),
        }),
      ),
      ...callRoutes(world),
    };
  }

  /** @param path below the service's base address */
  async answer(path: string, request: Received): Promise<Reply> {
    const fail = (status: number, note: string): Reply => ({ ...json({ error: note }, status), note });
    if (path === 'api/translate/tts') return speak(request);
    const found = this.routes[`${request.method} ${path}`];
    if (!found) return fail(404, `no such request: ${path}`);
    const caller = this.identity.callerOf(request);
    if (!caller) return fail(401, 'unauthorized');
    if (request.headers['x-wx-service'] !== 'sorvane-ai')
      return fail(400, 'X-WX-SERVICE: expected "sorvane-ai"');
    try {
      await sleep(THOUGHT[path] ?? 0);
      const inQuery = request.method === 'GET';
      const source = inQuery ? request.query : parseJson(request.body);
      return json(found.answer(source, inQuery, caller));
    } catch (error) {
      if (error instanceof Refusal) return fail(400, error.message);
      throw error;
    }
  }
}

/** Says a text that the sample content knows. A player asks for it, without the headers of the other requests. */
function speak({ query }: Received): Reply {
  const recording = recordingOf(query.sentence ?? '');
  if (!recording) return text('this text has no recording', 404);
  return { status: 302, headers: { Location: encodeURI(`/files/${recording}`) } };
}
