import { footGoalText, isDailyGoalReached, normalizeGoal } from './dailyGoal';

it('takes only a positive number for a goal', () => {
  expect([45, 7.5, 0, -5, Number.NaN, '30', null, undefined].map(normalizeGoal)).toEqual([
    45, 7.5, 20, 20, 20, 20, 20, 20,
  ]);
});

it('counts the goal as reached from its last second on', () => {
  expect([1199, 1200].map((seconds) => footGoalText(20, isDailyGoalReached(seconds, 20)))).toEqual([
    '每天20分钟，日积月累，悄悄变强！',
    '太棒了！今日20分钟学习目标达成',
  ]);
});
