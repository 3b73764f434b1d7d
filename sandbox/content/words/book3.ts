import { onTheRoad } from './book2.ts';
import type { WordEntry } from './entry.ts';

/** Words of one meaning stand apart: each is asked among those that follow it. */
export const myWeek: WordEntry[] = [
  {
    word: 'mum',
    meaning: 'n.妈妈',
    us: 'mʌm',
    spell: 'mum',
    tip: '前后两个 m 像妈妈的两只手，中间抱着 u（你）。',
    example: ["My **mum**'s a nurse.", '我**妈妈**是护士。'],
    forms: [['美式', 'mom']],
    senses: [
      {
        pos: 'n.',
        level: 'A1',
        en: 'what children call their mother',
        zh: '妈妈',
        examples: [["Where's Mum?", '妈妈在哪儿？']],
      },
    ],
  },
  {
    word: 'dad',
    meaning: 'n.爸爸',
    us: 'dæd',
    spell: 'dad',
    tip: '从前往后、从后往前都是 dad。',
    example: ["I'm playing with my **dad**.", '我正在和**爸爸**玩。'],
    forms: [['复数', 'dads']],
    senses: [
      {
        pos: 'n.',
        level: 'A1',
        en: 'what children call their father',
        zh: '爸爸',
        examples: [["Dad's at home.", '爸爸在家。']],
      },
    ],
  },
  {
    word: 'T-shirt',
    meaning: 'n.T恤衫',
    us: 'ˈtiː.ʃɝt',
    spell: 'T-shirt',
    tip: '铺平的衣服像一个大写的 T，所以 T 要大写，后面有一横。',
    example: ['This **T-shirt** is ¥89.', '这件**T恤衫**八十九元。'],
    forms: [['复数', 'T-shirts']],
    senses: [
      {
        pos: 'n.',
        level: 'A1',
        en: 'a shirt with short sleeves and no buttons',
        zh: 'T恤衫',
        examples: [['Put on your T-shirt.', '穿上你的 T 恤衫。']],
      },
    ],
  },
  {
    word: 'mother',
    meaning: 'n.母亲；妈妈',
    us: 'ˈmʌð.ɚ',
    spell: 'moth·er',
    tip: 'mother 里有 other（别的）：妈妈总先想着别人。',
    example: ['Her **mother** works in a hospital.', '她的**母亲**在医院工作。'],
    forms: [['复数', 'mothers']],
    senses: [
      {
        pos: 'n.',
        level: 'A1',
        en: 'a woman who has a child',
        zh: '母亲；妈妈',
        examples: [["It's Mother's Day today.", '今天是母亲节。']],
      },
    ],
  },
  {
    word: 'ping-pong',
    meaning: 'n.乒乓球',
    us: 'ˈpɪŋ.pɒŋ',
    spell: 'ping-pong',
    tip: '球打过来是 ping，打回去是 pong。',
    example: ['We often play **ping-pong** after school.', '我们放学后常常打**乒乓球**。'],
    senses: [
      {
        pos: 'n.',
        level: 'A1',
        en: 'a game in which two players hit a small ball over a table',
        zh: '乒乓球',
        examples: [["He's very good at ping-pong.", '他很会打乒乓球。']],
      },
    ],
  },
  {
    word: 'father',
    meaning: 'n.父亲；爸爸',
    us: 'ˈfɑː.ðɚ',
    spell: 'fa·ther',
    tip: 'fat（胖）加 her（她）：她的胖爸爸。',
    example: ['His **father** is tall.', '他的**父亲**很高。'],
    forms: [['复数', 'fathers']],
    senses: [
      {
        pos: 'n.',
        level: 'A1',
        en: 'a man who has a child',
        zh: '父亲；爸爸',
        examples: [['My father cooks very well.', '我父亲很会做饭。']],
      },
    ],
  },
  {
    word: 'café',
    meaning: 'n.咖啡馆',
    us: 'kæfˈeɪ',
    spell: 'ca·fé',
    tip: '从法语来的词，é 头上的一撇读 /eɪ/。',
    example: ["Let's meet at the **café** at 10:30.", '我们十点半在**咖啡馆**见面吧。'],
    forms: [['复数', 'cafés']],
    senses: [
      {
        pos: 'n.',
        level: 'A1',
        en: 'a small place where you can have a drink and a cake',
        zh: '咖啡馆',
        examples: [['There is a café near the park.', '公园附近有一家咖啡馆。']],
      },
    ],
  },
  {
    word: 'bicycle',
    meaning: 'n.自行车',
    us: 'ˈbaɪ.sɪ.kəl',
    spell: 'bi·cy·cle',
    tip: 'bi 是“两个”，cycle 是“圈”：两个轮子的车。',
    example: ['My father goes to work by **bicycle**.', '我父亲骑**自行车**上班。'],
    forms: [['复数', 'bicycles']],
    senses: [
      {
        pos: 'n.',
        level: 'A1',
        en: 'a thing with two wheels that you sit on and ride',
        zh: '自行车',
        examples: [['Is this bicycle yours?', '这辆自行车是你的吗？']],
      },
    ],
  },
  ...onTheRoad.filter(({ word }) => word === 'bike'),
];

/** Words that no drawing shows. */
export const timesAndNumbers: WordEntry[] = [
  {
    word: 'P.E.',
    meaning: 'n.体育课',
    us: 'ˌpiːˈiː',
    spell: 'P.E.',
    tip: 'physical education 两个词的第一个字母。',
    example: ['We have **P.E.** on Monday and Wednesday.', '我们星期一和星期三有**体育课**。'],
    senses: [
      {
        pos: 'n.',
        level: 'A1',
        en: 'a lesson in which you run, jump and play games',
        zh: '体育课',
        examples: [['P.E. is my favourite lesson.', '体育课是我最喜欢的课。']],
      },
    ],
  },
  {
    word: "o'clock",
    meaning: 'adv.点钟',
    us: 'əˈklɒk',
    spell: "o'clock",
    tip: "of the clock 说快了，就剩下 o'clock。",
    example: ["It's eight **o'clock**. Time for school!", '八**点钟**了。该上学了！'],
    senses: [
      {
        pos: 'adv.',
        level: 'A1',
        en: 'used after a number to say the hour',
        zh: '点钟',
        examples: [["I go to bed at nine o'clock.", '我九点钟睡觉。']],
      },
    ],
  },
  {
    word: 'twenty-one',
    meaning: 'num.二十一',
    us: 'ˌtwen.t̬iˈwʌn',
    spell: 'twen·ty-one',
    tip: '从 21 到 99，十位和个位中间都有一横。',
    example: [
      'There are **twenty-one** students in our class: ten boys and eleven girls.',
      '我们班有**二十一**名学生：十名男生和十一名女生。',
    ],
    senses: [
      {
        pos: 'num.',
        level: 'A1',
        en: 'the number 21',
        zh: '二十一',
        examples: [['My sister is twenty-one.', '我姐姐二十一岁。']],
      },
    ],
  },
  {
    word: 'favourite',
    meaning: 'adj.最喜欢的',
    us: 'ˈfeɪ.vɚ.ɪt',
    spell: 'fa·vour·ite',
    tip: '英国人写 our，美国人写 or：favorite。',
    example: ["What's your **favourite** colour?", '你**最喜欢的**颜色是什么？'],
    forms: [['美式', 'favorite']],
    senses: [
      {
        pos: 'adj.',
        level: 'A1',
        en: 'that you like best',
        zh: '最喜欢的',
        examples: [['Red is my favourite colour.', '红色是我最喜欢的颜色。']],
      },
    ],
  },
];
