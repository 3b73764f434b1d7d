import { speech } from '../content/spoken.ts';
import {
  type CallStory,
  callStories,
  evaluationClosing,
  evaluationClosingAnswers,
  evaluationGreetingAnswers,
  evaluationStages,
  farewell,
  inNeed,
  notUnderstood,
  reactions,
  type Step,
} from '../content/texts/calls.ts';
import { wordsOf } from './compare.ts';
import { isInNeed } from './inNeed.ts';

/** The lines of a call, Rilo's first. */
export type Talk = string[];

export const pupilLines = (talk: Talk) => talk.filter((_, at) => at % 2 === 1);
const riloLines = (talk: Talk) => talk.filter((_, at) => at % 2 === 0);
const hasSaid = (talk: Talk, line: string) => riloLines(talk).some((said) => said.includes(line));

export const storyAbout = (topic: string): CallStory | undefined =>
  callStories.find((story) => story.topic === topic);

/** "I don't like fish" orders none. */
const DENIED = /(n['’]t|\bnot)\b((?!\bbut\b)[^.,!?])*/gi;

/** The keys of the goals that the pupil has reached. */
export function reachedGoals({ goals }: Pick<CallStory, 'goals'>, talk: Talk): string[] {
  const lines = pupilLines(talk).map((line) => line.replace(DENIED, ''));
  return goals.flatMap(({ said }, at) => (lines.some((line) => said.test(line)) ? [String(at + 1)] : []));
}

const spoken = (lines: string[]) => ({
  ai: lines.join(' '),
  tts: lines.map((line) => speech(line, 'Rilo').audio),
});

/** Reacts to what the pupil has said, and asks for the next goal. */
export function talkAbout(story: CallStory, talk: Talk, endsNow: boolean) {
  const { goals, chat, closing } = story;
  const reached = reachedGoals(story, talk);
  const before = reachedGoals(story, talk.slice(0, -1));
  const praise = goals.filter((_, at) => {
    const key = String(at + 1);
    return reached.includes(key) && !before.includes(key);
  });
  const open = goals.filter((_, at) => !reached.includes(String(at + 1)));
  const next = endsNow ? undefined : nextQuestion(talk, [...open, ...chat]);
  return answer(talk, next, closing, praise.at(-1)?.praise);
}

/** Reacts to the pupil's line, then asks the next question or ends the call. */
function answer(talk: Talk, question: string | undefined, closing: string, praise?: string) {
  const said = talk.at(-1) ?? '';
  if (isInNeed(said)) return spoken([inNeed]);
  if (hasSaid(talk, closing)) return spoken([farewell]);
  if (wordsOf(said).length === 0) return spoken([notUnderstood]);
  const reaction = praise ?? (reactions[pupilLines(talk).length % reactions.length] as string);
  return spoken([reaction, question && !/\b(good)?bye\b/i.test(said) ? question : closing]);
}

const ends = (line: string, closing: string) => line.includes(closing) || line.includes(farewell);

/** Never the same question twice: a pupil who finds no answer is asked something easier, then something else. */
function nextQuestion(talk: Talk, steps: Step[]): string | undefined {
  return steps.flatMap(({ asks }) => asks).find((line) => !hasSaid(talk, line));
}

/** Rilo's latest line that wants an answer. */
const lastAsked = (talk: Talk) =>
  riloLines(talk).findLast((line) => ![notUnderstood, inNeed].includes(line)) ?? '';

/** What the pupil could say now. */
export function suggestAnswers({ goals, chat, closing }: CallStory, talk: Talk): string[] {
  const last = lastAsked(talk);
  if (ends(last, closing)) return ['Goodbye!', 'Thank you. See you!'];
  return answersTo(last, [...goals, ...chat]);
}

const answersTo = (line: string, steps: Step[]) =>
  (steps.find(({ asks }) => asks.some((ask) => line.includes(ask))) ?? steps[0])?.answers ?? [];

const STAGE_SECONDS = 60;

/** The next question of an evaluation, which grows harder with every minute. */
export function examine(talk: Talk, seconds: number) {
  const stage = Math.min(Math.floor(seconds / STAGE_SECONDS), evaluationStages.length - 1);
  const question = nextQuestion(talk, evaluationStages.slice(stage).flat());
  return { ...answer(talk, question, evaluationClosing), stage: stage + 1 };
}

export function evaluationAnswers(talk: Talk): string[] {
  const line = lastAsked(talk);
  if (ends(line, evaluationClosing)) return evaluationClosingAnswers;
  const asked = evaluationStages.flat().some(({ asks }) => asks.some((ask) => line.includes(ask)));
  return asked ? answersTo(line, evaluationStages.flat()) : evaluationGreetingAnswers;
}
