import { afterEval, aiReadGrade, firstUndone, nextPlayableIdx, recordSeconds } from './leadReading';
import { scoredSegments, scoreReading, scoreWords, sentenceScore, wordTokens } from './score';

const heard = (Word: string, PronAccuracy: number, PronFluency = -1) => ({
  Word,
  PronAccuracy,
  PronFluency,
  ReferenceWord: Word,
  MatchTag: 0,
});

it.each([
  ["Don't, it's twenty-one o'clock.", ["Don't", "it's", 'twenty', 'one', "o'clock"]],
  ["rock'n'roll, students' U.S.A.", ["rock'n", 'roll', 'students', 'U', 'S', 'A']],
  ['a café — 好', ['a', 'caf']],
])('finds the words of %s', (text, words) => {
  expect(wordTokens(text).map(({ word }) => word)).toEqual(words);
});

it('gives each word its own score, in the order of speaking', () => {
  const scores = [heard('i', 90.4, 0.953), heard('think', -1), heard('i', 70), heard('other', 99)];
  expect(scoreWords('I think I can.', scores).words).toEqual([
    { word: 'I', PronAccuracy: 90, PronFluency: 95 },
    { word: 'think', PronAccuracy: 0, PronFluency: 0 },
    { word: 'I', PronAccuracy: 70, PronFluency: 0 },
    { word: 'can', PronAccuracy: 0, PronFluency: 0 },
  ]);
});

it.each([
  { printed: 'My T-shirt', words: ['my', 't-shirt'], scores: [80, 90, 90] },
  { printed: 'My T-shirt', words: ['my', 't', 'shirt'], scores: [80, 90, 70] },
  { printed: 'My T-shirt', words: ['my', 'tshirt'], scores: [80, 90, 90] },
  { printed: 'It’s its café.', words: ["it's", 'its', 'cafe'], scores: [80, 80, 90, 70] },
  {
    printed: 'The students’ ¥89 bag',
    words: ['the', "students'", 'eighty', 'nine', 'bag'],
    scores: [80, 90, 65, 50],
  },
])('finds the words of "$printed" in $words', ({ printed, words, scores }) => {
  const marks = [80, 90, 70, 60, 50];
  const { words: scored } = scoreWords(
    printed,
    words.map((word, i) => heard(word, marks[i] ?? 0)),
  );
  expect(scored.map(({ PronAccuracy }) => PronAccuracy)).toEqual(scores);
});

it('adds up what was heard of a sentence', () => {
  const Words = [heard('hello', 92.4, 0.87), heard('my', 65.5, 0.8)];
  expect(scoreReading('Hello, my friend.', { SuggestedScore: 60, Words })).toMatchObject({
    sentence: 'Hello, my friend.',
    PronAccuracy: 53,
    PronFluency: 56,
    PronCompletion: 67,
    MatchingDegree: 33,
  });
});

it('has no score when nothing was heard, and no totals without words', () => {
  const Words = [heard('hello', 90)];
  expect(scoreReading('Hello.', { SuggestedScore: 0, Words })).toBeUndefined();
  expect(scoreReading('Hello.', { SuggestedScore: 90, Words: [] })).toBeUndefined();
  expect(scoreReading('你好。', { SuggestedScore: 90, Words })).toEqual({ sentence: '你好。', words: [] });
  expect(sentenceScore({ sentence: '', words: [] })).toMatchObject({ PronAccuracy: 0, PronCompletion: 0 });
});

it('colours each word by its own score, also after a word of two parts', () => {
  const sentence = '"Twenty-one," Tom said - yes.';
  const scores = [heard('twenty', 80), heard('one', 79), heard('tom', 50), heard('said', 49)];
  const segments = scoredSegments(sentence, scoreWords(sentence, scores).words);
  expect(segments.map(({ text, level }) => text + (level && `:${level}`))).toEqual([
    '"',
    'Twenty:good',
    '-',
    'one:mid',
    '," ',
    'Tom:mid',
    ' ',
    'said:low',
    ' - ',
    'yes:low',
    '.',
  ]);
});

it('knows the whole word that a scored part belongs to', () => {
  const parts = scoredSegments("The café's rock'n'roll T-shirts", []).filter(({ level }) => level);
  expect(parts.map(({ text, word }) => `${text}:${word}`)).toEqual([
    'The:The',
    "café:café's",
    "s:café's",
    "rock'n:rock'n'roll",
    "roll:rock'n'roll",
    'T:T-shirts',
    'shirts:T-shirts',
  ]);
});

it.each([
  { score: 59, before: 0, after: { fails: 1, next: 'replay', showSkip: true } },
  { score: undefined, before: 1, after: { fails: 2, next: 'rerecord', showSkip: true } },
  { score: 40, before: 2, after: { fails: 3, next: 'stop', showSkip: true } },
  { score: 60, before: 2, after: { fails: 2, next: 'success', showSkip: true } },
  { score: 85, before: 0, after: { fails: 0, next: 'success', showSkip: false } },
])('after $before failures and a score of $score comes "$after.next"', ({ score, before, after }) => {
  expect(afterEval(score, before)).toEqual(after);
});

it('leads from one sentence with a model to the next', () => {
  const elements = [{}, { exampleAudio: 'a.mp3' }, { exampleAudio: '' }, { exampleAudio: 'b.mp3' }];
  expect(firstUndone([undefined, {}, undefined, undefined], elements)).toBe(3);
  expect(firstUndone([{}, undefined])).toBe(1);
  expect([-1, 2, 4].map((from) => nextPlayableIdx(elements, from))).toEqual([1, 3, -1]);
  expect([undefined, 1000, 4000].map(recordSeconds)).toEqual([5, 8, 15]);
  expect([59, 84, 85].map(aiReadGrade)).toEqual(['B', 'A', 'S']);
});
