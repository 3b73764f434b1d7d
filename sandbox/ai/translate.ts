import type { Catalogue } from '../catalogue.ts';
import { callsInChinese } from '../content/texts/callsInChinese.ts';
import type { Element } from '../content/types.ts';
import { gradeAnswer, tidy } from './answer.ts';

export const ratingOf = (score: number) => (score >= 90 ? 'A' : score >= 75 ? 'B' : score >= 60 ? 'C' : 'D');

/** Compares a pupil's translation with the sentence of the sample content, if it has it. */
export function evaluateTranslation({ content }: Pick<Catalogue, 'content'>, zh: string, said: string) {
  const elements = Object.values(content.contents).flatMap((one) => JSON.parse(one.content) as Element[]);
  const known = elements.find((one) => one.zh === zh && typeof one.content === 'string');
  const reference = String(known?.content ?? '').replaceAll('*', '');
  const grade = gradeAnswer({ level: 'A1', ref_answer: reference, user_answer: said, task: '' });
  const score = grade.score === 'NA' ? 0 : grade.score;
  return {
    Score: score,
    Rating: ratingOf(score),
    Explanation: grade.feedback,
    'Improved Version': reference || tidy(said),
    'User Response': said,
  };
}

/** Puts together the translations of the sentences that the sample content has; others stay as they are. */
export function translate({ content }: Catalogue, sentence: string): string {
  const elements = Object.values(content.contents).flatMap((one) => JSON.parse(one.content) as Element[]);
  const known = new Map(Object.entries(callsInChinese));
  for (const { content: en, zh } of elements) if (typeof en === 'string' && zh) known.set(en, zh);

  const translated: string[] = [];
  let rest = sentence.trim();
  while (rest) {
    const start = [...known.keys()]
      .filter((en) => rest.startsWith(en))
      .sort((a, b) => b.length - a.length)[0];
    const next = start ?? /^.*?[.!?](\s|$)|^.*$/s.exec(rest)?.[0] ?? rest;
    translated.push(known.get(next) ?? next.trim());
    rest = rest.slice(next.length).trim();
  }
  return translated.join('');
}
