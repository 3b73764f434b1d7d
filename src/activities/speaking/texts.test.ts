import { dialogueOf, emptyTurn } from './dialogue';
import { hintOf } from './translation';

it.each([
  ['a sentence hides its marked words', false, 'I **like** apples.', 'I ____ apples.'],
  ['a sentence without marks is shown whole', false, 'I like apples.', 'I like apples.'],
  ['an answer shows only its marked words', true, 'I **like** apples.', '____ like ____.'],
  ['of a marked stretch only its ends stay', true, '**I like apples** a lot.', 'I ____ apples ____ ____.'],
  [
    'of an answer without marks one word is drawn',
    true,
    "I don't like it, I don't.",
    "____ don't ____ ____, ____ ____.",
  ],
  ['a word is whole, whatever its signs', true, 'Zoë’s T-shirt? A café!', 'Zoë’s ____? ____ ____!'],
])('gives a hint: %s', (_, isQuestion, reference, hint) => {
  expect(hintOf({ zh: '', reference, isQuestion }, () => 0.2)).toBe(hint);
});

it.each([
  { lines: ['_', 'It is red.'], turn: { isAsking: true, partner: 'It is red.' }, empty: { label: 'Ask' } },
  {
    lines: ['Is it red?', '_ ?'],
    turn: { isAsking: false, partner: 'Is it red?' },
    empty: { label: 'answer ?' },
  },
  { lines: ['Is it red?', 'No, _.'], turn: { isAsking: false }, empty: { label: 'answer', line: 'No, _.' } },
])('finds the pupil’s turn in $lines', ({ lines, turn, empty }) => {
  const dialogue = dialogueOf({ content: lines.map((content) => ({ type: 'text', content })) });
  expect(dialogue).toMatchObject(turn);
  expect(emptyTurn(dialogue)).toEqual(empty);
});
