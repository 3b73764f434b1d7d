import { addDays, dayText, readDay, weekOf } from './days';

it('goes on by calendar days, over the ends of months and years and a leap day', () => {
  expect(dayText(addDays(new Date(2025, 2, 1, 23, 59), -400))).toBe('20240126');
  expect(dayText(addDays(new Date(2024, 11, 31), 1), '-')).toBe('2025-01-01');
});

it.each([
  { name: 'Sunday', firstDay: 0, first: '2024-03-10', last: '2024-03-16' },
  { name: 'Monday', firstDay: 1, first: '2024-03-11', last: '2024-03-17' },
] as const)('knows the week from $name on', ({ firstDay, first, last }) => {
  const week = weekOf(new Date(2024, 2, 13, 12), firstDay).map((day) => dayText(day, '-'));
  expect([week.length, week[0], week[6]]).toEqual([7, first, last]);
});

it('reads only texts that name a day', () => {
  expect(readDay('2024-02-29')).toEqual(new Date(2024, 1, 29));
  expect(['2023-02-29', '2024-2-9', '', 20240229, null].map(readDay)).toEqual(Array(5).fill(undefined));
});
