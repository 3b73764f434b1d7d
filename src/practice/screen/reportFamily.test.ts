import { reportFamily } from './reportFamily';

it.each([
  ['study', 'word'],
  ['Study', 'word'],
  ['ipaStudy', 'word'],
  ['kidTextDictation', 'topic'],
  ['roleNew', 'free'],
  ['video', 'other'],
  [undefined, 'other'],
])('a lesson that ends in "%s" has the report of the %s family', (action, family) => {
  expect(reportFamily(action)).toBe(family);
});
