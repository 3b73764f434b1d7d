/*
 * Builds the phonetics book from pairs of sounds while the module loads. Each pair becomes a
 * lesson with a study task for either sound and a task that asks which of the two a word has.
 * `UnitContents` collects the exercise contents of a unit, and `buildUnit` returns the unit for
 * the book but pushes those contents to `phoneticsContents`.
 */
import { UnitContents } from './contents.ts';
import { consonants, type SoundPair, vowels } from './texts/phonetics.ts';
import type { Element, Segment, Textbook, TextbookContent, Unit } from './types.ts';

const ID = 102011;
const LEVEL = 'A1';

/**
 * Filled by `buildUnit` as a side effect, so it has to stand above `phoneticsBook`, whose `units`
 * call that function at once.
 */
export const phoneticsContents: TextbookContent[] = [];

export const phoneticsBook: Textbook = {
  tbId: ID,
  tmId: 1001,
  title: '英语音标',
  wordCount: 0,
  content: '音标和发音',
  model: '音标',
  level: LEVEL,
  isDict: false,
  pic: `assets/sample/books/${ID}.webp`,
  units: [buildUnit(1, 'Unit 1 辅音', consonants, 'ipaStudy'), buildUnit(2, 'Unit 2 元音', vowels, 'ipa')],
};

/** Each lesson teaches two sounds, then asks which of them a word has. */
function buildUnit(idx: number, title: string, pairs: SoundPair[], action: 'ipa' | 'ipaStudy'): Unit {
  const tbuId = ID * 100 + idx;
  const contents = new UnitContents(tbuId, LEVEL);
  const lessons = pairs.map(({ kinds, sounds }, practiceIdx) => {
    const name = sounds.map(({ symbol }) => `/${symbol}/`).join(' 和 ');
    const study = sounds.map(({ symbol, words }, i) => {
      const heading = { title: `/${symbol}/`, ctitle: `${kinds[i]} /${symbol}/` };
      const subs = contents.add(
        words.map((content) => ({ content })),
        heading,
      )(action);
      const indexTitle = `${words.length}个单词`;
      return { title: `学音标 ${heading.title}`, tasktag: '音标', indexTitle, subs };
    });
    const questions = chooseElements(sounds);
    const choose = contents.add(questions, { title: name, ctitle: '音标辨析' })('ipa&choose');
    const indexTitle = `${questions.length}道题`;
    return {
      name: `Lesson ${practiceIdx + 1} ${name}`,
      practiceIdx,
      block: false,
      practice: [...study, { title: '音标辨析', tasktag: '音标', indexTitle, subs: choose }],
    };
  });
  phoneticsContents.push(...contents.made);
  return { tbuId, idx, title, wordCount: 0, introduce: '', lessons };
}

function run(content: string): Segment {
  return { type: 'text', content };
}

/** Two words of each sound, in an order that doesn't give the answers away. */
function chooseElements(sounds: SoundPair['sounds']): Element[] {
  const options = sounds.map(({ symbol }) => [run(`/${symbol}/`)]);
  // `right` picks the sound to take a word from and is also the index of the correct option, since
  // `options` has the order of `sounds`.
  const ask = (right: 0 | 1, at: number): Element => ({
    content: [run(sounds[right].words[at] ?? '')],
    choices: [{ answer: [right], options, explain: '', audio: [] }],
  });
  // The right answers run 0, 1, 1, 0, with words 0 and 1 of each sound.
  return [ask(0, 0), ask(1, 0), ask(1, 1), ask(0, 1)];
}
