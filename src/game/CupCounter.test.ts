import { CupCounter, type CupPage } from './CupCounter';

function setUp(page: CupPage = 'study') {
  const cups = { balance: 0 as number | null, kept: 0 as number | undefined };
  const counter = new CupCounter(
    {
      balance: async () => cups.balance,
      shown: async () => cups.kept,
      keepShown: async (number) => {
        cups.kept = number;
      },
    },
    page,
  );
  const visit = async (balance: number | null) => {
    cups.balance = balance;
    await counter.show();
    return counter.current();
  };
  return { cups, counter, visit };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('counts earned cups half a second later, and lost ones at once', async () => {
  const { cups, counter, visit } = setUp();
  cups.kept = 10;
  expect(await visit(14)).toEqual({ cupMove: 4, cupNumber: 10 });
  jest.advanceTimersByTime(500);
  expect([counter.current().cupNumber, cups.kept]).toEqual([14, 14]);
  expect(await visit(3)).toEqual({ cupMove: -11, cupNumber: 3 });
  expect(await visit(null)).toEqual({ cupMove: -11, cupNumber: 3 });
});

it('shows the last known balance until the back end has answered, or when it does not', async () => {
  const { cups, visit } = setUp();
  cups.kept = 36;
  expect(await visit(null)).toEqual({ cupMove: 0, cupNumber: 36 });
});

it('shows no gain to a pupil whose last balance the phone does not know', async () => {
  const { cups, visit } = setUp();
  cups.kept = undefined;
  expect(await visit(14)).toEqual({ cupMove: 0, cupNumber: 14 });
  expect(cups.kept).toBe(14);
});

it('keeps cups for the next visit when the pupil leaves before they are counted', async () => {
  const { cups, counter, visit } = setUp();
  await visit(4);
  counter.hide();
  jest.runAllTimers();
  expect([counter.current().cupNumber, cups.kept]).toEqual([0, 0]);
  expect((await visit(4)).cupMove).toBe(4);
  const late = counter.show();
  counter.hide();
  cups.balance = 9;
  await late;
  expect(counter.current().cupMove).toBe(4);
});

it.each<{ page: CupPage; at: [number, number][] }>([
  {
    page: 'cards',
    at: [
      [0, 6],
      [0, 6],
      [0, 6],
    ],
  },
  {
    page: 'draw',
    at: [
      [-4, 6],
      [-4, 6],
      [-4, 6],
    ],
  },
  {
    page: 'chat',
    at: [
      [-4, 10],
      [-4, 6],
      [0, 6],
    ],
  },
])('shows spent cups on the $page page: at once, after 500 ms, after 2 s', async ({ page, at }) => {
  const { cups, counter, visit } = setUp(page);
  cups.kept = 10;
  const seen = [await visit(6)];
  for (const wait of [500, 1500]) {
    jest.advanceTimersByTime(wait);
    seen.push(counter.current());
  }
  expect(seen.map(({ cupMove, cupNumber }) => [cupMove, cupNumber])).toEqual(at);
  expect(cups.kept).toBe(6);
});

it('returns to no gain where the same gain shall count again', async () => {
  const { counter, visit } = setUp('word');
  await visit(4);
  jest.advanceTimersByTime(1999);
  expect(counter.current()).toEqual({ cupMove: 4, cupNumber: 4 });
  jest.advanceTimersByTime(1);
  expect(counter.current()).toEqual({ cupMove: 0, cupNumber: 4 });
});
