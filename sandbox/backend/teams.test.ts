import { Store } from '../store.ts';
import type { World } from '../world.ts';
import { rewardTeams } from './teams.ts';

it('rewards each day on which both have earned cups, once and on the day after', () => {
  const store = new Store(':memory:');
  const { sql } = store;
  const day = (date: number, hour = 12) => new Date(2027, 2, date, hour).getTime();
  let now = day(1);
  const world = { store, now: () => now } as World;
  sql.run`insert into account (accId, identity, unionId, appleId, nick, avatar) values (1, 'a', '', '', '', '')`;
  sql.run`insert into student (usId, accId, name) values (1, 1, 'Amy'), (2, 1, 'Tom')`;
  sql.run`insert into team (usId, relationUsid, at) values (1, 2, ${now})`;
  const earn = (usId: number, amount: number, at: number) =>
    sql.run`insert into point values (${usId}, 'card', ${amount}, 'study', '', ${at})`;
  const cups = () =>
    [1, 2].map((usId) => {
      rewardTeams(world, usId);
      return sql.get`select sum(amount) as cups from point where usId = ${usId}`?.cups;
    });
  earn(1, 3, day(1, 13));
  earn(1, 2, day(1, 14));
  earn(2, 4, day(1, 15));
  earn(1, 8, day(2, 9));
  now = day(1, 20);
  expect(cups()).toEqual([13, 4]);
  now = day(3);
  expect(cups()).toEqual([17, 9]);
  expect(cups()).toEqual([17, 9]);
  store.close();
});
