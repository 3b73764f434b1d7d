import { ScriptedKeyValueStore } from '@/platform/scripted/keyValueStore';
import { CupRecords } from './CupRecords';

it('knows what this pupil has seen, but not from what another has', async () => {
  const store = new ScriptedKeyValueStore({ cupNumber: '30' });
  const client = { one: async () => null, post: async () => null, postRaw: async () => null };
  const [first, second] = [1, 2].map((usId) => new CupRecords(client, store, () => usId));
  expect(await first?.shown()).toBe(30);
  await first?.keepShown(36);
  expect([await first?.shown(), await second?.shown()]).toEqual([36, undefined]);
  expect(store.entries.get('cupNumber')).toBe('36');
});
