import type { GameContentRecord } from '@/base/records';
import { ScriptedKeyValueStore } from '@/platform/scripted/keyValueStore';
import { CardLists } from './CardLists';
import { CupRecords } from './CupRecords';
import { breedCards, drawCard, giveCard } from './cardChanges';
import { OwnCards } from './OwnCards';
import type { PetCard } from './records';

type Fault = 'request lost' | 'reply lost' | 'refused' | undefined;

/** A back end with 100 cups, whose answers about card lists go wrong as `faults` says. */
function setUp(cards: PetCard[] = []) {
  const server = { cups: 100, content: JSON.stringify(cards), remarks: [] as string[] };
  const faults: Fault[] = [];
  const client = {
    async get() {
      if (faults.shift()) throw new Error('offline');
      return [{ content: server.content }] as never;
    },
    post: async () => null,
    async postRaw(path: string, body?: object) {
      const done = { code: 200, errorMsg: '', data: 1 as never };
      if (path === '/game/point') {
        server.cups += (body as { amount: number }).amount;
        return done;
      }
      const fault = faults.shift();
      if (fault === 'refused') return { ...done, code: 400 };
      if (fault === 'request lost') return null;
      server.content = (body as GameContentRecord).content;
      server.remarks.push((body as GameContentRecord).remark);
      return fault ? null : done;
    },
  };
  const store = new ScriptedKeyValueStore();
  const student = () => 7;
  const lists = new CardLists(client);
  /** As after a reload: only the phone's store is left. */
  const start = () =>
    new OwnCards(new CardLists(client), new CupRecords(client, store, student), store, student);
  return { server, faults, lists, start, owned: () => JSON.parse(server.content) as PetCard[] };
}

const fox = { id: 1, lv: 1 };

it.each<{ name: string; faults: Fault[]; drawn: boolean; cups: number; cards: number }>([
  { name: 'nothing goes wrong', faults: [], drawn: true, cups: 90, cards: 1 },
  { name: 'the list cannot be read', faults: ['request lost'], drawn: false, cups: 100, cards: 0 },
  { name: 'the list is lost once', faults: [undefined, 'request lost'], drawn: true, cups: 90, cards: 1 },
  { name: 'only the reply is lost', faults: [undefined, 'reply lost'], drawn: true, cups: 90, cards: 1 },
  { name: 'the list is refused', faults: [undefined, 'refused'], drawn: false, cups: 100, cards: 0 },
])('draws a card when $name', async ({ faults: planned, drawn, cups, cards }) => {
  const { server, faults, start, owned } = setUp();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  faults.push(...planned);
  expect(await start().draw(1, 10)).toBe(drawn);
  expect([server.cups, owned()]).toEqual([cups, Array(cards).fill(fox)]);
});

it('loses no card and no cup, whatever is lost on the way and however often the app starts anew', async () => {
  const { server, faults, start, owned } = setUp();
  let seed = 1;
  const chance = () => {
    seed = (seed * 48271) % 2147483647;
    return seed / 2147483647;
  };
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  for (let round = 0; round < 200; round++) {
    server.cups = 100;
    server.content = '[]';
    let own = start();
    for (let step = 0; step < 6; step++) {
      const kinds: Fault[] = [undefined, undefined, 'request lost', 'reply lost', 'refused'];
      faults.push(...Array.from({ length: 5 }, () => kinds[Math.floor(chance() * kinds.length)]));
      await Promise.all([own.draw(1 + Math.floor(chance() * 2), 10), own.read()]);
      if (chance() < 0.3) own = start();
    }
    faults.length = 0;
    await own.read();
    expect(server.cups + owned().length * 10).toBe(100);
  }
});

it('changes one list at a time, each from what the back end holds by then', async () => {
  const { faults, lists, start, owned, server } = setUp([fox, fox, fox, fox]);
  const own = start();
  faults.push(undefined, 'reply lost');
  const [first, , bred] = await Promise.all([
    own.change(giveCard(fox)),
    own.change(drawCard(2)),
    own.change(breedCards(fox, 2)),
    own.change(breedCards(fox, 2)),
  ]);
  expect([first?.outcome, bred?.outcome]).toEqual(['written', 'written']);
  expect(owned()).toEqual([
    { id: 1, lv: 2 },
    { id: 2, lv: 1 },
    { ...fox, give: 1 },
  ]);
  expect(server.remarks).toEqual(['送出宠物', '抽取卡片', '合成卡片']);
  server.content = 'no list';
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(await lists.change(7, drawCard(1))).toEqual({ outcome: 'unread' });
  expect(server.content).toBe('no list');
});
