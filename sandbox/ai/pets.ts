import { petCards } from '../content/pets.ts';
import { type Pet, pets } from '../content/texts/pets.ts';

interface Topic {
  about: RegExp;
  reply(pet: Pet, said: string): string;
}

/** The first that fits what the pupil writes. */
const topics: Topic[] = [
  {
    about: /难过|伤心|不开心|生气|哭|疼|生病|sad|angry|headache|sick/i,
    reply: () => '抱抱你！It is OK. 不开心的时候，深呼吸三次，我陪你一起：one, two, three。',
  },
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
    about: /英语|单词|怎么说|学习|作业|study|english/i,
    reply: ({ word, kind }) =>
      `我教你一个单词：${kind}的英语是 ${word}，${[...word].join('-')}。跟我读三遍，你就记住啦！`,
  },
  {
    about: /^\W*(你好|嗨|早|hello|hi|hey|good)/i,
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

/** What a pet answers to the last of these lines. */
export function petReply(dialog: string[], prompt: string): string {
  const at = petCards.findIndex((card) =>
    [card.card_prompt_1, card.card_prompt_2, card.card_prompt_3].includes(prompt),
  );
  // The app's own pet, which no card stands for, is a fox too.
  const pet = (pets[at] ?? pets[0]) as Pet;
  const said = dialog.at(-1) ?? '';
  const reply = topics.find(({ about }) => about.test(said))?.reply(pet, said);
  const turn = Math.floor(dialog.length / 2);
  return reply && reply !== dialog.at(-2) ? reply : (further[turn % further.length]?.(pet) ?? '');
}
