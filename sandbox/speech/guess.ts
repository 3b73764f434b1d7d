import type { Catalogue } from '../catalogue.ts';
import type { Element } from '../content/types.ts';
import type { Practising, World } from '../world.ts';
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

/** The reference answer of the first unanswered element of the action that the account practises. */
function expectedAnswer(world: World, accId: number): string {
  const { catalogue, practising } = world;
  const now = practising.get(accId) ?? { usId: 0, tbcId: 0 };
  const elements = catalogue.elements(now.tbcId);
  const element = elements[Math.min(questionAt(world, now), elements.length - 1)];
  if (now.planEncode?.endsWith('-make')) return exampleOf(catalogue, element);
  return (element && answerOf(element)) || 'I like English.';
}

/** Answers that are handed in together leave no records before: their recordings are counted. */
function questionAt({ store }: World, now: Practising): number {
  const { usId, planEncode = '', heard = 0 } = now;
  if (planEncode.endsWith('-listen&answer')) {
    now.heard = heard + 1;
    return heard;
  }
  const row = store.sql.get`
    select max(elementIdx) as last from record where usId = ${usId} and planEncode = ${planEncode}`;
  return row?.last === null ? 0 : Number(row?.last) + 1;
}

function exampleOf({ content }: Catalogue, word?: Element): string {
  const { picExample } = JSON.parse(content.words[String(word?.content)]?.base.picExample || '{}');
  return String(picExample?.en ?? '').replaceAll('**', '');
}

function answerOf({ content, choices }: Element): string {
  const [choice] = choices ?? [];
  const [answer] = choice?.answer ?? [];
  if (typeof answer === 'string') return answer.replaceAll('*', '');
  const runs = choice?.options[answer ?? 0] ?? content;
  return typeof runs === 'string' ? runs.replaceAll('*', '') : runs.map((run) => run.content).join(' ');
}
