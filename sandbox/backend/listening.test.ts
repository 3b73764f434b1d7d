import { TestClient } from '../testing/client.ts';

const usId = 2001;
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.start();
  await client.signIn();
});
afterAll(() => client.stop());

it('offers the books that have sound', async () => {
  const series = (await client.get('/api/book/getTeachingMaterialsWithAudio', {})).data;
  const [{ tmId }] = series;
  const books = (await client.get('/api/book/getTextbooksWithAudio', { tmId })).data;
  expect(books.map(({ tbId }: { tbId: number }) => tbId)).toEqual([2001, 2002, 2003]);
});

it('keeps the list of a pupil in its order, and where the pupil stopped', async () => {
  const last = { tbuId: 200102, tbcId: 20010201, elementIdx: 3 };
  await client.post('/api/user/addAudioList', { usId, tbuIds: [200102, 200101] });
  await client.post('/api/user/setAudioListLast', { usId, ...last });
  const { data } = await client.get('/api/user/getAudioList', { usId });
  expect(data).toMatchObject({
    units: [{ tbuId: 200102, tbTitle: '英语 三年级上' }, { tbuId: 200101 }],
    last,
  });
  expect(data.units[0].contents[0]).toEqual({ tbcId: 20010201, title: '单词', isWord: true });
  expect((await client.post('/api/user/addAudioList', { usId, tbuIds: [7] })).code).toBe(400);
});
