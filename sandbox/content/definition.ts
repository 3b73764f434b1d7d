import { fileName, speech, wordSpeech } from './spoken.ts';
import type { WordDefinition } from './types.ts';
import type { Sense, WordEntry } from './words/entry.ts';

/** What there is of a word beside its sound. */
interface Ready {
  picture: boolean;
  /** An example that the word may be asked in. */
  example: boolean;
}

/** What the back end answers for a word. Words that no drawing shows clearly have no picture. */
export function defineWord(entry: WordEntry, ready: Ready): WordDefinition {
  const { word, meaning, us, spell, example } = entry;
  const [en, zh] = example;
  const spoken = wordSpeech(word);
  const [, pos = '', gloss = ''] = /^([a-z]+\.)(.+)$/.exec(meaning) ?? [];
  return {
    word,
    unitMeaning: meaning,
    spellCorrectCount: 0,
    base: {
      pic: ready.picture ? wordPicture(word) : '',
      picReady: ready.picture,
      audioReady: true,
      exampleReady: ready.example,
      memoryTip: entry.tip,
      pronunciation: JSON.stringify({
        us,
        ipapron: us.replaceAll('.', ''),
        spell,
        score: 90,
        audio: spoken.audio,
        durations: spoken.ms,
      }),
      picExample: JSON.stringify({
        picExample: { en, zh, exampleAudio: speech(en.replaceAll('**', '')).audio },
        picDefinition: { pos, zh: gloss },
      }),
      forms: JSON.stringify({ forms: entry.forms ?? [], family: entry.family ?? {} }),
      meanings: JSON.stringify(groupSenses(entry.senses)),
    },
  };
}

export function wordPicture(word: string): string {
  return `assets/sample/words/${fileName(word)}.webp`;
}

function groupSenses(senses: Sense[]) {
  const byPart = Map.groupBy(senses, (sense) => sense.pos);
  return [...byPart].map(([partOfSpeech, group]) => ({
    partOfSpeech,
    definition: group.map(({ level, en, zh, examples }) => ({
      level,
      en,
      zh,
      examples: examples.map(([exampleEn, exampleZh]) => ({ en: exampleEn, zh: exampleZh })),
    })),
  }));
}
