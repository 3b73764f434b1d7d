import { wordPicture } from './definition.ts';
import { LINE_PAUSE, type Line, type Recording, type Speaker, speech, wholeSpeech } from './spoken.ts';
import type { PictureBook } from './texts/books.ts';
import type { TestText, travelTalk } from './texts/extra.ts';
import { FILM_PAUSE, type picnic } from './texts/film.ts';
import type { Grammar } from './texts/grammar.ts';
import type { OptionQuestion, Sentence, TextPart, UnitText } from './texts/unit.ts';
import type { Action, Element, Film, Segment, TextbookContent } from './types.ts';
import type { WordEntry } from './words/entry.ts';

interface Heading {
  title: string;
  ctitle: string;
  tips?: unknown;
  /** How the app lays the text out, when not sentence after sentence. */
  template?: object[];
  whole?: Recording;
  parts?: TextPart[];
}

/** Collects the contents of one unit and numbers them: the id of a content is the unit's × 100 + 1, 2, 3 … */
export class UnitContents {
  readonly made: TextbookContent[] = [];
  private readonly tbuId: number;
  private readonly level: string;

  constructor(tbuId: number, level: string) {
    this.tbuId = tbuId;
    this.level = level;
  }

  /** Answers what lists the content's actions in a task. */
  add(
    elements: object[],
    { title, ctitle, tips, template, whole, parts }: Heading,
  ): (...actions: Action['action'][]) => Action[] {
    const tbcId = this.tbuId * 100 + this.made.length + 1;
    this.made.push({
      tbuId: this.tbuId,
      tbcId,
      title,
      ctitle,
      level: this.level,
      tips: tips ? JSON.stringify(tips) : '',
      template: template ? JSON.stringify(template) : '',
      passageMap: parts ? passageMap(parts) : '',
      wholeAudio: whole?.audio ?? '',
      wholeDuration: whole ? [whole.ms] : [],
      contentSize: elements.length,
      content: JSON.stringify(elements.map((element, at) => ({ uuid: tbcId * 100 + at + 1, ...element }))),
    });
    return (...actions) =>
      actions.map((action) => ({ contentid: tbcId, action, contentSize: elements.length }));
  }
}

/** The parts of a text, each beginning where the one before it ends. */
export function passageMap(parts: TextPart[]): string {
  let from = 0;
  const nodes = parts.map(([title, sentences]) => {
    const node = { title, from, to: from + sentences - 1 };
    from += sentences;
    return node;
  });
  return JSON.stringify({ version: 1, layout: 'list', nodes });
}

function paragraph(content: string): Segment {
  return { type: 'text', content, style: ['h0'] };
}

export function wordElements(words: WordEntry[]): Element[] {
  return words.map(({ word }) => ({ content: word }));
}

/** Finds the first of the words, and with it the "s" of its plural. */
const anyOf = (words: WordEntry[], flags = '') =>
  new RegExp(`(?<!\\w)(${words.map(({ word }) => word.replaceAll('.', '\\.')).join('|')})s?(?!\\w)`, flags);

/** Sentences with the meaning of the first of the unit's words that they hold. */
export function sentenceElements(sentences: Sentence[], words: WordEntry[]): Element[] {
  return sentences.map(([en, zh, grammar]) => {
    const [, first] = anyOf(words).exec(en) ?? [];
    const keyword = words.find(({ word }) => word === first);
    if (!keyword) throw new Error(`No word of the unit in: ${en}`);
    const { audio, ms } = speech(en);
    return {
      content: en,
      zh,
      exampleAudio: audio,
      durations: [ms],
      hb_grammar: grammar ?? '',
      hb_keyword: [{ phrase: keyword.word, explanation: keyword.meaning }],
    };
  });
}

/** Sentences to translate, with the unit's word marked: what a hint shows or hides. */
export function translationElements(
  sentences: Sentence[],
  words: WordEntry[],
  form: 'sentences' | 'questions',
): Element[] {
  return sentences.map(([en, zh]) => {
    const marked = en.replace(anyOf(words), '**$&**');
    if (form === 'sentences') return { content: marked, zh };
    return {
      content: [paragraph(zh)],
      choices: [{ answer: [marked], options: [], explain: '', audio: [speech(en).audio] }],
    };
  });
}

/** A book to read aloud, with its pictures between the sentences. */
export function pictureBook(book: PictureBook): [Element[], Heading] {
  const { title, ctitle, lines } = book;
  const template = lines.flatMap(({ pic }, at) => [
    ...(pic ? [{ type: 'pic', content: `assets/sample/${pic}` }] : []),
    { type: 'sentence', content: at },
  ]);
  return [bookElements(book), { title, ctitle, template }];
}

/** A story each of whose sentences has a picture of its own. */
export const storyElements = ({ name, ...story }: PictureBook & { name: string }): Element[] =>
  bookElements(story).map((element, at) => ({
    ...element,
    hb_pic: `assets/sample/stories/${name}-${at + 1}.webp`,
  }));

export const bookElements = ({ lines }: PictureBook): Element[] =>
  lines.map(({ en, zh, phrases, grammar = '' }) => ({
    content: en,
    zh,
    exampleAudio: speech(en).audio,
    durations: [speech(en).ms],
    hb_grammar: grammar,
    hb_keyword: phrases.map(([phrase, explanation]) => ({ phrase, explanation })),
  }));

interface SpokenText {
  elements: Element[];
  whole: Recording;
}

export function dialogueText(dialogue: UnitText['dialogue']): SpokenText {
  return spokenText(
    dialogue.title,
    dialogue.lines.map(([speaker, en, zh]) => ({ speaker, en, zh })),
  );
}

/** With the meanings of those words that it holds. */
export function passageText(name: string, lines: Sentence[], words: WordEntry[] = []): SpokenText {
  const { elements, whole } = spokenText(
    name,
    lines.map(([en, zh]) => ({ speaker: 'narrator', en, zh })),
  );
  const explained = lines.map(([en, , hb_grammar = '']) => ({
    hb_grammar,
    hb_keyword: words
      .filter((entry) => anyOf([entry], 'i').test(en))
      .map(({ word, meaning }) => ({ phrase: word, explanation: meaning })),
  }));
  return { elements: elements.map((element, at) => ({ ...element, ...explained[at] })), whole };
}

/** The lengths of the lines add up to that of the whole recording, pauses included: players find the line by it. */
function spokenText(name: string, lines: { speaker: Speaker; en: string; zh: string }[]): SpokenText {
  return {
    elements: lines.map(({ speaker, en, zh }) => {
      const { audio, ms } = speech(en, speaker);
      const element: Element = { content: en, zh, exampleAudio: audio, durations: [ms && ms + LINE_PAUSE] };
      return speaker === 'narrator' ? element : { ...element, role: speaker, speaker };
    }),
    whole: wholeSpeech(
      name,
      lines.map(({ en, speaker }): Line => ({ text: en, speaker })),
    ),
  };
}

/** The text that goes with questions which the pupil answers after hearing it. */
export function heardTips({ elements, whole }: SpokenText) {
  return {
    wholeAudio: whole.audio,
    wholeDuration: [whole.ms],
    content: elements.map(({ content, role }) => ({ content, role })),
  };
}

/** The text that goes with questions which the pupil answers after reading it. */
export function readTips(title: string, { elements }: SpokenText) {
  return { title, content: elements.map(({ content, exampleAudio }) => ({ content, exampleAudio })) };
}

/** A question about a picture, and how such a question is answered. */
export const pictureQuestion = (ask: string, pic: string, example: string): Segment[] => [
  paragraph(ask),
  { type: 'pic', content: pic },
  { type: 'text', content: 'Example', style: ['tag'] },
  { type: 'text', content: example, style: ['h1'] },
];

export function openElements(questions: UnitText['open']): Element[] {
  return questions.map(({ ask, zh, answer, explain, about }) => ({
    content: about
      ? pictureQuestion(ask, wordPicture(about.word).replace('.webp', '2.webp'), about.example)
      : ask,
    zh,
    exampleAudio: speech(ask).audio,
    durations: [speech(ask).ms],
    choices: [{ answer: [answer], options: [], explain, audio: [speech(answer).audio] }],
  }));
}

/** Asks the same without options: the right one, or its sentence, is the reference answer. */
export function withoutOptions(questions: OptionQuestion[]): UnitText['open'] {
  return questions.map(({ ask, zh, options, right, explain, answer = options[right] ?? '' }) => ({
    ask,
    zh,
    answer,
    explain,
  }));
}

export function optionElements(questions: OptionQuestion[]): Element[] {
  return questions.map(({ ask, zh, options, right, explain }) => ({
    content: ask,
    zh,
    choices: [{ answer: [right], options: options.map((option) => [paragraph(option)]), explain, audio: [] }],
  }));
}

/** Pages of explanation, each with its sentences read aloud. */
export const pagedTips = ({ title, pages }: Grammar) => ({
  title,
  content: pages.map(({ runs, say }) => ({ content: runs, tts: speech(say).audio })),
});

/** A few lines that help with the questions, or the number of the film that they are about. */
export const shortTips = (...lines: string[]) => [{ content: lines.map(paragraph) }];

/** What the app asks of a film before it shows it. */
export function filmFacts({ id, title, lines }: typeof picnic): Film {
  const pause = FILM_PAUSE.before + FILM_PAUSE.after;
  const duration = lines.reduce((sum, line) => sum + speech(line).ms + pause, 0);
  const file = `assets/sample/films/${id}`;
  return { file: `${file}.mp4`, pic: `${file}.jpg`, title, duration, tag: ['A1'] };
}

export function gapElements(gaps: UnitText['gaps']): Element[] {
  return gaps.map(([question, answer, explanation]) => ({
    content: question.replace('_', answer),
    exercises: [{ question, answer, explanation }],
  }));
}

export function fillElements(questions: TestText['fill']): Element[] {
  return questions.map(({ lines, zh, answers, explain }) => ({
    content: lines.map(paragraph),
    zh,
    choices: answers.map((answer, at) => ({
      answer: [answer],
      options: [],
      explain: at ? '' : explain,
      audio: [],
    })),
  }));
}

export function askElements(talk: typeof travelTalk): Element[] {
  return talk.map(({ lines, zh, answer }) => {
    const partner = speech(lines.find((line) => !line.includes('_')) ?? '');
    return {
      content: lines.map(paragraph),
      zh,
      exampleAudio: partner.audio,
      durations: [partner.ms],
      choices: [{ answer: [answer], options: [], explain: '', audio: [speech(answer).audio] }],
    };
  });
}
