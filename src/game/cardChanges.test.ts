import { breedCards, cancelGift, giveCard, handOverCard, receiveCard } from './cardChanges';
import { bredLevel, drawPrice, pickByWeight } from './odds';
import type { PetCard } from './records';

const fox: PetCard = { id: 1, lv: 1 };
const given: PetCard = { ...fox, give: 1 };
const owl: PetCard = { id: 4, lv: 2 };

it.each([
  {
    name: 'one card of a group is given',
    change: giveCard(fox),
    from: [owl, given, fox, fox],
    to: [owl, given, given, fox],
  },
  { name: 'a given card is not given again', change: giveCard(fox), from: [given], to: undefined },
  { name: 'a gift is cancelled', change: cancelGift(fox), from: [fox, given], to: [fox, fox] },
  { name: 'a gift that is gone is not cancelled', change: cancelGift(fox), from: [fox], to: undefined },
  { name: 'a received card comes first, and free', change: receiveCard(given), from: [owl], to: [fox, owl] },
  {
    name: 'the given card leaves its giver',
    change: handOverCard(fox),
    from: [fox, given, owl],
    to: [fox, owl],
  },
  {
    name: 'breeding takes three free cards, and the rest of their group moves up',
    change: breedCards(fox, 2),
    from: [owl, fox, given, fox, fox, fox, fox],
    to: [{ id: 1, lv: 2 }, fox, fox, owl, given],
  },
  {
    name: 'fewer cards than the pupil was shown breed nothing',
    change: breedCards(fox, 2, 6),
    from: [fox, fox, fox],
    to: undefined,
  },
  {
    name: 'two free cards breed nothing',
    change: breedCards(fox, 2),
    from: [fox, given, fox],
    to: undefined,
  },
])('$name', ({ change, from, to }) => {
  expect(change.apply(from)).toEqual(to);
});

it('draws and breeds by weight', () => {
  const weights = { common: 3, missing: Number.NaN, rare: 1 };
  const names = Object.keys(weights) as (keyof typeof weights)[];
  const pick = (at: number) => pickByWeight(names, (name) => weights[name], at);
  expect([0, 0.74, 0.75, 0.999].map(pick)).toEqual(['common', 'common', 'rare', 'rare']);
  expect(pickByWeight(names, () => 0)).toBeUndefined();
  expect([0, 0.19, 0.2, 0.99].map((at) => bredLevel(1, '1/4', at))).toEqual([3, 3, 2, 2]);
  expect([bredLevel(2, '1/4'), bredLevel(1, '0/0'), bredLevel(2, undefined)]).toEqual([
    3,
    undefined,
    undefined,
  ]);
});

it('prices a draw by the first range that holds the number of cards', () => {
  const ranges = [
    { int: 0, out: 2, cup: 10 },
    { int: 2, out: 5, cup: 20 },
  ];
  expect([0, 2, 3, 5, 6].map((count) => drawPrice(count, ranges))).toEqual([10, 10, 20, 20, 0]);
  expect(drawPrice(6, ranges, 20)).toBe(20);
});
