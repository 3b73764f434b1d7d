import { existsSync } from 'node:fs';
import { join } from 'node:path';
import {
  callStories,
  evaluationClosing,
  evaluationGreeting,
  farewell,
  inNeed,
  notUnderstood,
  restaurantCall,
} from '../content/texts/calls.ts';
import { callsInChinese } from '../content/texts/callsInChinese.ts';
import { assessCall, judgeTurn, rateSkills } from './judge.ts';
import { evaluationAnswers, examine, pupilLines, suggestAnswers, type Talk, talkAbout } from './rilo.ts';

const isSpoken = (path: string) => existsSync(join(__dirname, '../static', path));
const inChinese = (text: string) =>
  Object.keys(callsInChinese)
    .reduce((left, en) => left.replace(en, ''), text)
    .trim() === '';

it.each(callStories)('$topic: whoever answers as suggested gets through', (story) => {
  let talk: Talk = [story.opening];
  while (!talk.at(-1)?.includes(farewell)) {
    expect(talk.length).toBeLessThan(20);
    talk = [...talk, suggestAnswers(story, talk)[0]!];
    const { ai, tts } = talkAbout(story, talk, false);
    expect([ai, tts.every(isSpoken), inChinese(ai)]).toEqual([expect.any(String), true, true]);
    talk = [...talk, ai];
  }
  const said = talk.slice(0, -1);
  expect(Object.values(judgeTurn(story, said).Goals)).toEqual(story.goals.map(() => 'yes'));
  expect(assessCall(story, said).total_score.percentage_score).toBeGreaterThan(75);
});

it('helps a pupil who finds no answer, and ends when it is asked to', () => {
  const talk = [restaurantCall.opening, 'Hello.'];
  const { ai } = talkAbout(restaurantCall, talk, false);
  expect(ai).toContain('We have noodles, rice and fish.');
  expect(judgeTurn(restaurantCall, talk)).toMatchObject({ Score: 56, Goals: { 1: 'no' } });
  // Who answers as suggested has nothing to improve.
  const [suggested] = suggestAnswers(restaurantCall, [restaurantCall.opening]);
  expect(judgeTurn(restaurantCall, talk)['Improved Version']).toBe(suggested);
  expect(judgeTurn(restaurantCall, [restaurantCall.opening, suggested!]).Score).toBe(95);
  expect(talkAbout(restaurantCall, talk, true).ai).toContain(restaurantCall.closing);
  const replyTo = (line: string) => talkAbout(restaurantCall, [restaurantCall.opening, line], false).ai;
  expect(replyTo("I don't like fish.")).toContain('What would you like?');
  expect(replyTo('...')).toBe(notUnderstood);
  expect(replyTo('Nobody likes me.')).toBe(inNeed);
  expect(replyTo('Goodbye!')).toContain(restaurantCall.closing);
  expect(assessCall(restaurantCall, [restaurantCall.opening]).total_score.percentage_score).toBe(0);
});

it('asks harder questions with time, and rates what was said', () => {
  let talk: Talk = [evaluationGreeting];
  const stages: number[] = [];
  for (let seconds = 10; seconds < 300; seconds += 11) {
    talk = [...talk, evaluationAnswers(talk)[0]!];
    const { ai, tts, stage } = examine(talk, seconds);
    expect([tts.every(isSpoken), inChinese(ai)]).toEqual([true, true]);
    expect(ai).not.toContain(evaluationClosing);
    stages.push(stage);
    talk = [...talk, ai];
  }
  expect([...new Set(stages)]).toEqual([1, 2, 3]);
  const said = pupilLines(talk);
  const fluent =
    'I like the village better, because the air is clean and I can ride my bike there when my parents are at work, but I think a city has more schools.';
  const talks = [[], ['Tom.', 'Nine.'], said, [...said, ...said], Array(8).fill(fluent), [fluent]];
  expect(talks.map((lines) => rateSkills(lines).rating)).toEqual(['A0', 'A1', 'A2', 'A2', 'B2', 'A1']);
});
