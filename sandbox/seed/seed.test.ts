import { TestClient } from '../testing/client.ts';

const usId = 2001;
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.start();
  await client.signIn();
});
afterAll(() => client.stop());

interface Task {
  title: string;
  progress: number;
  subs: { contentid: number; action: string }[];
}

it('has the sample pupil leave scores that their answers explain, and recordings to hear', async () => {
  const untold: string[] = [];
  const recordings = new Set<string>();
  for (const tbuId of [200201, 200202, 200203, 200204, 10201101]) {
    const { groups } = (await client.get('/api/record/getUnitProgress', { usId, tbuId })).data;
    for (const { upId, practiceIdx, practice } of groups) {
      for (const { title, progress, subs } of practice as Task[]) {
        expect([tbuId, title, progress]).toEqual([tbuId, title, 100]);
        const planEncodes = subs.map(({ contentid, action }) => `${practiceIdx}-${contentid}-${action}`);
        const asked = { usId, upId, planEncodes };
        for (const { descRecords } of (await client.post('/api/record/getUserActionStats', asked)).data) {
          for (const { score, result, audio, planEncode } of descRecords) {
            if (audio) recordings.add(audio);
            // Whatever names its score in its result names the same.
            const told = [...result.matchAll(/"(?:score|Score|phonePronAccuracy|SuggestedScore)":(\d+)/g)];
            if (told.length && !told.some(([, one]) => Number(one) === score)) untold.push(planEncode);
          }
        }
      }
    }
  }
  expect(untold).toEqual([]);
  const [first = ''] = recordings;
  const sound = await fetch(`${client.url}/files/${first}`);
  expect(sound.headers.get('content-type')).toBe('audio/wav');
  expect((await sound.arrayBuffer()).byteLength).toBeGreaterThan(10_000);
});
