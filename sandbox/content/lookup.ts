import { recordAs, recordings } from './spoken.ts';
import { glossary } from './texts/glossary.ts';
import type { WordDefinition } from './types.ts';

for (const word of Object.keys(glossary)) {
  const file = `assets/sample/audio/glossary/${word.replace(/\W/g, '')}.mp3`;
  recordAs(file, [{ text: word, speaker: 'narrator' }]);
}

/** The Chinese of a word, from the word books or the texts; empty for an unknown one. */
export function meaningOf(word: string, words: Record<string, WordDefinition>): string {
  const name = word.toLowerCase();
  // A word book's begins with the part of speech, such as "n.".
  return words[name]?.unitMeaning.replace(/^[\w. ]+/, '') ?? glossary[name] ?? '';
}

/** Path of the recording in which somebody says a word or a sentence, and nothing else. */
export function recordingOf(text: string): string | undefined {
  const said = text.trim().toLowerCase();
  return [...recordings].find(
    ([, lines]) => lines.length === 1 && lines[0]?.text.toLowerCase() === said,
  )?.[0];
}
