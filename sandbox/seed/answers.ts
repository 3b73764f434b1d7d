import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ActionName } from '../../src/practice/actions.ts';
import type {
  AnswerFeedback,
  AskResult,
  ChoiceAnswerResult,
  ClozeResult,
  CompleteResult,
  DictationResult,
  IpaChooseResult,
  IpaStudyResult,
  KidMatchResult,
  MakeResult,
  MapResult,
  MatchResult,
  ReadChooseResult,
  ReviewResult,
  SelectResult,
  SpellingResult,
  SpokenAnswerResult,
  TranslateEvaluation,
  WordStudyResult,
} from '../../src/practice/results.ts';
import { storyAbout } from '../ai/rilo.ts';
import { ratingOf } from '../ai/translate.ts';
import type { Element, TextbookContent, WordDefinition } from '../content/types.ts';
import { holdCall } from './calls.ts';
import { ownWords } from './ownWords.ts';
import { sentenceScore, wordScore } from './readings.ts';

/** An element of an exercise, as the pupil comes to it. */
interface Question {
  element: Element;
  /** Its place in the content. */
  elementIdx: number;
  /** Whether the exercise begins with it: words that the pupil knows already are left out. */
  isFirst: boolean;
  /** Whether the pupil does the exercise for the first time. */
  isNew: boolean;
  content?: TextbookContent;
  /** All words of the exercise; none in a text. */
  words: WordDefinition[];
  /** How well the pupil says things today, from 0 to 100. */
  skill: number;
  /** Whether the pupil chooses and spells right. */
  isRight: boolean;
  /** Records what the pupil says, and answers with the recording's path. */
  record(said: string): string;
}

/** What an exercise leaves behind. */
interface Answer {
  /** 0 to 100. */
  score: number;
  result?: object;
  /** Path of the recording. */
  audio?: string;
  /** The result as the wrong-question book has it. */
  mistake?: object;
  /** What is kept of a call beside its score. */
  call?: ReturnType<typeof holdCall>;
}

type Exercise = (question: Question) => Answer;

const plain = (text: string) => text.replace(/[\^*]/g, '');
const textOf = ({ content }: Element) =>
  plain(typeof content === 'string' ? content : (content[0]?.content ?? ''));
const wordOf = ({ words, elementIdx }: Question) => words[elementIdx] as WordDefinition;

// Words

const sayWord: Exercise = (question) => {
  const word = wordOf(question);
  const recognitionResult = wordScore(word, question.skill);
  const result: WordStudyResult = { recognitionResult };
  return { score: recognitionResult.SuggestedScore, result, audio: question.record(word.word) };
};

const readExample: Exercise = (question) => {
  const { picExample } = JSON.parse(wordOf(question).base.picExample) as { picExample: { en: string } };
  const score = question.skill;
  const result: ReviewResult = { recognitionResult: { SuggestedScore: score, Words: [] }, listenTime: 2.5 };
  return { score, result, audio: question.record(plain(picExample.en)) };
};

const recall: Exercise = (question) => ({
  score: question.skill,
  audio: question.record(wordOf(question).word),
});

/**
 * The words that the pupil still misspells, and keeps in the word book; `fresh` ones were right when they were new.
 * Everything else is spelled right.
 */
const hardWords: Record<string, 'fresh' | 'never'> = {
  umbrella: 'never',
  scarf: 'fresh',
  clock: 'fresh',
  window: 'never',
  truck: 'fresh',
  flower: 'never',
  cloud: 'fresh',
};

/** What was misspelt is right at the second try. */
const spell: Exercise = (question) => {
  const { word } = wordOf(question);
  const isRight = !hardWords[word] || (hardWords[word] === 'fresh' && question.isNew);
  const wrongTimes = isRight ? 0 : 1;
  const result: SpellingResult = {
    answer: [...word],
    correct: true,
    successTimes: 1,
    totalTimes: 1 + wrongTimes,
    wrongTimes,
    firstAttemptCorrect: isRight,
  };
  return { score: isRight ? 100 : 50, result };
};

/** The word with others of its list, and the one that the pupil takes for it. */
function optionsFor({ words, elementIdx, isRight }: Question) {
  const [right, ...others] = [...words.slice(elementIdx), ...words].slice(0, 4) as [
    WordDefinition,
    ...WordDefinition[],
  ];
  const chosen = isRight ? right : (others[0] ?? right);
  // Where the right one stands must not be told from its place.
  const options = [right, ...others].sort((a, b) => a.word.localeCompare(b.word));
  return { right, chosen, options, score: isRight ? 100 : 0 };
}

const meaningOf = ({ base }: WordDefinition) =>
  (JSON.parse(base.picExample) as { picDefinition: { pos: string; zh: string } }).picDefinition;

const match: Exercise = (question) => {
  const { chosen, options, score } = optionsFor(question);
  const issuesList = options.map((option) => {
    const { pos, zh } = meaningOf(option);
    return { unit: pos, meaning: zh, word: option.word };
  });
  const result: MatchResult = { issuesList, curSelection: chosen.word };
  return { score, result };
};

const kidMatch: Exercise = (question) => {
  const { right, chosen, options, score } = optionsFor(question);
  const optionList = options.map((option) => ({
    word: option.word,
    chinese: meaningOf(option).zh,
    selected: option === chosen,
    isCorrect: option === right,
  }));
  const result: KidMatchResult = { optionList };
  return { score, result };
};

const map: Exercise = (question) => {
  const { right, chosen, options, score } = optionsFor(question);
  const wrong = options.filter((option) => option !== right);
  const other = chosen === right ? wrong[question.elementIdx % wrong.length] : chosen;
  const shown = options.filter((option) => option === right || option === other);
  const imgList = shown.map((option) => ({
    src: option.base.pic.replace('.webp', '1.webp'),
    zh: meaningOf(option).zh,
    isErrImg: false,
  }));
  const result: MapResult = { answer: shown.indexOf(chosen), showTip: false, imgList };
  return { score, result };
};

// Phonemes

/** The sounds of the guide, by their symbols. */
const phonemes = new Map(
  (
    JSON.parse(readFileSync(join(import.meta.dirname, '../static/assets/ipa/config.json'), 'utf8')) as {
      name: string;
      frames: { audio?: string }[];
    }[]
  ).map(({ name, frames }) => [name, `assets/ipa/${frames.findLast(({ audio }) => audio)?.audio}`]),
);

/** The first word's result also has the phoneme by itself. */
const sayPhoneme: Exercise = (question) => {
  const word = wordOf(question);
  const { SuggestedScore, Words } = wordScore(word, question.skill);
  const symbol = question.content?.title.replaceAll('/', '') ?? '';
  const sound = Words.flatMap(({ PhoneInfos }) => PhoneInfos).find(({ Phone }) => Phone.endsWith(symbol));
  const score = sound?.PronAccuracy ?? SuggestedScore;
  const audio = question.record(word.word);
  const alone = { score: question.skill, audio: phonemes.get(symbol) ?? '' };
  const result: IpaStudyResult = {
    ...(question.isFirst && { ipaStudyResult: alone }),
    recognitionResult: {
      recordAudio: audio,
      phonePronAccuracy: score,
      wordPronAccuracy: SuggestedScore,
      wordPronFluency: Math.min(SuggestedScore + 4, 100),
      SuggestedScore,
    },
  };
  return { score, result, audio };
};

// Choices and what is written

function choose({ element, isRight }: Question) {
  const choice = element.choices?.[0] ?? { answer: [], options: [], explain: '', audio: [] };
  const right = Number(choice.answer[0]);
  const selected = isRight ? right : (right + 1) % choice.options.length;
  return { choice, right, selected, score: isRight ? 100 : 0 };
}

const choosePhoneme: Exercise = (question) => {
  const { choice, right, selected, score } = choose(question);
  const options = choice.options.map(([run]) => ({ content: run?.content ?? '' }));
  const result: IpaChooseResult = { select: selected, answer: right, options };
  return { score, result };
};

const chooseAnswer: Exercise = (question) => {
  const { choice, selected, score } = choose(question);
  const result: ChoiceAnswerResult = { ...choice, selected };
  return withMistake(score, result);
};

const readAndChoose: Exercise = (question) => {
  const { right, selected, score } = choose(question);
  const result: ReadChooseResult = { select: selected, answers: right };
  return withMistake(score, result);
};

/** After a wrong choice the question was asked once more, for half the score. */
const select: Exercise = (question) => {
  const { right, selected } = choose(question);
  const result: SelectResult = { curSelection: right };
  const mistake: SelectResult = { curSelection: selected };
  return question.isRight ? { score: 100, result } : { score: 50, result, mistake };
};

/** The same with blanks to fill: the last one was wrong at first. */
const complete: Exercise = ({ element, isRight }) => {
  const result: CompleteResult = (element.choices ?? []).map(({ answer }) => String(answer[0]));
  const mistake: CompleteResult = result.with(-1, misspelt(result.at(-1) ?? ''));
  return isRight ? { score: 100, result } : { score: 50, result, mistake };
};

const cloze: Exercise = ({ element, isRight }) => {
  const { answer = '' } = element.exercises?.[0] ?? {};
  const score = isRight ? 100 : 0;
  const result: ClozeResult = { answer: [...(isRight ? answer : misspelt(answer))], score };
  return withMistake(score, result);
};

const dictation: Exercise = ({ element, isRight }) => {
  const { uuid = 0 } = element;
  const answer = isRight ? textOf(element) : misspelt(textOf(element));
  const result: DictationResult = { uuid, answer, correct: isRight, attempts: 1, inputMode: 'keyboard' };
  return { score: isRight ? 100 : 0, result };
};

const withMistake = (score: number, result: object): Answer =>
  score < 60 ? { score, result, mistake: result } : { score, result };

/** Vowels that children take for each other. */
const VOWELS: Record<string, string> = { a: 'e', e: 'a', i: 'e', o: 'a', u: 'a', y: 'i' };

/** With a child's mistake in the longest word: one letter of two is missing, or a vowel sounds like another. */
function misspelt(text: string): string {
  const [longest = ''] = (text.match(/[a-z]+/gi) ?? []).sort((a, b) => b.length - a.length);
  const short = longest.replace(/ck|ea|([a-z])\1/, (two) =>
    two === 'ck' ? 'k' : two === 'ea' ? 'ee' : two.charAt(0),
  );
  const wrong = short === longest ? longest.replace(/[aeiou]|y$/, (vowel) => VOWELS[vowel] ?? '') : short;
  return text.replace(longest, wrong);
}

// Sentences that are read aloud

const readAloud: Exercise = ({ element, skill, record }) => {
  const result = sentenceScore(textOf(element), skill);
  return { score: result.PronAccuracy ?? 0, result, audio: record(result.sentence) };
};

/** Counts the words that were known by heart; those that weren't are missing in the recording. */
const recite: Exercise = ({ element, skill, record }) => {
  const result = sentenceScore(textOf(element), skill, true);
  const said = result.words.filter(({ PronAccuracy }) => PronAccuracy > 0).map(({ word }) => word);
  const isWhole = said.length === result.words.length;
  return {
    score: result.PronCompletion ?? 0,
    result,
    audio: record(isWhole ? result.sentence : said.join(' ')),
  };
};

// Answers in the pupil's own words

/** What is said in place of an expected sentence, or with a given word, and what the AI teacher says of it. */
function inOwnWords(expected: string, usual = expected) {
  const own = ownWords[expected] ?? { said: usual, score: 100, feedback: '回答完全正确，真棒！' };
  const { said, score, feedback, improved: improved_version = usual } = own;
  const grade: AnswerFeedback = { score, improved_version, feedback };
  return { said, score, feedback: grade };
}

const referenceOf = ({ choices }: Element) => plain(String(choices?.[0]?.answer[0] ?? ''));

const answer: Exercise = ({ element, record }) => {
  const { said, score, feedback } = inOwnWords(referenceOf(element));
  const result: SpokenAnswerResult = { recognitionResult: feedback, identificationResults: said };
  return { ...withMistake(score, result), audio: record(said) };
};

/** Of these answers there are neither recordings nor entries in the wrong-question book. */
const answerAfterListening: Exercise = (question) => {
  const { score, result } = answer(question);
  return { score, result };
};

const ask: Exercise = ({ element, record }) => {
  const { said, score, feedback } = inOwnWords(referenceOf(element));
  const result: AskResult = { recognitionResult: said, evaluationResults: feedback };
  return { ...withMistake(score, result), audio: record(said) };
};

const translate: Exercise = ({ element, record }) => {
  const expected = typeof element.content === 'string' ? plain(element.content) : referenceOf(element);
  const { said, score, feedback } = inOwnWords(expected);
  const result: TranslateEvaluation = {
    Score: score,
    Rating: ratingOf(score),
    Explanation: feedback.feedback,
    'Improved Version': feedback.improved_version,
    'User Response': said,
  };
  return { ...withMistake(score, result), audio: record(said) };
};

const make: Exercise = (question) => {
  const { word, base } = wordOf(question);
  const { picExample } = JSON.parse(base.picExample) as { picExample: { en: string } };
  const example = plain(picExample.en);
  const { said, score, feedback } = inOwnWords(word, example);
  const result: MakeResult = {
    recognitionResult: feedback,
    identificationResults: said,
    picExample: example,
  };
  return { score, result, audio: question.record(said) };
};

const call: Exercise = ({ element, record }) => {
  const story = storyAbout(textOf(element));
  if (!story) throw new Error(`No story "${textOf(element)}"`);
  const held = holdCall(story, record);
  return { score: held.roleplayTeacher.total_score.percentage_score, call: held };
};

/** What is only heard, read or watched. */
const done: Exercise = () => ({ score: 100 });

/** What the sample pupil has left behind in each kind of exercise. */
export const exercises: Record<ActionName, Exercise> = {
  study: sayWord,
  kidStudy: sayWord,
  review: readExample,
  kidReview: readExample,
  recall,
  kidRecall: recall,
  map,
  kidMap: map,
  match,
  kidMatch,
  spell,
  kidSpell: spell,
  ipa: sayPhoneme,
  ipaStudy: sayPhoneme,
  'ipa&choose': choosePhoneme,
  textDictation: dictation,
  kidTextDictation: dictation,
  translate,
  make,
  answer,
  kidAnswer: answer,
  'listen&answer': answerAfterListening,
  'read&answer': answer,
  ask,
  listen: readAloud,
  aiRead: readAloud,
  kidRead: readAloud,
  picRead: readAloud,
  recite,
  'listen&choose': chooseAnswer,
  'watch&choose': chooseAnswer,
  'read&choose': readAndChoose,
  select,
  complete,
  cloze,
  role: call,
  roleNew: call,
  read: done,
  newread: done,
  video: done,
};
