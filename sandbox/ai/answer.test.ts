import { gradeAnswer } from './answer.ts';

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
