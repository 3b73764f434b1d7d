import type { Element } from '../content/types.ts';
import type { World } from '../world.ts';
import { syllablesOf } from './phones.ts';
import type { Voice } from './voice.ts';

const SYLLABLE_MS = 160;

/**
 * What the pupil may have said. Nothing here understands speech: whoever tries the app by hand gets the answer to
 * the question that they are at, as much of it as they spoke long enough for. So a short word gives a poor answer
 * and a whole sentence a good one, and everything behind the recognition can be tried.
 */
export function guessSpeech(world: World, accId: number, voice: Voice | undefined): string {
  if (!voice) return '';
  const words = expectedAnswer(world, accId).split(' ');
  let left = voice.spokenMs / SYLLABLE_MS;
  const said = words.filter((word) => {
    const before = left;
    left -= syllablesOf(word);
    return before > 0;
  });
  return said.join(' ');
}

/** The reference answer of the first unanswered element of the content that the account practises. */
function expectedAnswer({ store, catalogue, practising }: World, accId: number): string {
  const { usId = 0, tbcId = 0 } = practising.get(accId) ?? {};
  const elements = JSON.parse(catalogue.content.contents[tbcId]?.content || '[]') as Element[];
  const row = store.sql.get`
    select max(elementIdx) as last from record where usId = ${usId} and planEncode like ${`%-${tbcId}-%`}`;
  const at = row?.last === null ? 0 : Number(row?.last) + 1;
  const element = elements[Math.min(at, elements.length - 1)];
  return (element && answerOf(element)) || 'I like English.';
}

function answerOf({ content, choices }: Element): string {
  const [choice] = choices ?? [];
  const [answer] = choice?.answer ?? [];
  if (typeof answer === 'string') return answer;
  const runs = choice?.options[answer ?? 0] ?? content;
  return typeof runs === 'string' ? runs : runs.map((run) => run.content).join(' ');
}
