import type { DayReportRecord } from './dayRecord';
import { dayReport } from './dayReport';
import type { SkillDetail, WordDetail } from './details';
import { weekReport } from './weekReport';

// A Wednesday. Weeks begin on Sunday, the 10th.
const TODAY = '2024-03-13';
beforeAll(() => jest.useFakeTimers().setSystemTime(new Date(`${TODAY}T20:00`)));
afterAll(() => jest.useRealTimers());

const studied = (time: number, more: DayReportRecord = {}): DayReportRecord => ({
  学习时间统计: { 总时长: time },
  ...more,
});
const words = (词汇数量: number, 学习时长 = 60): DayReportRecord => ({
  单词之和统计: { 综合: { 词汇数量, 学习时长 } },
});
const exercises = (学习时长: number, 习题数量: number): DayReportRecord => ({
  英语素养评估: { 综合: { 学习时长, 习题数量 } },
});

describe('the report of a day', () => {
  const day = '2024-03-12';

  it('shares the time out, and sets the day against its week', () => {
    const record: DayReportRecord = {
      学习时间统计: { 总时长: 400, 自由学习时长: 30 },
      单词之和统计: { 综合: { 学习时长: 300, 词汇数量: 12, 跳过熟词: 3, 平均分: 82.5 } },
      英语素养评估: { 综合: { 学习时长: 59 }, 听力: { 学习时长: 50 } },
    };
    const report = dayReport(day, { [day]: record }, { '2024-03-10': studied(200), [day]: record });
    expect(report.time).toMatchObject({ title: '昨日学习时长', time: 400, chart: { average: 75 } });
    expect(report.time.chart.bars.map(({ height, isDay }) => [height, isDay])).toEqual([
      [50, false],
      [0, false],
      [100, true],
      ...Array(4).fill([0, false]),
    ]);
    expect(report.time.shares?.map(({ title, share }) => `${title} ${share}`)).toEqual([
      '词汇训练 75',
      '听力训练 12.5',
      '口语训练 0',
      '阅读训练 0',
      '语法训练 0',
      '写作训练 0',
      '自由练习（磨耳朵） 7.5',
    ]);
    expect(report.words).toMatchObject({
      total: 12,
      skipped: 3,
      sections: [{ count: 12, score: 82.5 }, {}, {}, {}, {}],
    });
    expect(report.exercises).toMatchObject({ total: 0 });
  });

  it('has neither shares nor cards before the day is over, and zeros without study', () => {
    const today = dayReport(TODAY, { [TODAY]: words(5) }, {});
    expect([today.time.title, today.time.shares, today.words]).toEqual([
      '今日学习时长',
      undefined,
      undefined,
    ]);
    const idle = dayReport('2024-03-09', {}, { '2024-03-08': studied(60) });
    expect(idle).toMatchObject({
      time: { title: '03月09日学习时长', time: 0 },
      words: false,
      exercises: false,
    });
    expect(idle.time.shares).toHaveLength(6);
  });

  it('shares the average of the exercises among the days that had any', () => {
    const week = { '2024-03-10': exercises(600, 4), [day]: exercises(300, 0) };
    expect(dayReport(day, week, week).exercises).toMatchObject({ chart: { average: 150 } });
  });

  it('lists the weakest words first, and tells skipped ones from those without a score', () => {
    const 子维度 = [
      { content: 'pear', 发音: 85.6, 听力: 70, 回忆: 69.99 },
      { content: 'fig', 发音: -1, 听力: -2 },
      { content: 'plum', 发音: 0, 听力: 80 },
    ];
    const { 综合 } = words(3).单词之和统计 ?? {};
    const record = { 单词之和统计: { 综合, 词汇听说: { 子维度 } } };
    const { words: card } = dayReport(day, { [day]: record }, {});
    const detail = (card || undefined)?.sections[1]?.detail as WordDetail;
    expect(detail.rows.map(({ content, cells }) => [content, ...cells.map(({ text }) => text)])).toEqual([
      ['fig', '跳过', '--', '跳过'],
      ['plum', '0', '80', '跳过'],
      ['pear', '85', '70', '69'],
    ]);
    expect(detail.rows[2]?.cells.map(({ tone }) => tone)).toEqual(['good', 'good', 'weak']);
  });

  it('puts the practised words under their sound, whatever form they come in', () => {
    const practice = (action: string, content: string, score: number) => ({
      tbcid: 1,
      action,
      content,
      score,
    });
    const 音标发音 = {
      子维度: [
        { title: '/æ/', tbcid: 1, 音标: { 得分: 75.5 } },
        { title: '听辨', tbcid: 2 },
      ],
      记录: [
        practice('ipa', 'æ^', 75),
        practice('study', '[{"content":"ap^ple"}]', 1),
        practice('study', '{"content":"cat"}', 0),
        practice('study', 'h^at', 100),
        { ...practice('ipa', 'e', 1), tbcid: 3 },
      ],
    };
    const { 综合 } = words(1).单词之和统计 ?? {};
    const { words: card } = dayReport(day, { [day]: { 单词之和统计: { 综合, 音标发音 } } }, {});
    const detail = (card || undefined)?.sections[4]?.detail as WordDetail;
    expect(detail.rows.map(({ content, cells }) => `${content} ${cells[0]?.text}`)).toEqual([
      '/æ/ 75',
      'æ 75',
      'apple ✓',
      '{"content":"cat"} ✕',
      'hat ✓',
    ]);
  });

  it('makes a card of each kind of exercise that has a score', () => {
    const figures = (得分: number) => ({ 得分, 学习时长: 65, 词汇数: 40, 习题数量: 2 });
    const 子维度 = [
      { position: 'Unit 1', ctitle: '短文', 习题: figures(59.5), 精听: figures(79.2), 泛听: figures(-1) },
    ];
    const record = { 英语素养评估: { 综合: { 学习时长: 65 }, 听力: { 子维度 } } };
    const { exercises: card } = dayReport(day, { [day]: record }, {});
    const detail = (card || undefined)?.sections[1]?.detail as SkillDetail;
    expect(detail.cards).toMatchObject([
      { tag: '精听', score: 80, tone: 'fair', count: 40, unit: '词' },
      { tag: '习题', score: 60, tone: 'weak', count: 2, unit: '题' },
    ]);
  });
});

describe('the report of a week', () => {
  it('adds the days up and compares them with the week before', () => {
    const current = {
      '2024-03-10': { ...words(30), ...studied(119), 签到: true },
      '2024-03-11': { ...words(60), ...exercises(1005, 7) },
      '2024-03-12': { ...words(90), 签到: 1 as unknown as boolean },
    };
    const report = weekReport('2024-03-10', current, {
      '2024-03-05': { ...words(200), ...exercises(1000, 3) },
    });
    expect(report.overview.map(({ value }) => value)).toEqual([1, 180, 0, 0, 1, 7]);
    expect(report.words).toMatchObject({ total: 180, change: -10 });
    expect(report.words.chart.average).toBeCloseTo(66.67);
    expect(report.exercises).toMatchObject({ total: 16, change: 0 });
    expect(report.shares).toHaveLength(6);
  });

  it('is made of zeros without study, and changes from nothing to nothing', () => {
    const report = weekReport('2024-03-10', {}, {});
    expect(report).toMatchObject({ totalTime: 0, words: { total: 0, change: 0, chart: { average: 0 } } });
    const changes = [99, 157].map(
      (now) =>
        weekReport('2024-03-10', { '2024-03-10': words(now) }, { '2024-03-04': words(100) }).words.change,
    );
    expect(changes).toEqual([-1, 57]);
  });

  it('takes the mean score of the days on which a skill was trained', () => {
    const listened = (学习时长: number, 得分: number) => ({ 英语素养评估: { 听力: { 学习时长, 得分 } } });
    const days = {
      '2024-03-10': listened(10, 80),
      '2024-03-11': listened(10, 71),
      '2024-03-12': listened(0, 0),
    };
    expect(weekReport('2024-03-10', days, {}).exercises.sections[1]).toMatchObject({ score: 75.5, time: 20 });
  });
});
