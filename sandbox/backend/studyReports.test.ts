import { TestClient } from '../testing/client.ts';

let client: TestClient;
const usId = 2001;

beforeAll(async () => {
  client = await TestClient.start();
  await client.signIn();
});
afterAll(() => client.stop());

interface Day {
  签到: boolean;
  学习时间统计: { 总时长: number };
  单词之和统计: Record<string, { 学习时长: number; 词汇数量: number }>;
  英语素养评估: Record<string, { 学习时长: number; 习题数量: number; 子维度?: Record<string, Exercise>[] }>;
}

interface Exercise {
  词汇数: number;
}

function dayText(daysAgo: number): string {
  const date = new Date();
  date.setDate(date.getDate() - daysAgo);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
}

async function report(fromDay: string, toDay = fromDay) {
  const path = '/api/record/getUserPracticeReportOfDay';
  return (await client.get(path, { usId, fromDay, toDay })).data;
}

it('reports what a pupil has done on a day, by kind and by skill', async () => {
  const { data } = await client.get('/api/record/getUnitProgress', { usId, tbuId: 200101 });
  const [words, , texts] = data.groups;
  const answer = { usId, result: '', audio: '', subTime: 0, sourceTab: 'study' };
  const [study, review] = words.practice[0].subs;
  const say = (sub: { contentid: number; action: string }, lesson = 0) =>
    `${lesson}-${sub.contentid}-${sub.action}`;
  const [listen, choose] = texts.practice.map(({ subs }: { subs: object[] }) => subs[0]);
  for (const [planEncode, elementIdx, score, studyTime] of [
    // Of two tries the last one counts.
    [say(study), 0, 20, 4],
    [say(study), 0, 80, 10],
    [say(review), 0, 90, 20],
    [say(study), 1, 71, 12],
    [say(study), 2, -1, 0],
    [say(choose, 2), 0, 100, 30],
    [say(choose, 2), 1, 0, 25],
  ]) {
    const saved = { ...answer, upId: words.upId, planEncode, elementIdx, score, studyTime };
    await client.post('/api/record/recordUserPractic', saved);
  }
  const free = { usId, action: 'blindListen', sourceTab: 'other', title: '', score: 100, wordNum: 0 };
  const { upId } = words;
  for (const study of [{ studyTime: 60 }, { studyTime: 5, upId, planEncode: say(listen, 2) }]) {
    await client.post('/api/record/recordUserPracticWithoutBook', { ...free, result: '', ...study });
  }

  const today = dayText(0);
  const { [today]: record } = await report(today);
  expect(record).toMatchObject({
    签到: false,
    学习时间统计: { 总时长: 162, 自由学习时长: 60 },
    单词之和统计: {
      综合: { 学习时长: 42, 词汇数量: 2, 跳过熟词: 1, 平均分: 80 },
      词汇听说: {
        去重数量: 2,
        学习时长: 22,
        得分: 76,
        子维度: [{ 发音: 80, 听力: -2 }, { 发音: 71 }, { 发音: -1 }],
      },
      词汇阅读: { 去重数量: 1, 子维度: [{ 朗读: 90 }] },
    },
    英语素养评估: {
      综合: { 习题数量: 2, 学习时长: 60, 平均分: 50 },
      听力: { 子维度: [{ ctitle: '在水果店', 习题: { 得分: 50, 学习时长: 55, 习题数量: 2 } }] },
      写作: { 习题数量: 0, 子维度: [] },
    },
  });
});

it("knows the sample pupil's last weeks, with days off", async () => {
  const weeks: Day[] = Object.values(await report(dayText(28), dayText(1)));
  expect(weeks.length).toBeGreaterThan(15);
  expect(weeks.length).toBeLessThan(28);
  const kinds = weeks.flatMap(({ 单词之和统计, 英语素养评估 }) =>
    Object.entries({ ...单词之和统计, ...英语素养评估 }),
  );
  const practised = new Set(kinds.flatMap(([kind, { 学习时长 }]) => (学习时长 ? [kind] : [])));
  expect([...practised].toSorted()).toEqual(
    [
      '综合',
      '词汇听说',
      '词汇阅读',
      '词汇表达',
      '音标发音',
      '听力',
      '口语',
      '阅读',
      '语法',
      '写作',
    ].toSorted(),
  );
  expect(await report(dayText(0), dayText(1))).toEqual({});
  // A call is told by what was said in it.
  const calls = weeks.flatMap(
    (day) => day.英语素养评估.口语?.子维度?.flatMap(({ 对话 }) => 对话 ?? []) ?? [],
  );
  expect(Math.min(...calls.map(({ 词汇数 }) => 词汇数))).toBeGreaterThan(30);
});

it('tells in the statistics what the reports of all days add up to', async () => {
  const days: Day[] = Object.values(await report(dayText(100), dayText(0)));
  const total = (read: (day: Day) => number | undefined) =>
    days.reduce((sum, day) => sum + (read(day) ?? 0), 0);
  expect((await client.get('/api/record/getUserStat', { usId, period: 'all' })).data).toMatchObject({
    累计学习时长: total((day) => day.学习时间统计.总时长),
    总单词数: total((day) => day.单词之和统计.综合?.词汇数量),
    累计听力时长: total((day) => day.英语素养评估.听力?.学习时长),
    累计口语时长: total((day) => day.英语素养评估.口语?.学习时长),
    累计习题数量: total((day) => day.英语素养评估.综合?.习题数量),
  });
});

it('takes no signed day away from a pupil who aims higher', async () => {
  const signed = async () => {
    const days = await client.get('/api/record/getLatestStudyDays', { usId, fromDate: '20200101' });
    return [days.data, Object.values<Day>(await report(dayText(20), dayText(1))).map((day) => day.签到)];
  };
  const before = await signed();
  await client.post('/api/user/updateStudent', { usId, dailyGoalMinutes: 40 });
  expect(await signed()).toEqual(before);
  expect((await client.get('/api/record/getUserStat', { usId })).data.dailyGoalMinutes).toBe(40);
});

it('tells whose shared report it is, and no more of another account', async () => {
  const { data } = await client.get('/api/user/getStudents', { accountId: 1002 });
  expect(data).toEqual([{ usId: 2002, name: '小满', avatar: 'assets/avatar/7.jpg' }]);
});
