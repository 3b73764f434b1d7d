import { readSignIns } from './signIns';

const WEDNESDAY = '2024-03-13';

it.each([
  { name: 'today is not signed yet', signed: ['20240312', '20240311', '20240310'], streak: 3, count: 2 },
  { name: 'a day is missing in between', signed: ['20240313', '20240311'], streak: 1, count: 2 },
  { name: 'neither today nor yesterday', signed: ['20240311', '20240310'], streak: 0, count: 1 },
  { name: 'days in another form', signed: [20240313, '2024-03-13'], streak: 0, count: 0 },
  { name: 'a later day of the week', signed: ['20240313', '20240313', '20240316'], streak: 1, count: 2 },
])('counts days in a row and in the week: $name', ({ signed, streak, count }) => {
  expect(readSignIns(signed, WEDNESDAY)).toMatchObject({ streak, count });
});

it('shows the week from Monday on, and a row that goes back into the last one', () => {
  const sunday = readSignIns([], '2024-03-17').week;
  expect(sunday.map(({ label, date }) => `${label}${date}`).join(' ')).toBe(
    '一11 二12 三13 四14 五15 六16 日17',
  );
  expect(sunday.filter(({ isToday }) => isToday)).toEqual([sunday[6]]);
  expect(readSignIns(['20240317'], '2024-03-18')).toMatchObject({ streak: 1, count: 0 });
});
