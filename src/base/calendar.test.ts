import { addDays, isDay, weekStart } from './calendar';

it.each([
  { from: '2024-02-28', days: 2, to: '2024-03-01' },
  { from: '2026-12-31', days: 1, to: '2027-01-01' },
  { from: '2025-03-01', days: -400, to: '2024-01-26' },
])('counts $days days from $from by the calendar', ({ from, days, to }) => {
  expect(addDays(from, days)).toBe(to);
});

it('begins a week on the wanted weekday', () => {
  const sunday = '2024-03-17';
  expect([weekStart(sunday), weekStart('2024-03-16')]).toEqual([sunday, '2024-03-10']);
  expect([weekStart(sunday, 1), weekStart('2024-03-18', 1)]).toEqual(['2024-03-11', '2024-03-18']);
});

it('knows a day from other texts', () => {
  const given = ['2024-02-29', '2023-02-29', '2024-3-9', '今天', '', 20240309, undefined];
  expect(given.filter(isDay)).toEqual(['2024-02-29']);
});
