import type { Catalogue } from '../catalogue.ts';
import { callsInChinese } from '../content/texts/callsInChinese.ts';
import type { Element } from '../content/types.ts';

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
