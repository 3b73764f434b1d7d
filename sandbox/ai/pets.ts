import { englishOf, meaningOf } from '../content/index.ts';
import { petCards } from '../content/pets.ts';
import { type Pet, pets } from '../content/texts/pets.ts';
import type { WordDefinition } from '../content/types.ts';
import { wordsOf } from './compare.ts';

type Words = Record<string, WordDefinition>;

const SAD =
  /难过|伤心|不(太|是很)?(开心|高兴|快乐|舒服)|生气|害怕|孤单|[好很]累|哭|疼|生病|\b(sad|unhappy|angry|afraid|scared|lonely|tired|sick|\w*ache)\b|\bnot (\w+ )?(happy|good|well|fine|ok)\b|n't feel/i;
const comforts = [
  '抱抱你！It is OK. 不开心的时候，深呼吸三次，我陪你一起：one, two, three。',
  '我在这里陪着你。I am your friend. 想不想告诉我，发生了什么事？',
];

interface Topic {
  about: RegExp;
  reply(pet: Pet, said: string): string;
}

/** What the pupil writes about, and what the pet says to it. The first that fits counts. */
const topics: Topic[] = [
  {
    about: /\bi (like|love|can|am|have)\b/i,
    reply: (_, said) => `哇，说得真棒！“${said.trim()}” 我听懂了！Well done! 再说一句给我听听？`,
  },
  { about: /再见|拜拜|bye|good night|晚安/i, reply: () => '今天聊得真开心！See you soon! 明天再来找我哦。' },
  { about: /谢谢|thank/i, reply: () => '不客气！英语可以说 You are welcome. 你也来说一遍？' },
  {
    about: /名字|你是谁|你叫|your name|who are you/i,
    reply: ({ name, word }) =>
      `我是${name}呀！My name is ${name}. I am ${/^[aeio]/.test(word) ? 'an' : 'a'} ${word}. 你呢？What is your name?`,
  },
  {
    about: /几岁|多大|how old/i,
    reply: () => '我来动物城没多久，I am very young! 你几岁？用英语说：I am … years old.',
  },
  {
    about: /会做|会什么|本领|厉害|can you|what can/i,
    reply: ({ can }) => `我能${can.zh}！${can.en} 你会做什么？用 I can 告诉我吧。`,
  },
  {
    about: /吃|饿|eat|hungry|food/i,
    reply: () => '说到好吃的，我的肚子咕咕叫啦！I am hungry! 你喜欢吃什么？试试用 I like 开头。',
  },
  {
    about: /喜欢|like|favou?rite/i,
    reply: ({ likes }) => `我最喜欢${likes.zh}啦！${likes.en} 你喜欢什么？试试用 I like 开头。`,
  },
  {
    about: /英语|单词|学习|作业|study|english/i,
    reply: ({ word, kind }) =>
      `我教你一个单词：${kind}的英语是 ${word}，${[...word].join('-')}。跟我读三遍，你就记住啦！`,
  },
  {
    about: /how are you|你好吗/i,
    reply: () => 'I am fine, thank you! 我今天很开心。And you? 你可以说 I am happy.',
  },
  {
    about: /^\W*(你好|嗨|早|(hello|hi|hey|good)\b)/i,
    reply: () => 'Hello! 见到你真高兴！How are you today? 你可以说 I am happy.',
  },
];

/** When nothing fits, the pet goes on with something of its own; never twice in a row. */
const further = [
  ({ likes }: Pet) => `真有意思！我想到了${likes.zh}。${likes.en} 你能用英语说一句 I like … 吗？`,
  ({ can }: Pet) => `哇，再给我讲讲！对了，${can.en} 意思是我能${can.zh}。你呢？`,
  () => '我竖起耳朵听着呢！Tell me more! 今天最开心的事是什么？',
  ({ kind }: Pet) => `你说得真好！考考你：${kind}用英语怎么说？`,
];

/** The answer to what a pet has asked, if there is only one. */
function quizIn(line: string): string | undefined {
  if (line.includes('a_ple')) return 'apple';
  return pets.find(({ kind }) => line.includes(`${kind}用英语怎么说`))?.word;
}

/** The word that a pet has just spelled, to be said after it. */
const taughtIn = (line: string) => /([a-z]+)，\w(?:-\w)+/.exec(line)?.[1];

const ASKS_ENGLISH = [
  /英[语文]怎么[说讲读写][“"]?(?![呢吗呀啊吧])(\p{Script=Han}+)/u,
  /\bsay [“"]?(\p{Script=Han}+)/iu,
  /^(?:请问|你知道|你会说|告诉我|那)*[“"]?(?![我不])(\p{Script=Han}+?)[”"]?的?(?:用?英[语文](?:单词)?(?:怎么|是什么|叫什么)|怎么[说讲读写])/u,
];
const ASKS_CHINESE = [/([a-z][a-z' ]*?) ?(?:是|的)?(?:什么)?(?:意思|中文)/i, /\bwhat does ([a-z' ]+) mean/i];

const firstIn = (patterns: RegExp[], text: string) =>
  patterns.map((pattern) => pattern.exec(text)?.[1]).find(Boolean);

/** Tells what a word is in the other language, when the pupil asks for it. */
function translation(said: string, words: Words): string | undefined {
  const [zh, en] = [firstIn(ASKS_ENGLISH, said), firstIn(ASKS_CHINESE, said)];
  if (!zh && !en) return undefined;
  const word = en ?? pets.find(({ kind }) => kind === zh)?.word ?? englishOf(zh ?? '', words);
  const meaning = en ? meaningOf(en, words) : zh;
  if (!word || !meaning) return '这个词我还不会呢。I do not know! 我们一起问问老师，或者查查词典吧。';
  return `“${meaning}”的英语是 ${word}，${[...word].join('-')}。跟我读三遍，你就记住啦！`;
}

/** What a pet answers to the last of these lines. */
export function petReply(dialog: string[], prompt: string, words: Words): string {
  const at = petCards.findIndex((card) =>
    [card.card_prompt_1, card.card_prompt_2, card.card_prompt_3].includes(prompt),
  );
  // The app's own pet, which no card stands for, is a fox too.
  const pet = (pets[at] ?? pets[0]) as Pet;
  const [before = '', said = ''] = dialog.slice(-2);
  const wanted = quizIn(before);
  const right = [wanted, taughtIn(before)].find((word) => word && wordsOf(said).includes(word));
  const turn = Math.floor(dialog.length / 2);
  const replies = [
    ...(SAD.test(said) ? comforts : []),
    right && `没错，就是 ${right}！You are great! 现在换你来考考我吧。`,
    translation(said, words),
    topics.find(({ about }) => about.test(said))?.reply(pet, said),
    // Who tells what has happened is comforted on.
    ...(comforts.includes(before) ? comforts : []),
    wanted && /[a-z]|不|忘/i.test(said) && `告诉你答案：${wanted}，${[...wanted].join('-')}。跟我读一遍吧！`,
    further[turn % further.length]?.(pet),
  ];
  return replies.find((reply) => reply && reply !== before) || '';
}
