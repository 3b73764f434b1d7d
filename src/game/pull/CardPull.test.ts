/*
 * Tries the rules of a draw on a real `CardPull` whose surroundings answer at once: nothing is
 * drawn before the price is known, nor while a slot is taken, and a draw that came to nothing
 * frees the slot.
 */
import type { DrawOutcome } from '../OwnCards';
import type { PetCardDefinition } from '../records';
import { CardPull, type PullParts } from './CardPull';

/**
 * As the only pet with a weight above 0 it is picked whatever the random number is.
 */
const fox = { card_id: 1, card_name: 'Fox', card_play: 1 } as PetCardDefinition;

function setUp(changes: Partial<PullParts> = {}) {
  const draw = jest.fn(async (): Promise<DrawOutcome> => 'drawn');
  const say = jest.fn();
  const pull = new CardPull({
    own: { read: async () => [], draw },
    counter: { show: async () => true },
    toast: { say },
    getDrawable: async () => [fox],
    // No cards are owned, and 0 lies in the range from 0 to 9, so a draw costs 10.
    getGameConfig: async () => ({ pull_cup: [{ int: 0, out: 9, cup: 10 }] }),
    ...changes,
  });
  return { pull, draw, say };
}

it('draws one card at a time, and the next after the pupil has seen it', async () => {
  const { pull, draw } = setUp();
  await pull.pullCard(1);
  expect(draw).not.toHaveBeenCalled();
  await pull.getPrice();
  // The first call takes the slot before it first waits, so the second finds it taken.
  await Promise.all([pull.pullCard(2), pull.pullCard(3)]);
  await pull.pullCard(4);
  pull.onLanded();
  await pull.pullCard(5);
  expect(draw.mock.calls).toEqual([[1, 10]]);
  expect(pull.current()).toEqual({ slot: 2, drawn: { pet: fox, phase: 'shown' } });
  pull.onPullNext();
  await pull.pullCard(6);
  expect(draw).toHaveBeenCalledTimes(2);
});

it('lets the pupil try again when a draw came to nothing, and pays for no card without a weight', async () => {
  const { pull, draw, say } = setUp();
  // Holds for one draw only; the next is "drawn" again.
  draw.mockResolvedValueOnce('unsure');
  await pull.getPrice();
  await pull.pullCard(0);
  expect(pull.current()).toEqual({});
  expect(say).toHaveBeenCalledWith('网络异常，不能确定有没有扣除奖杯，请稍后查看');
  await pull.pullCard(0);
  expect(pull.current().drawn?.pet).toBe(fox);
  const idle = setUp({ getDrawable: async () => [{ ...fox, card_play: 0 }] });
  await idle.pull.getPrice();
  await idle.pull.pullCard(0);
  expect([idle.draw.mock.calls, idle.pull.current()]).toEqual([[], {}]);
  const unknown = setUp({ counter: { show: async () => false } });
  expect(await unknown.pull.getPrice()).toBeNull();
});
