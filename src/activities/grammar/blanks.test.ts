import { aroundGap, markLetters, nextBlank, spread, wordsOf } from './clozeRules';
import { changeAnswer, cutAtBlanks, scoreOf } from './completeRules';

describe('lines with blanks', () => {
  it('number their blanks from line to line, however close they stand', () => {
    expect(cutAtBlanks(['a__b', 'c _'])).toEqual([
      ['a', 0, '', 1, 'b'],
      ['c ', 2, ''],
    ]);
  });

  it.each([
    { answers: ['am', 'are'], expected: ['am', 'are'], score: 100 },
    { answers: ['am', null, 'is'], expected: ['am', 'are', 'is'], score: 66 },
    { answers: ['Apple'], expected: ['apple'], score: 0 },
    { answers: ['a pple.'], expected: ['apple'], score: 100 },
    { answers: ['am'], expected: ['am', 'a choice without a blank'], score: 50 },
    { answers: [], expected: [], score: 0 },
  ])('score $score for $answers', ({ answers, expected, score }) => {
    expect(scoreOf(answers, expected)).toBe(score);
  });

  it('keep a place for each blank that was passed over, and none where there was nothing to delete', () => {
    const skipped = changeAnswer(
      changeAnswer([], 0, () => 'is'),
      2,
      (answer) => `${answer}are`,
    );
    expect(JSON.stringify(skipped)).toBe('["is",null,"are"]');
    expect(changeAnswer([], 1, (answer) => answer.slice(0, -1))).toEqual([]);
  });
});

describe('a sentence with one gap', () => {
  it.each([
    { answer: 'look after', letters: '', blanks: ['', ''], next: 0 },
    { answer: 'look after', letters: 'look', blanks: ['look', ''], next: 1 },
    { answer: 'look after', letters: 'lookafterall', blanks: ['look', 'afterall'], next: 1 },
    { answer: "New Year's Eve", letters: 'newyearse', blanks: ['new', 'years', 'e'], next: 2 },
    { answer: "New Year's Eve", letters: "newyear's", blanks: ['new', "year's", ''], next: 2 },
    { answer: 'Mr. B & Co', letters: 'mr.bc', blanks: ['mr.', 'b', '', 'c'], next: 3 },
  ])('lets "$letters" fall into $blanks', ({ answer, letters, blanks, next }) => {
    const words = wordsOf(answer);
    expect(spread(letters, words)).toEqual(blanks);
    expect(nextBlank(blanks, words)).toBe(next);
  });

  it.each([
    { question: 'I like _.', parts: ['I like ', '.', ''] },
    { question: 'We _ him. _ lost', parts: ['We ', '', ' him. '] },
    { question: 'No gap', parts: ['No gap', '', ''] },
  ])('stands around it: $question', ({ question, parts }) => {
    expect(aroundGap(question)).toEqual(parts);
  });

  it('tells which letters are right where the whole is not', () => {
    expect([markLetters('lO', 'look'), markLetters('Look.', 'look'), markLetters('lik', 'look')]).toEqual([
      [true, true],
      [true, true, true, true, true],
      [true, false, false],
    ]);
  });
});
