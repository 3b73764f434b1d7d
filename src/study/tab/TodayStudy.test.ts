import type { StudentStudyStat } from '@/account/studyStat';
import { TodayStudy } from './TodayStudy';

it('looks twice at every visit, and keeps what it knows when an answer fails', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const answers: (StudentStudyStat | null | Error)[] = [
    { 日学习时长: 600, dailyGoalMinutes: 30 },
    { 日学习时长: 900 },
    new Error('offline'),
    null,
  ];
  const today = new TodayStudy(async () => {
    const answer = answers.shift() ?? null;
    if (answer instanceof Error) throw answer;
    return answer;
  });
  today.show();
  await jest.advanceTimersByTimeAsync(1999);
  expect(today.current()).toEqual({ studyTime: 600, dailyGoalMinutes: 30 });
  await jest.advanceTimersByTimeAsync(1);
  expect(today.current()).toEqual({ studyTime: 900, dailyGoalMinutes: 30 });
  today.show();
  await jest.advanceTimersByTimeAsync(0);
  expect(today.current()).toEqual({ studyTime: 900, dailyGoalMinutes: 30 });
  today.hide();
  await jest.advanceTimersByTimeAsync(5000);
  expect(answers).toHaveLength(1);
  today.show();
  await jest.advanceTimersByTimeAsync(0);
  expect(today.current().studyTime).toBe(900);
  jest.useRealTimers();
});
