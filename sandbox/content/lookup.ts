import { recordAs, recordings } from './spoken.ts';
import { glossary } from './texts/glossary.ts';
import type { WordDefinition } from './types.ts';

for (const word of Object.keys(glossary)) {
  const file = `assets/sample/audio/glossary/${word.replace(/\W/g, '')}.mp3`;
  recordAs(file, [{ text: word, speaker: 'narrator' }]);
}

/** "pe" for "P.E.", "it's" for "It’s". */
const plain = (word: string) => word.toLowerCase().replaceAll('’', "'").replaceAll('.', '');

/** The Chinese of a word, from the word books or the texts; empty for an unknown one. */
export function meaningOf(word: string, words: Record<string, WordDefinition>): string {
  const name = plain(word);
  const known = Object.values(words).find((one) => plain(one.word) === name);
  // A word book's begins with the part of speech, such as "n.".
  const meaning = known?.unitMeaning.replace(/^[a-z]+\. ?/, '') ?? glossary[name];
  return meaning ?? (name.endsWith("'s") ? meaningOf(name.slice(0, -2), words) : '');
}

/** The English of a Chinese word, from the word books or the texts. */
export function englishOf(chinese: string, words: Record<string, WordDefinition>): string | undefined {
  const plain = (text: string) => text.replace(/（.*?）|的$/g, '');
  return [...Object.keys(words), ...Object.keys(glossary)].find((word) =>
    meaningOf(word, words)
      .split(/[；，]/)
      .map(plain)
      .includes(plain(chinese)),
  );
}

let byText: Map<string, string> | undefined;

/** Path of the recording in which somebody says a word or a sentence, and nothing else. */
export function recordingOf(text: string): string | undefined {
  byText ??= new Map(
    [...recordings]
      .filter(([, lines]) => lines.length === 1)
      .map(([audio, lines]) => [lines[0]?.text.toLowerCase() ?? '', audio] as const)
      // The first of several voices counts.
      .reverse(),
  );
  return byText.get(text.trim().toLowerCase());
}
