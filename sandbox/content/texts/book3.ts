import type { UnitText } from './unit.ts';

/** Written as schoolbooks print it: short forms, hyphens, times, prices, accents, quotation marks and long sentences. */
export const myWeekText: UnitText = {
  sentences: [
    [
      "My mum's favourite T-shirt is green.",
      '我妈妈最喜欢的 T 恤衫是绿色的。',
      "①My mum's 是“我妈妈的”。②favourite 是“最喜欢的”。",
    ],
    ["We play ping-pong at four o'clock.", '我们四点钟打乒乓球。', "①几点钟用 at：at four o'clock。"],
    ["How much is this T-shirt? It's ¥89.", '这件 T 恤衫多少钱？八十九元。', '①问价钱用 How much is …?'],
    ["Let's meet at the café at 10:30.", '我们十点半在咖啡馆见面吧。', "①Let's 就是 Let us，“我们……吧”。"],
    ["I'd like twenty-one cakes for my father's party.", '我想要二十一个蛋糕，给我父亲的聚会用。'],
    ["My mother can't ride a bicycle, but I can.", '我母亲不会骑自行车，但是我会。'],
  ],
  open: [
    {
      ask: 'What are they doing in the picture?',
      zh: '图上的人在做什么？',
      answer: "They're playing ping-pong.",
      explain: "正在做的事用 They're …ing 来说。",
      about: { word: 'ping-pong', example: "She's riding a bike." },
    },
    {
      ask: "What's your favourite colour?",
      zh: '你最喜欢什么颜色？',
      answer: 'My favourite colour is blue.',
      explain: '用 My favourite colour is … 回答。',
    },
    {
      ask: 'What time do you get up?',
      zh: '你几点起床？',
      answer: 'I get up at 7:30.',
      explain: '几点用 at，7:30 读作 seven thirty。',
    },
  ],
  gaps: [
    ["Let's have some cake at the _.", 'café', '吃蛋糕、喝饮料的地方是 café（咖啡馆）。'],
    ["It's eight _. Time for school!", "o'clock", "几点整说 … o'clock。"],
    ['I wear a white _ for P.E.', 'T-shirt', '上体育课时穿的是 T-shirt（T 恤衫），T 和 s 中间有一横。'],
    ['Twenty and one is _.', 'twenty-one', '二十加一是 twenty-one（二十一）。'],
  ],
  dialogue: {
    title: 'At the Café',
    ctitle: '在咖啡馆',
    lines: [
      ['Mum', "It's nearly four o'clock. Would you like something to drink?", '快四点了。你们想喝点什么吗？'],
      ['Amy', "Yes, please! I'd like some orange juice.", '好的！我想喝橙汁。'],
      ['Tom', "I'd like some milk. And how much is this cake?", '我想喝牛奶。这个蛋糕多少钱？'],
      ['Dad', "It's ¥21. That's OK.", '二十一元。可以。'],
      ['Amy', "Look – T-shirts! They're only ¥89.", '看，T 恤衫！只要八十九元。'],
      ['Mum', "You've got a T-shirt. Can't you wear it for P.E.?", '你有一件 T 恤衫了。体育课不能穿它吗？'],
      ['Amy', "I can't, Mum. It's too small!", '不能，妈妈。它太小了！'],
      [
        'Dad',
        'All right. Two drinks, one cake and a T-shirt, please.',
        '好吧。请来两杯饮料、一个蛋糕和一件 T 恤衫。',
      ],
    ],
    questions: [
      {
        ask: 'What time is it?',
        zh: '几点了？',
        options: ["Nearly two o'clock.", "Nearly four o'clock.", "Nearly five o'clock."],
        right: 1,
        explain: "妈妈说：It's nearly four o'clock.",
      },
      {
        ask: 'How much is the cake?',
        zh: '蛋糕多少钱？',
        options: ['¥21.', '¥89.', '¥12.'],
        right: 0,
        explain: "爸爸说：It's ¥21.",
      },
      {
        ask: "Why can't Amy wear her old T-shirt?",
        zh: '艾米为什么不能穿旧的 T 恤衫？',
        options: ["It's too big.", "It's green.", "It's too small."],
        right: 2,
        explain: "艾米说：It's too small!",
      },
    ],
  },
  passage: {
    title: 'My Week',
    ctitle: '我的一周',
    lines: [
      [
        "Hi, I'm Amy, and I'm in Class 3, Grade 5.",
        '嗨，我是艾米，我在五年级三班。',
        '先说班，再说年级，Class 和 Grade 都要大写。',
      ],
      [
        'On Monday we have P.E. at 2:30 p.m., and I wear my old T-shirt.',
        '星期一下午两点半我们有体育课，我穿我的旧 T 恤衫。',
        '①星期几用 on，几点用 at。②p.m. 是“下午”，a.m. 是“上午”。',
      ],
      [
        'On Wednesday I play ping-pong with twenty-one students from our school.',
        '星期三我和学校里的二十一名学生一起打乒乓球。',
      ],
      [
        "On Saturday my mother and I walk to the café near the park, and my father comes by bicycle because it's only ten minutes from our home.",
        '星期六我和妈妈走路去公园附近的咖啡馆，爸爸骑自行车来，因为那里离我们家只有十分钟。',
        '①by bicycle 是“骑自行车”，中间没有 a。②because 后面说原因。',
      ],
      ['“Would you like a cake?” he always asks.', '“你想吃蛋糕吗？”他总是问。'],
      ['It’s my favourite day of the week!', '那是我一周里最喜欢的一天！'],
    ],
    map: [
      ['我的学校', 3],
      ['我的周末', 3],
    ],
    questions: [
      {
        ask: 'When does Amy have P.E.?',
        zh: '艾米什么时候有体育课？',
        options: ['On Monday at 2:30 p.m.', 'On Monday at 2:30 a.m.', 'On Wednesday.'],
        right: 0,
        explain: '第二句：On Monday we have P.E. at 2:30 p.m.',
      },
      {
        ask: 'How does her father get to the café?',
        zh: '她爸爸怎么去咖啡馆？',
        options: ['By car.', 'By bicycle.', 'He walks.'],
        right: 1,
        explain: '第四句：my father comes by bicycle',
      },
      {
        ask: "What's Amy's favourite day?",
        zh: '艾米最喜欢星期几？',
        options: ['Monday.', 'Wednesday.', 'Saturday.'],
        right: 2,
        explain: '星期六去咖啡馆，那是她最喜欢的一天。',
      },
    ],
  },
};
