/** Minutes of study a day that a pupil can choose. */
export const GOAL_OPTIONS = [5, 10, 15, 20, 25, 30, 35, 40] as const;
export const DEFAULT_GOAL = 20;

export const normalizeGoal = (minutes: unknown): number =>
  typeof minutes === 'number' && minutes > 0 ? minutes : DEFAULT_GOAL;

export const isDailyGoalReached = (seconds: number, minutes: number): boolean => seconds / 60 >= minutes;

export const footGoalText = (minutes: number, reached: boolean): string =>
  reached ? `太棒了！今日${minutes}分钟学习目标达成` : `每天${minutes}分钟，日积月累，悄悄变强！`;
