import { deferred } from '@/base/deferred';
import { ScriptedSoundPlayer } from '@/platform/scripted/soundPlayer';
import { OneSound } from '@/speech/sound/OneSound';
import { SpeechReader } from './SpeechReader';
import { TeacherChat, type WorkedExample } from './TeacherChat';
import { type TeacherQuestion, teacherRequest } from './teacherRequest';

const settled = () => new Promise<void>((resolve) => setImmediate(resolve));
const example = { example: 'I ___ apples.', options: ['like', 'likes'], answer: 'like', explain: '主语是I' };

function openChat(question: Partial<TeacherQuestion> = {}) {
  const asked: { dialog: string }[] = [];
  const replies: ReturnType<typeof deferred<object | null>>[] = [];
  const player = new ScriptedSoundPlayer();
  const isReady = jest.fn(async () => false);
  const reader = new SpeechReader({
    sound: new OneSound(player, async () => {}),
    address: (piece) => `https://files.test/${piece}`,
    isReady,
  });
  const chat = new TeacherChat({
    reader,
    ask: (entries) => {
      asked.push(teacherRequest({ question: 'What do you like?', answer: 'apple', ...question }, entries));
      const reply = deferred<object | null>();
      replies.push(reply);
      return reply.promise;
    },
  });
  return {
    chat,
    asked,
    player,
    isReady,
    dialogs: () => asked.map(({ dialog }) => JSON.parse(dialog)),
    talk: () =>
      chat
        .current()
        .entries.map((entry) => ('user' in entry ? entry.user : 'ai' in entry ? entry.ai : '例题')),
    answer: async (reply: object | null) => {
      replies.at(-1)?.resolve(reply);
      await settled();
    },
  };
}

it('looks into a wrong answer at once, and waits for the pupil after a right one', () => {
  const right = openChat();
  right.chat.open(true);
  expect(right.asked).toEqual([]);

  const wrong = openChat({
    ctitle: '请回答',
    tips: '水果',
    options: ['a', 'b'],
    reference: 'I like apples.',
    explain: '',
  });
  wrong.chat.open(false);
  wrong.chat.submitQuestion('解题思路');
  expect(wrong.asked).toEqual([
    {
      question: '请回答: (tips:水果): What do you like?',
      student_answer: 'apple',
      dialog: '[["user","分析错误原因"]]',
      options: '["a","b"]',
      answer: 'I like apples.',
    },
  ]);
});

it('sends a question once, also when an older example is revealed after it', async () => {
  const { chat, asked, answer, talk, dialogs } = openChat();
  chat.submitQuestion('例题学习');
  await answer(example);
  chat.submitQuestion('知识讲解');
  chat.reveal(chat.current().entries[1] as WorkedExample);
  expect(asked).toHaveLength(2);
  expect(dialogs()[1]).toEqual([
    ['user', '例题学习'],
    ['ai', JSON.stringify({ ...example, expand: false })],
    ['user', '知识讲解'],
  ]);
  await answer({ feedback: '是这样的' });
  expect(chat.current().entries[1]).toEqual({ ...example, expand: true });
  expect(talk()).toEqual(['例题学习', '例题', '知识讲解', '是这样的']);
});

it('reads a reply in whatever form it comes, also one that was kept', async () => {
  const { chat, answer } = openChat();
  const kept = [
    { user: 'Q' },
    null,
    { ai: 'R', tts: '1.mp3' },
    { ...example, options: 'like', expand: true },
  ];
  chat.resume(kept);
  chat.submitQuestion('例题学习');
  await answer({ feedback: 'NA', example: ['I ___ apples.', '我喜欢苹果。'], options: 'like', answer: 5 });
  expect(chat.current().entries).toEqual([
    { user: 'Q' },
    { ai: 'R', tts: ['1.mp3'] },
    { ...example, options: ['like'], expand: true },
    { user: '例题学习' },
    { example: 'I ___ apples.\n我喜欢苹果。', options: ['like'], answer: '5', expand: false },
  ]);
  chat.submitQuestion('知识讲解');
  await answer({ feedback: 'NA', tts: ['1.mp3'] });
  expect(chat.current().status).toBe('error');
});

it('gives a question that failed back, and puts the next one in its place', async () => {
  const { chat, answer, talk } = openChat();
  chat.type(' 为什么 ');
  chat.submitQuestion(chat.current().input, true);
  expect(chat.current()).toMatchObject({ input: '', status: 'waiting' });
  await answer(null);
  expect(chat.current()).toMatchObject({ input: ' 为什么 ', status: 'error' });
  chat.submitQuestion('解题思路');
  await answer(null);
  expect([talk(), chat.current().input]).toEqual([['解题思路'], ' 为什么 ']);
});

it('asks an older question again at the end of the talk', async () => {
  const { chat, answer, talk, dialogs } = openChat();
  for (const question of ['Q1', 'Q2']) {
    chat.submitQuestion(question);
    await answer({ feedback: question.replace('Q', 'R') });
  }
  const [, first] = chat.current().entries;
  if (first) chat.regenerate(first);
  expect(dialogs().at(-1)).toEqual([
    ['user', 'Q2'],
    ['ai', 'R2'],
    ['user', 'Q1'],
  ]);
  await answer({ feedback: 'R3' });
  expect(talk()).toEqual(['Q2', 'R2', 'Q1', 'R3']);
});

it('reads a reply piece by piece when asked to, and falls silent when closed', async () => {
  const { chat, answer, player, isReady } = openChat();
  const reply = { feedback: '你好', tts: ['1.mp3', '2.mp3'] };
  chat.submitQuestion('解题思路');
  await answer(reply);
  chat.soundClick();
  expect([player.sounds.length, isReady.mock.calls]).toEqual([0, [['2.mp3']]]);

  chat.soundClick();
  chat.readAloud({ ai: '你好', tts: reply.tts });
  expect(chat.current().isMuted).toBe(false);
  player.sounds[0]?.loaded();
  await settled();
  player.sounds[0]?.end();
  await settled();
  expect(player.sounds.map(({ source }) => source.url)).toEqual([
    'https://files.test/1.mp3',
    'https://files.test/2.mp3',
  ]);

  chat.submitQuestion('知识讲解');
  chat.close();
  await answer(reply);
  expect([player.sounds.length, chat.current().status]).toEqual([2, 'waiting']);
});
