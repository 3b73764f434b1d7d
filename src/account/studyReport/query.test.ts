import {
  buildShowDate,
  buildWeekOptions,
  capAtYesterday,
  latestRange,
  neighbour,
  type ReportQuery,
  rangeOf,
} from './query';

const on = (day: string) => jest.useFakeTimers().setSystemTime(new Date(`${day}T09:30`));
afterEach(() => jest.useRealTimers());

const whose = { acId: 1, stId: 2 };
const week = (fromDay: string, toDay: string): ReportQuery => ({ ...whose, type: '0', fromDay, toDay });
const dayOf = (day: string): ReportQuery => ({ ...whose, type: '1', fromDay: day, toDay: day });

/** What the page shows of a wish, and whether it leads on. */
function shown(wish: ReportQuery) {
  const { query, firstWeekDay } = capAtYesterday(wish);
  const range = `${query.fromDay} ${query.toDay}`;
  return { range, name: buildShowDate(query), hasNext: !!neighbour(query, 1), firstWeekDay };
}

const [wednesday, sunday, monday] = ['2024-03-13', '2024-03-17', '2024-03-18'];

it.each([
  { today: wednesday, range: '2024-03-10 2024-03-12', name: '本周 (3-10 至 3-12)', hasNext: false },
  { today: sunday, range: '2024-03-10 2024-03-16', name: '上周 (3-10 至 3-16)', hasNext: true },
  { today: monday, range: '2024-03-17 2024-03-17', name: '本周 (3-17 至 3-17)', hasNext: false },
])('opens the week that holds yesterday on $today', ({ today, ...expected }) => {
  on(today);
  expect(shown({ ...week('', ''), ...latestRange('0') })).toEqual({ ...expected, firstWeekDay: false });
});

it.each([
  { today: wednesday, wish: dayOf('2024-03-12'), name: '昨日', hasNext: true },
  { today: wednesday, wish: dayOf(wednesday), range: '2024-03-13 2024-03-12', name: '今日' },
  { today: sunday, wish: dayOf(sunday), name: '今日', firstWeekDay: true },
  { today: sunday, wish: dayOf('2024-03-09'), name: '2024年03月09日', hasNext: true },
  {
    today: sunday,
    wish: week(sunday, '2024-03-23'),
    range: '2024-03-17 2024-03-17',
    name: '本周 (暂无)',
    firstWeekDay: true,
  },
  { today: monday, wish: week('2024-02-25', '2024-03-02'), name: '2024-2-25 至 3-2', hasNext: true },
  { today: monday, wish: week('2023-12-31', '2024-01-06'), name: '2023-12-31 至 1-6', hasNext: true },
])('calls it $name on $today', ({ today, wish, ...expected }) => {
  on(today);
  const range = `${wish.fromDay} ${wish.toDay}`;
  expect(shown(wish)).toEqual({ range, hasNext: false, firstWeekDay: false, ...expected });
});

it('steps by days and weeks, and not before the first reports', () => {
  on(monday);
  expect(neighbour(dayOf('2024-03-01'), -1)).toEqual({ fromDay: '2024-02-29', toDay: '2024-02-29' });
  expect(neighbour(week('2024-03-03', '2024-03-09'), 1)).toEqual({
    fromDay: '2024-03-10',
    toDay: '2024-03-16',
  });
  expect(neighbour(dayOf('2023-10-25'), -1)?.fromDay).toBe('2023-10-24');
  expect(neighbour(dayOf('2023-10-24'), -1)).toBeUndefined();
  expect(neighbour(week('2023-10-29', '2023-11-04'), -1)?.fromDay).toBe('2023-10-22');
  expect(neighbour(week('2023-10-22', '2023-10-28'), -1)).toBeUndefined();
});

it('offers every week up to this one', () => {
  on(wednesday);
  const options = buildWeekOptions();
  expect(options).toHaveLength(21);
  expect([options[0], ...options.slice(-2)]).toEqual([
    { name: '2023-10-22 至 10-28', fromDay: '2023-10-22', toDay: '2023-10-28' },
    { name: '上周', fromDay: '2024-03-03', toDay: '2024-03-09' },
    { name: '本周', fromDay: '2024-03-10', toDay: wednesday },
  ]);
});

it('takes the newest report where a link names no day', () => {
  on(wednesday);
  const newest = { fromDay: '2024-03-10', toDay: '2024-03-12' };
  expect(rangeOf('0')).toEqual(newest);
  expect(rangeOf('0', 'today', '2024-02-30')).toEqual(newest);
  expect(rangeOf('0', '2024-03-03')).toEqual({ ...newest, fromDay: '2024-03-03' });
});
