import { recallExampleGroups, recallExampleTokens } from './exampleTokens';

/** Gaps in brackets with their hint, groups apart by "|". */
const written = (text: string) =>
  recallExampleGroups(recallExampleTokens(text))
    .map((group) => group.map(({ text, target, hint }) => (target ? `[${hint}:${text}]` : text)).join(''))
    .join('|');

it.each([
  ['I like **apples**.', 'I| |like| |[a:apples].'],
  ['She **gets up** early.', 'She| |[g:gets]| |[:up]| |early.'],
  ['**a** and ** apple**', '[:a]| |and| | |[:apple]'],
  ['un**happy**', 'un|[h:happy]'],
  ['**cat**, **dog**! **cat** . **cat**—so', '[c:cat],| |[d:dog]!| |[c:cat]| |.| |[c:cat]|—so'],
  ['a ** b', 'a| |**| |b'],
  ['**don’t** the **3rd**', '[d:don’t]| |the| |[3:3rd]'],
  ['', ''],
])('cuts "%s" into %s', (text, pieces) => {
  expect(written(text)).toBe(pieces);
});
