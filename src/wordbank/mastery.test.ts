import { isCustomBook, masteryPercent, masteryRemainDays } from './mastery';

it('prefers the checked figures, also when they are 0', () => {
  expect(masteryPercent({ checkedProgress: 0, progress: 50 })).toBe(0);
  expect(masteryPercent({ progress: 50 })).toBe(50);
  expect(masteryRemainDays({ checkedRemainingDays: 0, remainingDays: 9 })).toBe(0);
  expect(masteryRemainDays({})).toBeUndefined();
});

it('knows the word books that the pupil made, with and without a strategy in front', () => {
  expect([950000, 11959999, 960000, 690012, undefined].map((tbId) => isCustomBook({ tbId }))).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});
