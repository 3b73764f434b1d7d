/*
 * Supplies four more units in the same UnitText shape, covering weather and garden, transport,
 * clothes and home. The objects are built once when the module loads and contain no logic, so
 * correctness rests on texts, indexes and explanations agreeing with each other. Within a unit,
 * questions depend on the dialogue or passage beside them, while the sample sentences and gaps
 * stand alone. These units leave out the optional openTip, about and map entries, so a reader of
 * the data has to cope with their absence.
 */
import type { UnitText } from './unit.ts';

/**
 * The dialogue changes its weather: rain starts in the second line and the sun is back in the
 * last. The first question therefore says "at first", which makes index 1, "It is rainy.", the one
 * correct choice although "It is sunny." is true by the end. Dropping those words would leave two
 * defensible answers. The passage runs in time order through March, May and July, and the planting
 * question offers exactly those months, so only the first entry decides that right is 0. Moving an
 * event to another month affects the option, the index and the quoted explanation.
 */
export const skyAndGardenText: UnitText = {
  sentences: [
    ['The sun is bright and warm.', '太阳明亮又温暖。'],
    [
      'The moon comes out at night.',
      '月亮在晚上出来。',
      '① 在晚上用 at night。② the moon 只有一个，come 要加 s。',
    ],
    ['I can see a star over there.', '我能看见那边有一颗星星。'],
    [
      'We play in the snow in winter.',
      '冬天我们在雪地里玩。',
      '① in the snow 是“在雪里”，in winter 是“在冬天”。',
    ],
    ['There is a tall tree in the garden.', '花园里有一棵高高的树。', '① There is a … 表示某处有一个东西。'],
    ['This flower smells nice.', '这朵花很好闻。'],
  ],
  open: [
    {
      ask: 'How is the weather today?',
      zh: '今天天气怎么样？',
      answer: 'It is sunny today.',
      explain: '说天气用 It is …：sunny 晴，rainy 下雨，cloudy 多云。',
    },
    {
      ask: 'What can you see in the sky at night?',
      zh: '晚上你能在天上看见什么？',
      answer: 'I can see the moon and many stars.',
      explain: '月亮只有一个，用 the moon；星星有很多，用 stars。',
    },
    {
      ask: 'What do you do in the snow?',
      zh: '你在雪地里做什么？',
      answer: 'I make a snowman.',
      explain: '堆雪人说 make a snowman。',
    },
  ],
  gaps: [
    ['We can see the _ and stars at night.', 'moon', '晚上和星星一起出现的是 moon（月亮）。'],
    ['The _ is hot and yellow. It gives us light.', 'sun', '给我们光和热的是 sun（太阳）。'],
    ['The bird sits in the _.', 'tree', '鸟停在 tree（树）上。'],
    ['We make a snowman with white _.', 'snow', '堆雪人用的是 snow（雪）。'],
  ],
  dialogue: {
    title: 'A Rainy Day',
    ctitle: '下雨天',
    lines: [
      ['Tom', 'Look at the big, grey cloud!', '看那朵大大的乌云！'],
      ['Amy', 'Oh! It is raining now.', '哦！现在下雨了。'],
      ['Tom', "We can't play in the garden.", '我们不能在花园里玩了。'],
      ['Amy', 'But the flowers are happy. They like rain.', '可是花儿很高兴。它们喜欢雨。'],
      ['Tom', "Let's draw a picture of the garden.", '我们来画一幅花园的画吧。'],
      ['Amy', 'Good idea! I can draw the tree.', '好主意！我可以画树。'],
      ['Tom', 'Look, the sun is out again!', '看，太阳又出来了！'],
    ],
    questions: [
      {
        ask: 'How is the weather at first?',
        zh: '一开始天气怎么样？',
        options: ['It is snowy.', 'It is rainy.', 'It is sunny.'],
        right: 1,
        explain: '艾米说：It is raining now.',
      },
      {
        ask: 'Why are the flowers happy?',
        zh: '花儿为什么高兴？',
        options: ['They like rain.', 'They like snow.', 'They like Tom.'],
        right: 0,
        explain: '艾米说：They like rain.',
      },
      {
        ask: 'What can Amy draw?',
        zh: '艾米会画什么？',
        options: ['The cloud.', 'The sun.', 'The tree.'],
        right: 2,
        explain: '艾米说：I can draw the tree.',
      },
    ],
  },
  passage: {
    title: 'The Little Seed',
    ctitle: '小种子',
    lines: [
      [
        'In March, Amy puts a seed in the garden.',
        '三月，艾米把一粒种子种在花园里。',
        '月份前面用 in：in March，“在三月”。',
      ],
      [
        'The rain gives it water, and the sun keeps it warm.',
        '雨水浇灌它，太阳温暖它。',
        '①give it water 是“给它水”。②keep it warm 是“让它保持温暖”。',
      ],
      [
        'In May, there are two green leaves.',
        '五月，长出了两片绿叶。',
        'leaf 的复数是 leaves，把 f 变成 ves。',
      ],
      ['In July, a big yellow flower opens.', '七月，一朵黄色的大花开了。', '大小放在颜色前面：big yellow。'],
    ],
    questions: [
      {
        ask: 'When does Amy plant the seed?',
        zh: '艾米什么时候种下种子？',
        options: ['In March.', 'In May.', 'In July.'],
        right: 0,
        explain: '第一句：In March, Amy puts a seed in the garden.',
      },
      {
        ask: 'What keeps the seed warm?',
        zh: '什么让种子温暖？',
        options: ['The rain.', 'The sun.', 'The snow.'],
        right: 1,
        explain: '第二句：the sun keeps it warm。',
      },
      {
        ask: 'What colour is the flower?',
        zh: '花是什么颜色的？',
        options: ['Red.', 'White.', 'Yellow.'],
        right: 2,
        explain: '第四句：a big yellow flower。',
      },
    ],
  },
};

/**
 * The train question needs two times kept apart: Mum says the train leaves at nine, Tom says it is
 * eight now. With options seven, eight and nine, right is 2, and the explanation says why eight is
 * wrong, so changing either time means updating both. The sample sentence "The train leaves at
 * eight." is independent of this dialogue and need not match it. Answers may reword the source:
 * "we take a taxi to the station" becomes "They go to the station by taxi.", which fits the option
 * "By taxi." and the how-question.
 */
export const onTheRoadText: UnitText = {
  sentences: [
    ['My mum goes to work by car.', '我妈妈开车上班。', '① by 加交通工具，中间不用 a：by car。'],
    ['The bus is coming!', '公共汽车来了！'],
    ['I ride my bike in the park.', '我在公园里骑自行车。', '① 骑自行车用 ride。'],
    ['The train leaves at eight.', '火车八点开。', '① 几点钟用 at：at eight。'],
    ['The plane is in the sky.', '飞机在天上。'],
    ['I can see a ship on the sea.', '我能看见海上有一艘轮船。', '① 在海上说 on the sea。'],
  ],
  open: [
    {
      ask: 'How do you go to school?',
      zh: '你怎么去上学？',
      answer: 'I go to school by bus.',
      explain: '用 by 加交通工具；走路去说 on foot。',
    },
    {
      ask: 'Can you ride a bike?',
      zh: '你会骑自行车吗？',
      answer: 'Yes, I can. I ride it in the park.',
      explain: "Can you …? 用 Yes, I can. 或 No, I can't. 回答。",
    },
    {
      ask: 'How many wheels does a car have?',
      zh: '小汽车有几个轮子？',
      answer: 'It has four wheels.',
      explain: 'How many 问有几个，后面的东西用复数：wheels。',
    },
  ],
  gaps: [
    ['The _ flies over the clouds.', 'plane', '在云上飞的是 plane（飞机）。'],
    ['The _ is very big. It crosses the sea.', 'ship', '很大、能过海的是 ship（轮船）。'],
    ['The school _ takes forty children to school.', 'bus', '送很多孩子上学的是 school bus（校车）。'],
    ['My uncle drives a big _. It carries heavy boxes.', 'truck', '运重箱子的是 truck（卡车）。'],
  ],
  dialogue: {
    title: "Going to Grandpa's Home",
    ctitle: '去爷爷家',
    lines: [
      ['Tom', "Mum, how do we go to Grandpa's home?", '妈妈，我们怎么去爷爷家？'],
      ['Mum', 'First, we take a taxi to the station.', '我们先坐出租车去车站。'],
      ['Tom', 'And then we take the train?', '然后坐火车吗？'],
      ['Mum', 'Yes. The train leaves at nine.', '对。火车九点开。'],
      ['Tom', "It is eight o'clock now. Let's go!", '现在八点了。我们走吧！'],
      ['Mum', "Don't forget your bag, Tom.", '汤姆，别忘了你的包。'],
    ],
    questions: [
      {
        ask: 'How do they go to the station?',
        zh: '他们怎么去车站？',
        options: ['By bus.', 'By taxi.', 'By bike.'],
        right: 1,
        answer: 'They go to the station by taxi.',
        explain: '妈妈说：we take a taxi to the station。',
      },
      {
        ask: 'When does the train leave?',
        zh: '火车几点开？',
        options: ['At seven.', 'At eight.', 'At nine.'],
        right: 2,
        answer: 'The train leaves at nine.',
        explain: '妈妈说：The train leaves at nine. 八点是现在的时间。',
      },
      {
        ask: 'Where are they going?',
        zh: '他们要去哪里？',
        options: ["To Grandpa's home.", 'To school.', 'To the zoo.'],
        right: 0,
        answer: "They are going to Grandpa's home.",
        explain: '汤姆一开始就问：怎么去爷爷家？',
      },
    ],
  },
  passage: {
    title: 'The Yellow Truck',
    ctitle: '黄色的卡车',
    lines: [
      [
        'My uncle has an old yellow truck.',
        '我叔叔有一辆旧的黄色卡车。',
        '①说的是叔叔一个人，have 变成 has。②old 以元音开头，前面用 an。',
      ],
      [
        'Every morning he takes vegetables to the city.',
        '每天早上他把蔬菜运到城里。',
        'take … to … 是“把……带到……”。',
      ],
      ['Sometimes I sit next to him.', '有时候我坐在他旁边。', 'next to 是“在……旁边”，后面用 him，不用 he。'],
      [
        'We sing songs on the way, and we are never bored.',
        '我们一路唱歌，从不觉得无聊。',
        '①on the way 是“在路上”。②never 表示“从不”，放在 are 后面。',
      ],
    ],
    questions: [
      {
        ask: 'What colour is the truck?',
        zh: '卡车是什么颜色的？',
        options: ['Yellow.', 'Blue.', 'Red.'],
        right: 0,
        answer: 'It is yellow.',
        explain: '第一句：an old yellow truck。',
      },
      {
        ask: 'What does the truck carry?',
        zh: '卡车运什么？',
        options: ['Books.', 'Vegetables.', 'Bikes.'],
        right: 1,
        answer: 'It carries vegetables.',
        explain: '第二句：he takes vegetables to the city。',
      },
      {
        ask: 'What do they do on the way?',
        zh: '他们在路上做什么？',
        options: ['They sleep.', 'They read.', 'They sing.'],
        right: 2,
        answer: 'They sing songs.',
        explain: '第四句：We sing songs on the way.',
      },
    ],
  },
};

/**
 * Each gap carries a clue that narrows the choice to one garment: "round my neck" gives scarf,
 * "inside each shoe" gives sock, "on her head" gives hat. Since the article "a" fits all three,
 * removing a clue would let several words pass. The scarf questions depend on linked lines: Tom
 * has his coat and hat, cannot say where the scarf is, then sees the snowman, so He in "He is
 * wearing my scarf." means the snowman and right is 0. Questions in this unit have no separate
 * answer sentence, so the selected option serves as the answer.
 */
export const clothesText: UnitText = {
  sentences: [
    ['This hat is for my dad.', '这顶帽子是给我爸爸的。'],
    ['He wears a white shirt to school.', '他穿白衬衫上学。', '① 说的是 he，wear 要加 s：wears。'],
    ['Put on your coat. It is cold.', '穿上外套。天很冷。', '① put on 是“穿上”，take off 是“脱下”。'],
    ['Her new dress is pink.', '她的新裙子是粉色的。', '① her 是“她的”。'],
    ["I can't find my other sock.", '我找不到另一只袜子。'],
    ['It is raining. Take an umbrella.', '下雨了。带上一把雨伞。', '① umbrella 以元音开头，前面用 an。'],
  ],
  open: [
    {
      ask: 'What are you wearing today?',
      zh: '你今天穿什么？',
      answer: 'I am wearing a blue shirt.',
      explain: '说现在穿着什么，用 I am wearing …。',
    },
    {
      ask: 'What do you wear when it is cold?',
      zh: '天冷时你穿什么？',
      answer: 'I wear a coat and a scarf.',
      explain: '外套是 coat，围巾是 scarf。',
    },
    {
      ask: 'What do you need on a rainy day?',
      zh: '下雨天你需要什么？',
      answer: 'I need an umbrella.',
      explain: 'umbrella 以元音开头，前面用 an。',
    },
  ],
  gaps: [
    ['It is raining. Where is my _?', 'umbrella', '下雨要用 umbrella（雨伞）。'],
    ['It is cold. I wear a _ round my neck.', 'scarf', '天冷时围在脖子上的是 scarf（围巾）。'],
    ['I wear a soft _ inside each shoe.', 'sock', '穿在鞋子里面、软软的是 sock（袜子）。'],
    ['She wears a _ on her head.', 'hat', '戴在头上的是 hat（帽子）。'],
  ],
  dialogue: {
    title: 'A Cold Morning',
    ctitle: '寒冷的早晨',
    lines: [
      ['Mum', 'It is very cold today, Tom.', '汤姆，今天很冷。'],
      ['Tom', 'I have my coat and my hat.', '我穿了外套，戴了帽子。'],
      ['Mum', 'Good. Where is your scarf?', '很好。你的围巾呢？'],
      ['Tom', "I don't know. It isn't on my bed.", '我不知道。不在我床上。'],
      ['Mum', 'Oh, look at the snowman!', '哦，看那个雪人！'],
      ['Tom', 'Ha ha! He is wearing my scarf.', '哈哈！他围着我的围巾呢。'],
    ],
    questions: [
      {
        ask: 'How is the weather?',
        zh: '天气怎么样？',
        options: ['It is hot.', 'It is cold.', 'It is warm.'],
        right: 1,
        explain: '妈妈说：It is very cold today.',
      },
      {
        ask: "What can't Tom find?",
        zh: '汤姆找不到什么？',
        options: ['His coat.', 'His hat.', 'His scarf.'],
        right: 2,
        explain: '妈妈问围巾在哪里，汤姆说不知道。',
      },
      {
        ask: 'Who is wearing the scarf?',
        zh: '谁围着围巾？',
        options: ['The snowman.', 'Mum.', 'Amy.'],
        right: 0,
        explain: '汤姆说：He is wearing my scarf. 这里的 He 是雪人。',
      },
    ],
  },
  passage: {
    title: 'The Red Shoes',
    ctitle: '红鞋子',
    lines: [
      ['Amy has a pair of red shoes.', '艾米有一双红鞋子。', 'a pair of 是“一双”，后面跟复数名词。'],
      ['They are too small for her now.', '现在她穿着太小了。', 'too 表示“太……”，放在形容词前面。'],
      [
        'She cleans them and gives them to her little sister.',
        '她把鞋子擦干净，送给了妹妹。',
        'give … to … 是“把……给……”。',
      ],
      ['Her sister wears them every day.', '妹妹每天都穿。', 'every day 是“每天”，分成两个词写。'],
    ],
    questions: [
      {
        ask: 'What colour are the shoes?',
        zh: '鞋子是什么颜色的？',
        options: ['Black.', 'Red.', 'White.'],
        right: 1,
        explain: '第一句：a pair of red shoes。',
      },
      {
        ask: "Why can't Amy wear them now?",
        zh: '艾米现在为什么不能穿了？',
        options: ['They are too small.', 'They are too big.', 'They are dirty.'],
        right: 0,
        explain: '第二句：They are too small for her now.',
      },
      {
        ask: 'Who wears them now?',
        zh: '现在谁穿这双鞋？',
        options: ['Her friend.', 'Her mum.', 'Her sister.'],
        right: 2,
        explain: '第四句：Her sister wears them every day.',
      },
    ],
  },
};

/**
 * The answer field is optional per question, not per unit: the last two passage questions omit it,
 * and their options, such as "It sings every hour.", are already full sentences. Code reading it
 * has to handle both cases within one list. The clock's age uses similar-sounding choices, Eight,
 * Eighteen and Eighty, with right at 2, and the explanation separates eighty from eighteen. The
 * kite question is inferred rather than quoted: it is windy, Amy has a kite and they leave for the
 * park, so all three facts must stay in the dialogue for option 2 to hold.
 */
export const atHomeText: UnitText = {
  sentences: [
    ['We live in a small house.', '我们住在一座小房子里。'],
    ['Close the door, please.', '请关门。', '① close 是“关”，open 是“开”。'],
    ['The cat is sitting by the window.', '猫正坐在窗边。', '① by the window 是“在窗边”。'],
    ['My bed is next to the wall.', '我的床挨着墙。', '① next to 表示“紧挨着”。'],
    ['There is a clock on the wall.', '墙上有一个时钟。'],
    ['My kite is under the bed.', '我的风筝在床底下。', '① under 表示“在……下面”。'],
  ],
  open: [
    {
      ask: 'What is in your bedroom?',
      zh: '你的卧室里有什么？',
      answer: 'There is a bed and a lamp in my bedroom.',
      explain: '用 There is … 说明房间里有什么。',
    },
    {
      ask: 'What time do you go to bed?',
      zh: '你几点睡觉？',
      answer: 'I go to bed at nine.',
      explain: '几点钟用 at：at nine。',
    },
    {
      ask: 'Where do you fly your kite?',
      zh: '你在哪里放风筝？',
      answer: 'I fly my kite in the park.',
      explain: '放风筝说 fly a kite。',
    },
  ],
  gaps: [
    ['I need more light on my desk. Turn on the _, please.', 'lamp', '书桌上要亮一点，就开 lamp（台灯）。'],
    ['I am tired. I go to _.', 'bed', '累了就去睡觉：go to bed。'],
    ['What time is it? Look at the _.', 'clock', '看时间要看 clock（时钟）。'],
    ['It is windy. We can fly a _.', 'kite', '有风时可以放 kite（风筝）。'],
  ],
  dialogue: {
    title: 'A New Home',
    ctitle: '新家',
    lines: [
      ['Amy', 'Welcome to my new home, Tom!', '欢迎来我的新家，汤姆！'],
      ['Tom', 'Thank you. Your house is beautiful.', '谢谢。你的房子真漂亮。'],
      ['Amy', 'This is my room. The bed is new.', '这是我的房间。床是新的。'],
      ['Tom', 'I like the big window.', '我喜欢这扇大窗户。'],
      ['Amy', 'Me too. I can see the park from here.', '我也喜欢。我从这里能看见公园。'],
      ['Tom', 'It is windy. Do you have a kite?', '有风。你有风筝吗？'],
      ['Amy', "Yes! Let's go to the park.", '有！我们去公园吧。'],
    ],
    questions: [
      {
        ask: 'What is new in the room?',
        zh: '房间里什么是新的？',
        options: ['The lamp.', 'The bed.', 'The clock.'],
        right: 1,
        answer: 'The bed is new.',
        explain: '艾米说：The bed is new.',
      },
      {
        ask: 'What can Amy see from the window?',
        zh: '艾米从窗户能看见什么？',
        options: ['The park.', 'The school.', 'The river.'],
        right: 0,
        answer: 'She can see the park.',
        explain: '艾米说：I can see the park from here.',
      },
      {
        ask: 'What will they do in the park?',
        zh: '他们去公园做什么？',
        options: ['Ride bikes.', 'Play football.', 'Fly a kite.'],
        right: 2,
        answer: 'They will fly a kite.',
        explain: '有风，艾米又有风筝，他们去放风筝。',
      },
    ],
  },
  passage: {
    title: 'The Old Clock',
    ctitle: '老时钟',
    lines: [
      [
        'There is an old clock in our house.',
        '我们家有一个老时钟。',
        'There is … 表示“有……”，后面跟单数名词。',
      ],
      ['It is eighty years old!', '它已经八十岁了！', '… years old 表示“……岁”，两岁以上 year 加 s。'],
      ['It is always five minutes slow.', '它总是慢五分钟。', 'always 表示“总是”，放在 is 后面。'],
      [
        'But we love it, because it sings a song every hour.',
        '但是我们很喜欢它，因为它每个小时都会唱一首歌。',
        '①because 说明原因。②hour 的 h 不发音。',
      ],
    ],
    questions: [
      {
        ask: 'How old is the clock?',
        zh: '时钟多少岁了？',
        options: ['Eight years old.', 'Eighteen years old.', 'Eighty years old.'],
        right: 2,
        answer: 'It is eighty years old!',
        explain: '第二句：eighty years old。注意 eighty 是八十，eighteen 是十八。',
      },
      {
        ask: 'Is the clock right?',
        zh: '时钟准吗？',
        options: ['No, it is five minutes slow.', 'No, it is an hour slow.', 'Yes, it is always right.'],
        right: 0,
        explain: '第三句：It is always five minutes slow.',
      },
      {
        ask: 'Why do they love it?',
        zh: '他们为什么喜欢它？',
        options: ['It is new.', 'It sings every hour.', 'It is very small.'],
        right: 1,
        explain: '第四句：it sings a song every hour。',
      },
    ],
  },
};
