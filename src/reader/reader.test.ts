import { ScriptedKeyValueStore } from '@/platform/scripted/keyValueStore';
import { KeptTalks, talkKey } from './KeptTalks';
import { readPassageMap } from './passageMap';

const part = { title: '开头', from: 0, to: 1 };
const map = (changes: object) => JSON.stringify({ version: 1, layout: 'list', nodes: [part], ...changes });

it.each([
  ['a part for each of its nodes', map({}), [part]],
  ['nothing without a map', '', []],
  ['nothing of a later version', map({ version: 2 }), []],
  ['nothing when a part lies outside the text', map({ nodes: [part, { ...part, to: 3 }] }), []],
  ['nothing when a part has no place', map({ nodes: [{ title: '开头' }, null] }), []],
])('shows %s', (_name, text, nodes) => {
  expect(readPassageMap(text, 3)).toEqual(nodes);
});

it('keeps the talks about the five texts that came last', async () => {
  const store = new ScriptedKeyValueStore();
  const talks = new KeptTalks(store);
  const keys = ['a', 'b', 'c', 'd', 'e', 'f'].map((text) => talkKey(42, text));
  for (const key of [...keys.slice(0, 5), keys[0], keys[5]]) await talks.keep(key as string, [{ user: '?' }]);
  const kept = await Promise.all(keys.map(async (key) => (await talks.read(key)).length));
  expect(kept).toEqual([1, 0, 1, 1, 1, 1]);
  expect(store.entries.size).toBe(6);
});
