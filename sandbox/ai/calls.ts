import { type Routes, route } from '../backend/routes.ts';
import { filled, integer, jsonText, optional, Refusal, record, string } from '../http/shape.ts';
import type { World } from '../world.ts';
import { assessCall, judgeTurn, rateSkills } from './judge.ts';
import {
  evaluationAnswers,
  examine,
  pupilLines,
  storyAbout,
  suggestAnswers,
  type Talk,
  talkAbout,
} from './rilo.ts';

const scene = {
  level: filled,
  ai_role: filled,
  user_role: filled,
  scenario: filled,
  goals: jsonText,
  dialog: jsonText,
  name: filled,
  topic: filled,
};
const onCall = record(scene);

function readCall({ topic, dialog }: { topic: string; dialog: string }) {
  const story = storyAbout(topic);
  if (!story) throw new Refusal(`topic: no story "${topic}"`);
  return { story, talk: JSON.parse(dialog) as Talk };
}

const readPairs = (dialog: string): Talk =>
  (JSON.parse(dialog) as [speaker: string, text: string][]).map(([, text]) => text);

/** Rilo on the phone: in the role-plays of the lessons, and in the evaluation of how well a pupil speaks. */
export function callRoutes({ practising }: World): Routes {
  /** The recognition hears an answer that fits. */
  function expectAnswer(accId: number, answers: string[]) {
    practising.set(accId, { usId: 0, tbcId: 0, ...practising.get(accId), answers });
  }

  return {
    'POST api/roleplay/talker_v2': route(
      record({ ...scene, target_words: optional(jsonText), prompt: optional(string) }),
      (call, { accId }) => {
        const { story, talk } = readCall(call);
        const reply = talkAbout(story, talk, call.prompt === 'End the conversation');
        expectAnswer(accId, suggestAnswers(story, [...talk, reply.ai]));
        return reply;
      },
    ),
    'POST api/roleplay/evaluate': route(onCall, (call) => {
      const { story, talk } = readCall(call);
      return judgeTurn(story, talk);
    }),
    'POST api/roleplay/suggest_v2': route(onCall, (call) => {
      const { story, talk } = readCall(call);
      return { answers: suggestAnswers(story, talk) };
    }),
    'POST api/roleplay/teacher': route(onCall, (call, { accId }) => {
      const { story, talk } = readCall(call);
      practising.delete(accId);
      return assessCall(story, talk);
    }),

    'POST api/skill/speaker': route(
      record({ dialog: jsonText, duration: integer }),
      ({ dialog, duration }, { accId }) => {
        const talk = readPairs(dialog);
        const reply = examine(talk, duration);
        expectAnswer(accId, evaluationAnswers([...talk, reply.ai]));
        return reply;
      },
    ),
    'POST api/skill/rating': route(record({ dialog: jsonText }), ({ dialog }, { accId }) => {
      practising.delete(accId);
      return rateSkills(pupilLines(readPairs(dialog)));
    }),
  };
}
