import { CupCounter } from '../CupCounter';
import { PetChat } from './PetChat';

// The counter's delays outlast the tests.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pet = { name: 'Fox', image: 'fox1.webp', info: 'Hi!', prompt: 'a fox' };

/** A talk of a pupil with 10 cups, at 4 cups a reply. */
async function setUp({ answers = [] as unknown[], debit = 200, price = 4 as unknown } = {}) {
  const server = { cups: 10, student: 7 };
  const said: string[] = [];
  const records = { balance: async () => server.cups, shown: async () => 10, keepShown: async () => {} };
  const ai = { post: jest.fn(async () => answers.shift() ?? null) };
  const spend = jest.fn(async (_: unknown, { amount }: { amount: number }) => {
    server.cups -= amount;
    return { code: debit, errorMsg: '', data: 1 };
  });
  const counter = new CupCounter(records, 'chat');
  const chat = new PetChat(
    {
      ai: ai as never,
      cups: { spend },
      counter,
      toast: { say: (text) => said.push(text) },
      getGameConfig: async () => ({ chat_cup: price as number }),
      ensureConsent: async () => true,
      studentId: () => server.student,
    },
    pet,
  );
  await chat.getCupData();
  const send = (text: string) => {
    chat.type(text);
    return chat.sendMessage();
  };
  return { chat, server, said, ai, spend, counter, send };
}

it('pays for each reply, and asks for more cups than are left only once they are gone', async () => {
  const { chat, said, ai, spend, counter, send } = await setUp({
    answers: [{ ai: 'Hello!' }, { data: { ai: 'I am a fox.' } }],
    debit: 500,
  });
  await send(' hi ');
  expect(counter.current().cupNumber).toBe(6);
  await send('who are you');
  expect(await send('more')).toBe('short');
  expect(chat.current()).toMatchObject({
    history: ['Hi!', 'hi', 'Hello!', 'who are you', 'I am a fox.'],
    pending: '',
    input: 'more',
  });
  expect(ai.post.mock.calls[0]).toEqual([
    'api/other/open_dialog',
    { dialog: '["Hi!","hi"]', prompt: 'a fox' },
    { timeout: 15000 },
  ]);
  expect(spend.mock.calls).toEqual(Array(2).fill([7, { amount: 4, reason: '宠物对话', remark: 'Fox' }]));
  expect(said).toEqual(Array(2).fill('奖杯扣除结果待确认'));
});

it.each([null, { ai: '  ' }, { ai: 5 }])('gives the text back when the reply is %j', async (answer) => {
  const { chat, said, spend, send } = await setUp({ answers: [answer] });
  const sent = send('hello');
  chat.type('');
  await sent;
  expect(chat.current()).toMatchObject({ history: ['Hi!'], pending: '', input: 'hello' });
  expect([said, spend.mock.calls]).toEqual([['暂未收到回复，请重试'], []]);
});

it('drops what comes for another talk or another pupil', async () => {
  const { chat, server, spend, send } = await setUp({ answers: [{ ai: 'late' }, { ai: 'late' }] });
  const first = send('hello');
  chat.open({ ...pet, info: 'New!' });
  await first;
  const second = send('hello');
  server.student = 8;
  await second;
  expect([chat.current().history, spend.mock.calls]).toEqual([['New!'], []]);
});

it('stays readable without a price, and offers to load it again', async () => {
  const { ai, chat, send } = await setUp({ price: 'free' });
  expect(chat.current().hasFailed).toBe(true);
  await send('hello');
  expect(ai.post).not.toHaveBeenCalled();
});
