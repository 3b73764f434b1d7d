import type { WordEntry } from './entry.ts';

/** Words that a drawing cannot show clearly. */
export const feelings: WordEntry[] = [
  {
    word: 'big',
    meaning: 'adj.大的',
    us: 'bɪg',
    spell: 'big',
    tip: 'pig（猪）的 p 换成 b：一头大猪。',
    example: ['An elephant is very **big**.', '大象非常**大**。'],
    forms: [
      ['比较级', 'bigger'],
      ['最高级', 'biggest'],
    ],
    senses: [
      {
        pos: 'adj.',
        level: 'A1',
        en: 'not small',
        zh: '大的',
        examples: [['a big house', '一座大房子']],
      },
    ],
  },
  {
    word: 'small',
    meaning: 'adj.小的',
    us: 'smɔːl',
    spell: 'small',
    tip: 'all 是全部，前面加 sm 反而变小了。',
    example: ['The bird is **small** and yellow.', '这只鸟**小小的**，是黄色的。'],
    forms: [
      ['比较级', 'smaller'],
      ['最高级', 'smallest'],
    ],
    senses: [
      {
        pos: 'adj.',
        level: 'A1',
        en: 'not big',
        zh: '小的',
        examples: [['These shoes are too small.', '这双鞋太小了。']],
      },
    ],
  },
  {
    word: 'happy',
    meaning: 'adj.高兴的；快乐的',
    us: 'ˈhæp.i',
    spell: 'hap·py',
    tip: '中间两个 p，像两张笑脸。',
    example: ['I am **happy** to see you.', '见到你我很**高兴**。'],
    forms: [
      ['比较级', 'happier'],
      ['最高级', 'happiest'],
    ],
    family: { 'adv.': [['happily', '快乐地']], 'n.': [['happiness', '幸福']] },
    senses: [
      {
        pos: 'adj.',
        level: 'A1',
        en: 'feeling good, often with a smile',
        zh: '高兴的；快乐的',
        examples: [['Happy birthday!', '生日快乐！']],
      },
    ],
  },
  {
    word: 'kind',
    meaning: 'adj.友善的',
    us: 'kaɪnd',
    spell: 'kind',
    tip: 'find（找到）和 kind 押韵，i 都读 /aɪ/。',
    example: ['Our teacher is very **kind**.', '我们的老师很**和蔼**。'],
    forms: [
      ['比较级', 'kinder'],
      ['最高级', 'kindest'],
    ],
    family: { 'n.': [['kindness', '善良']] },
    senses: [
      {
        pos: 'adj.',
        level: 'A1',
        en: 'nice to other people and ready to help them',
        zh: '友善的',
        examples: [['It is kind of you to help me.', '你帮助我，真好。']],
      },
      {
        pos: 'n.',
        level: 'A2',
        en: 'a group of things that are the same in some way',
        zh: '种类',
        examples: [['What kind of fruit do you like?', '你喜欢哪种水果？']],
      },
    ],
  },
  {
    word: 'quiet',
    meaning: 'adj.安静的',
    us: 'ˈkwaɪ.ət',
    spell: 'qui·et',
    tip: 'et 在最后；写成 quite 就变成“相当”了。',
    example: ['Please be **quiet** in the library.', '在图书馆请保持**安静**。'],
    forms: [
      ['比较级', 'quieter'],
      ['最高级', 'quietest'],
    ],
    family: { 'adv.': [['quietly', '安静地']] },
    senses: [
      {
        pos: 'adj.',
        level: 'A1',
        en: 'with little or no noise',
        zh: '安静的',
        examples: [['The street is quiet at night.', '街道晚上很安静。']],
      },
    ],
  },
  {
    word: 'idea',
    meaning: 'n.主意；想法',
    us: 'aɪˈdiː.ə',
    spell: 'i·de·a',
    tip: '三个音节，重音在中间：i-DE-a。',
    example: ['That is a good **idea**!', '那是个好**主意**！'],
    forms: [['复数', 'ideas']],
    senses: [
      {
        pos: 'n.',
        level: 'A1',
        en: 'a thought about what to do',
        zh: '主意；想法',
        examples: [['I have an idea.', '我有一个主意。']],
      },
    ],
  },
  {
    word: 'dream',
    meaning: 'n.梦；梦想',
    us: 'driːm',
    spell: 'dream',
    tip: '和 ice cream（冰淇淋）的 cream 押韵，ea 读 /iː/。',
    example: ['I had a funny **dream** last night.', '我昨晚做了一个有趣的**梦**。'],
    forms: [['复数', 'dreams']],
    senses: [
      {
        pos: 'n.',
        level: 'A2',
        en: 'pictures and stories in your head while you sleep; or something that you hope for',
        zh: '梦；梦想',
        examples: [['My dream is to be a doctor.', '我的梦想是当医生。']],
      },
    ],
  },
  {
    word: 'friend',
    meaning: 'n.朋友',
    us: 'frend',
    spell: 'friend',
    tip: '结尾是 end：朋友是陪你走到最后的人。',
    example: ['Amy is my best **friend**.', '艾米是我最好的**朋友**。'],
    forms: [['复数', 'friends']],
    family: { 'adj.': [['friendly', '友好的']], 'n.': [['friendship', '友谊']] },
    senses: [
      {
        pos: 'n.',
        level: 'A1',
        en: 'a person that you know well and like',
        zh: '朋友',
        examples: [['I play with my friends after school.', '放学后我和朋友们玩。']],
      },
    ],
  },
];

export const doing: WordEntry[] = [
  {
    word: 'run',
    meaning: 'v.跑',
    us: 'rʌn',
    spell: 'run',
    tip: 'sun（太阳）的 s 换成 r：在太阳下跑步。',
    example: ['I can **run** very fast.', '我能**跑**得很快。'],
    forms: [
      ['过去式', 'ran'],
      ['现在分词', 'running'],
    ],
    family: { 'n.': [['runner', '跑步的人']] },
    senses: [
      {
        pos: 'v.',
        level: 'A1',
        en: 'to move on your legs faster than you walk',
        zh: '跑',
        examples: [['Do not run in the classroom.', '不要在教室里跑。']],
      },
    ],
  },
  {
    word: 'jump',
    meaning: 'v.跳',
    us: 'dʒʌmp',
    spell: 'jump',
    tip: 'j 像一个跳起来的小人，上面的点是他的头。',
    example: ['The rabbit can **jump** high.', '兔子能**跳**得很高。'],
    forms: [
      ['过去式', 'jumped'],
      ['现在分词', 'jumping'],
    ],
    senses: [
      {
        pos: 'v.',
        level: 'A1',
        en: 'to push yourself up off the ground with your legs',
        zh: '跳',
        examples: [['Can you jump over this box?', '你能跳过这个箱子吗？']],
      },
    ],
  },
  {
    word: 'sing',
    meaning: 'v.唱歌',
    us: 'sɪŋ',
    spell: 'sing',
    tip: 'ng 读 /ŋ/，声音从鼻子里出来。',
    example: ['We **sing** a song in class.', '我们在课上**唱**一首歌。'],
    forms: [
      ['过去式', 'sang'],
      ['现在分词', 'singing'],
    ],
    family: { 'n.': [['singer', '歌手']] },
    senses: [
      {
        pos: 'v.',
        level: 'A1',
        en: 'to make music with your voice',
        zh: '唱歌',
        examples: [['She sings very well.', '她唱歌唱得很好。']],
      },
    ],
  },
  {
    word: 'read',
    meaning: 'v.读；阅读',
    us: 'riːd',
    spell: 'read',
    tip: '过去式也写 read，但读 /red/，和 red 一样。',
    example: ['I like to **read** stories.', '我喜欢**读**故事。'],
    forms: [
      ['过去式', 'read'],
      ['现在分词', 'reading'],
    ],
    family: { 'n.': [['reader', '读者']] },
    senses: [
      {
        pos: 'v.',
        level: 'A1',
        en: 'to look at words and understand them',
        zh: '读；阅读',
        examples: [['Can you read this word?', '你会读这个词吗？']],
      },
    ],
  },
  {
    word: 'help',
    meaning: 'v.帮助',
    us: 'help',
    spell: 'help',
    tip: 'l 和 p 都要读出来：/help/。',
    example: ['I **help** my mum at home.', '我在家**帮**妈妈干活。'],
    forms: [
      ['过去式', 'helped'],
      ['现在分词', 'helping'],
    ],
    family: { 'adj.': [['helpful', '乐于助人的']] },
    senses: [
      {
        pos: 'v.',
        level: 'A1',
        en: 'to make it easier for someone to do something',
        zh: '帮助',
        examples: [['Can you help me, please?', '你能帮帮我吗？']],
      },
    ],
  },
  {
    word: 'often',
    meaning: 'adv.经常',
    us: 'ˈɔː.fən',
    spell: 'of·ten',
    tip: 'ten 是十：十次里有很多次，就是经常。t 常常不读。',
    example: ['I **often** play football.', '我**经常**踢足球。'],
    senses: [
      {
        pos: 'adv.',
        level: 'A1',
        en: 'many times',
        zh: '经常',
        examples: [['How often do you swim?', '你多久游一次泳？']],
      },
    ],
  },
  {
    word: 'always',
    meaning: 'adv.总是',
    us: 'ˈɔːl.weɪz',
    spell: 'al·ways',
    tip: 'al 加 ways（路）：每条路都这样走，就是总是。',
    example: ['My dad **always** gets up early.', '我爸爸**总是**起得很早。'],
    senses: [
      {
        pos: 'adv.',
        level: 'A1',
        en: 'every time; at all times',
        zh: '总是',
        examples: [['She is always happy.', '她总是很快乐。']],
      },
    ],
  },
  {
    word: 'today',
    meaning: 'adv.今天',
    us: 'təˈdeɪ',
    spell: 'to·day',
    tip: 'day 是一天：走到（to）的这一天（day）就是今天。',
    example: ['It is sunny **today**.', '**今天**天气晴朗。'],
    senses: [
      {
        pos: 'adv.',
        level: 'A1',
        en: 'on this day',
        zh: '今天',
        examples: [['What day is it today?', '今天星期几？']],
      },
    ],
  },
];
