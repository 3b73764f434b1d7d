import { ScriptedKeyValueStore } from '@/platform/scripted/keyValueStore';
import { StudyPositions } from './StudyPositions';

const read = (text: string, student = 42) =>
  new StudyPositions(new ScriptedKeyValueStore({ 'study-pos-20': text }), () => student).read(20);

it.each([
  ['{"u":2,"l":1}', { u: 2, l: 1 }],
  ['{"u":2}', { u: 2, l: 0 }],
  ['{"u":2,"l":1,"usId":42}', { u: 2, l: 1 }],
  ["another student's", undefined, '{"u":2,"l":1,"usId":43}'],
  ['{"u":-1,"l":1}', undefined],
  ['{"l":1}', undefined],
  ['null', undefined],
  ['no JSON', undefined],
])('reads %s as %j', async (name, place, text = name) => {
  expect(await read(text)).toEqual(place);
});

it('keeps the student with the place, and goes on without a store', async () => {
  const store = new ScriptedKeyValueStore();
  const positions = new StudyPositions(store, () => 42);
  await positions.write(20, { u: 2, l: 1 });
  expect(JSON.parse(store.entries.get('study-pos-20')!)).toEqual({ u: 2, l: 1, usId: 42 });
  store.broken = true;
  await positions.write(20, { u: 0, l: 0 });
  expect(await positions.read(20)).toBeUndefined();
});
