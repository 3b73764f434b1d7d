import type { World } from '../world.ts';

interface Card {
  /** The pet's place in the catalogue, from 1. */
  id: number;
  lv: number;
  give?: 1;
}

/** Three equal foxes, which can be bred, and a pet of each age. */
const sampleCards: Card[] = [
  { id: 1, lv: 1 },
  { id: 2, lv: 2 },
  { id: 1, lv: 1 },
  { id: 14, lv: 3 },
  { id: 5, lv: 1 },
  { id: 1, lv: 1 },
];
/** The friend offers a panda: "/game?giveId=3&giveLv=1&usId=2003" receives it. */
const friendsCards: Card[] = [
  { id: 3, lv: 1, give: 1 },
  { id: 8, lv: 2 },
];

/** The pet cards of the sample pupil and of a friend. */
export function seedCards({ store, now }: World, pupil: number, friend: number): void {
  for (const [usId, cards] of [
    [pupil, sampleCards],
    [friend, friendsCards],
  ] as const) {
    store.sql.run`
      insert into gameContent values (${usId}, 'GAME_CARD', '抽取卡片', ${JSON.stringify(cards)}, ${now()})`;
  }
}
