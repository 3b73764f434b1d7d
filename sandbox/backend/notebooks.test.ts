import { TestClient } from '../testing/client.ts';

const usId = 2001;
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.start();
  await client.signIn();
});
afterAll(() => client.stop());

it('lists what a pupil keeps with its texts, the latest first', async () => {
  const key = { usId, type: 0, tbuId: 69001201, tbcId: 6900120101, elementIdx: 0 };
  await client.post('/api/favorite/add', key);
  const words = (await client.get('/api/favorite/list', { usId, type: 0 })).data;
  expect(words[0]).toMatchObject({
    ...key,
    content: expect.stringMatching(/^\w+$/),
    extra: expect.stringMatching(/./),
  });
  await client.post('/api/favorite/cancel', key);
  expect((await client.get('/api/favorite/list', { usId, type: 0 })).data).toEqual(words.slice(1));

  const [question] = (await client.get('/api/erroritem/list', { usId })).data;
  expect(question).toMatchObject({ item: { choices: [{}] }, content: { tbcId: question.tbcId } });
  expect(JSON.parse(question.result)).toBeDefined();

  const [call] = (await client.get('/api/useritem/all', { usId, type: 'role' })).data;
  expect(JSON.parse(call.content).myPractice.practice[0].subs).toBeDefined();
});
