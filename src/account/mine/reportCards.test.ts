import { buildReportCards } from './reportCards';

const MARCH_5 = new Date(2027, 2, 5, 9);

it('draws nothing before the first figures, and a card for each period that has some', () => {
  expect(buildReportCards({ signDays: 3 }, {}, {}, MARCH_5)).toEqual([]);
  const cards = buildReportCards({ 日学习时长: 0 }, undefined, {}, MARCH_5);
  expect(cards.map(({ title, extra = '', link }) => title + extra + (link?.type ?? ''))).toEqual([
    '今日学习(3.5)1',
    '本周概览0',
    '今年概览2027',
    '累计学习',
  ]);
  const month = buildReportCards({ 日学习时长: 0 }, {}, undefined, MARCH_5)[2];
  expect(month).toMatchObject({ title: '本月概览', extra: '3 月' });
});

it('rounds the sum of two times, not each of them', () => {
  const [today, week] = buildReportCards({ 日学习时长: 119, 周听力时长: 50, 周口语时长: 70 });
  const figureOf = (title: string) =>
    [today, week].flatMap((card) => card?.items ?? []).find((item) => item.title === title)?.value;
  expect(['今日学习时长', '今日词汇学习', '听力口语时长', '阅读写作时长'].map(figureOf)).toEqual([
    1, 0, 2, 0,
  ]);
});
