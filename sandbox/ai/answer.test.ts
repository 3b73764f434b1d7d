import * as content from '../content/index.ts';
import { gradeAnswer, gradeTurn } from './answer.ts';
import { evaluateTranslation } from './translate.ts';

it.each([
  {
    name: 'short forms and case are no mistakes',
    answer: "it's an APPLE",
    reference: 'It is an apple.',
    score: 100,
  },
  { name: 'a missing word costs a little', answer: 'It is apple', reference: 'It is an apple.', score: 86 },
  {
    name: 'words in another order count in part',
    answer: 'apple an is it',
    reference: 'It is an apple.',
    score: 25,
  },
  { name: 'without English there is no score', answer: '苹果', reference: 'It is an apple.', score: 'NA' },
  { name: 'a free sentence needs the given word', answer: 'I like my cat.', reference: '', score: 40 },
])('$name', ({ answer, reference, score }) => {
  const task = 'Make a sentence based on the given word dog';
  expect(gradeAnswer({ level: 'A1', ref_answer: reference, user_answer: answer, task }).score).toBe(score);
});

it('wants a question from a pupil who has to ask', () => {
  const turn = { ref_answer: 'null', task: 'Q:_ A:It is red.' };
  expect(gradeTurn(false, { ...turn, user_answer: 'It is very big' }).score).toBe(88);
  expect(gradeTurn(true, { ...turn, user_answer: 'It is very big' }).score).toBe(50);
  expect(gradeTurn(true, { ...turn, user_answer: 'What colour is it' }).score).toBe(88);
});

it('compares a translation with the sentence of the textbook', () => {
  expect(evaluateTranslation({ content }, '我喜欢苹果。', 'I like apple')).toMatchObject({
    Score: 67,
    Rating: 'C',
    'Improved Version': 'I like apples.',
  });
  expect(evaluateTranslation({ content }, '没有这句话。', 'i like tea')).toMatchObject({
    Rating: 'B',
    'Improved Version': 'I like tea.',
  });
});
