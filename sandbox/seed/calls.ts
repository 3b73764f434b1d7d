import { assessCall, judgeTurn } from '../ai/judge.ts';
import { suggestAnswers, talkAbout } from '../ai/rilo.ts';
import { speech } from '../content/spoken.ts';
import type { CallStory } from '../content/texts/calls.ts';
import type { World } from '../world.ts';
import { openedPractice } from './places.ts';

/** What the pupil says in place of an answer that the app suggests. */
const shorter: Record<string, string> = {
  'I play football with my friends.': 'I play with my friends.',
  'I like to read books.': 'Read books.',
  'We can meet at nine.': 'At nine.',
  'Yes, please. I want to buy a hat for my friend.': 'Yes. I want to buy a hat.',
  'I like the blue one.': 'Blue.',
};

/** After so many answers Rilo comes to an end. */
const TURNS = 6;

/** A whole call with Rilo, as its report keeps it. */
export function holdCall(story: CallStory, record: (said: string) => string) {
  const talk = [story.opening];
  const callHistory: { content: string; audio: string | string[] }[] = [
    { content: story.opening, audio: speech(story.opening, 'Rilo').audio },
  ];
  for (let turn = 1; turn <= TURNS; turn++) {
    const [suggested = ''] = suggestAnswers(story, talk);
    const content = shorter[suggested] ?? suggested;
    talk.push(content);
    callHistory.push({ content, audio: record(content), ...judgeTurn(story, talk) });
    const { ai, tts } = talkAbout(story, talk, turn === TURNS);
    talk.push(ai);
    callHistory.push({ content: ai, audio: tts });
    if (ai.includes(story.closing)) break;
  }
  return { title: story.topic, callHistory, roleplayTeacher: assessCall(story, talk) };
}

interface Place {
  usId: number;
  tbuId: number;
  planEncode: string;
  action: string;
}

/** Keeps a call beside its record: its report, and its entry in the oral book, which has the latest of each story. */
export function keepCall(
  world: World,
  { usId, tbuId, planEncode, action }: Place,
  { title, studyTime, ...report }: ReturnType<typeof holdCall> & { studyTime: number },
  at: number,
): void {
  const { sql } = world.store;
  const wordsNumTotal = report.callHistory.reduce((sum, { content }) => sum + content.split(' ').length, 0);
  const score = report.roleplayTeacher.total_score.percentage_score;
  const myPractice = openedPractice(world, usId, tbuId, action).params;
  const entry = JSON.stringify({ title, score, studyTime, wordsNumTotal, myPractice });
  const name = `${tbuId}-${planEncode}`;
  sql.run`insert or replace into userItem values (${usId}, 'role', ${name}, ${entry}, ${at})`;
  sql.run`insert or replace into recordExt values (${usId}, ${name}, ${JSON.stringify(report)})`;
}
