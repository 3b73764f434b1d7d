/*
 * Holds four English reading units for Chinese speakers as plain constants: sample sentences, open
 * questions, gap fills, a dialogue and a short passage, with Chinese translations and hints.
 * Nothing runs here except building the objects, and the type import is erased at compile time, so
 * only the annotation ties the data to UnitText. Much of the data is positional: tuple slots carry
 * meaning by order, and numeric answers point into neighbouring arrays. Importers share the same
 * mutable objects, because const fixes only the binding, so a change made by one importer is seen
 * by the others.
 */
import type { UnitText } from './unit.ts';

export const fruitText: UnitText = {
  sentences: [
    ['I like apples.', '我喜欢苹果。', '① like 后面说一类东西时用复数：apples。'],
    ['This is a yellow banana.', '这是一根黄色的香蕉。', '① This is … 用来介绍近处的一个东西。'],
    ['The pear is sweet.', '这个梨很甜。'],
    [
      'Do you want an orange?',
      '你想要一个橙子吗？',
      "① orange 以元音开头，前面用 an。② Do you …? 用 Yes, I do. 或 No, I don't. 回答。",
    ],
    ['The lemon is sour.', '这个柠檬很酸。'],
    ['We eat watermelon in summer.', '我们夏天吃西瓜。', '① 在某个季节用 in：in summer。'],
  ],
  openTip: '先看清题目问的是什么，再用完整的句子回答。',
  open: [
    {
      ask: 'What can you see in the picture?',
      zh: '你在图上看见了什么？',
      answer: 'I can see a green apple and a red apple.',
      explain: '用 I can see … 回答，把看到的东西和它的颜色说出来。',
      about: { word: 'apple', example: 'I can see two yellow bananas.' },
    },
    {
      ask: 'What fruit do you like?',
      zh: '你喜欢什么水果？',
      answer: 'I like apples and bananas.',
      explain: '用 I like … 回答，水果用复数。',
    },
    {
      ask: 'What colour is a banana?',
      zh: '香蕉是什么颜色的？',
      answer: 'It is yellow.',
      explain: '前面说过的一个东西用 it 代替。',
    },
    {
      ask: 'Is a lemon sweet?',
      zh: '柠檬是甜的吗？',
      answer: "No, it isn't. It is sour.",
      explain: "Is …? 的否定回答是 No, it isn't.",
    },
  ],
  gaps: [
    ['I eat an _ every day.', 'apple', '前面是 an，所以填以元音开头的 apple。'],
    ['The monkey likes the yellow _.', 'banana', '猴子喜欢的黄色水果是 banana（香蕉）。'],
    ['The _ is yellow and very sour.', 'lemon', '黄黄的、很酸的水果是 lemon（柠檬）。'],
    [
      'A _ is big and green. It is red inside.',
      'watermelon',
      '又大又绿、里面是红色的是 watermelon（西瓜）。',
    ],
  ],
  dialogue: {
    title: 'At the Fruit Shop',
    ctitle: '在水果店',
    lines: [
      ['Mum', 'Look at the fruit, Amy!', '艾米，看这些水果！'],
      ['Amy', 'Wow! The peaches are pink.', '哇！桃子是粉色的。'],
      ['Mum', 'Do you like peaches?', '你喜欢桃子吗？'],
      ['Amy', 'Yes, I do. And I like grapes, too.', '是的，喜欢。我也喜欢葡萄。'],
      ['Mum', 'OK. Four peaches and some grapes.', '好的。四个桃子和一些葡萄。'],
      ['Amy', 'Can we buy a watermelon?', '我们可以买一个西瓜吗？'],
      ['Mum', 'It is very big. Can you carry it?', '它很大。你拿得动吗？'],
      ['Amy', 'No, but Dad can!', '我拿不动，不过爸爸可以！'],
    ],
    questions: [
      {
        ask: 'What colour are the peaches?',
        zh: '桃子是什么颜色的？',
        options: ['Pink.', 'Green.', 'Yellow.'],
        right: 0,
        explain: '艾米说：The peaches are pink.',
      },
      {
        ask: 'How many peaches do they buy?',
        zh: '她们买几个桃子？',
        options: ['Two.', 'Three.', 'Four.'],
        right: 2,
        explain: '妈妈说：Four peaches and some grapes.',
      },
      {
        ask: 'Who can carry the watermelon?',
        zh: '谁拿得动西瓜？',
        options: ['Amy.', 'Dad.', 'Tom.'],
        right: 1,
        explain: '艾米说：No, but Dad can!',
      },
    ],
  },
  passage: {
    title: 'My Fruit Salad',
    ctitle: '我的水果沙拉',
    lines: [
      [
        'I make a fruit salad with my dad.',
        '我和爸爸一起做水果沙拉。',
        '①make 是“做”，make a salad 是“做沙拉”。②with 表示“和……一起”。',
      ],
      [
        'We have two apples, a banana and an orange.',
        '我们有两个苹果、一根香蕉和一个橙子。',
        '①apples 是两个，所以加 s。②orange 以元音开头，前面用 an。',
      ],
      [
        'Dad cuts the fruit, and I put it in a big bowl.',
        '爸爸切水果，我把水果放进一个大碗里。',
        '①Dad 是一个人，cut 要加 s。②put … in … 是“把……放进……”。',
      ],
      [
        'The salad is sweet and yummy.',
        '沙拉又甜又好吃。',
        '说东西怎么样，把 sweet、yummy 这样的词放在 is 后面。',
      ],
    ],
    map: [
      ['准备水果', 2],
      ['动手做沙拉', 1],
      ['尝一尝', 1],
    ],
    questions: [
      {
        ask: 'Who makes the salad?',
        zh: '谁做沙拉？',
        options: ['The child and Mum.', 'The child and Dad.', 'The teacher.'],
        right: 1,
        explain: '第一句：I make a fruit salad with my dad.',
      },
      {
        ask: 'How many apples do they have?',
        zh: '他们有几个苹果？',
        options: ['One.', 'Two.', 'Four.'],
        right: 1,
        explain: '第二句：two apples。',
      },
      {
        ask: 'Where is the fruit?',
        zh: '水果放在哪里？',
        options: ['In a cup.', 'In a bag.', 'In a bowl.'],
        right: 2,
        explain: '第三句：I put it in a big bowl.',
      },
    ],
  },
};

export const animalsText: UnitText = {
  sentences: [
    ['I have a black cat.', '我有一只黑猫。', '① have 表示“有”；颜色放在东西的前面：a black cat。'],
    ['My dog can run fast.', '我的狗跑得很快。', '① can 后面的动作用原来的样子：can run。'],
    ['The rabbit has long ears.', '兔子有长长的耳朵。', '① 说的是一只兔子，“有”用 has。'],
    ['The duck is in the water.', '鸭子在水里。'],
    ['The panda is eating bamboo.', '熊猫正在吃竹子。', '① is eating 表示现在正在做。'],
    ['An elephant is big and grey.', '大象又大又灰。', '① elephant 以元音开头，前面用 an。'],
  ],
  open: [
    {
      ask: 'How many ducks can you see?',
      zh: '你能看见几只鸭子？',
      answer: 'I can see three ducks.',
      explain: 'How many 问数量，先说数字，后面的动物用复数。',
      about: { word: 'duck', example: 'I can see two pandas.' },
    },
    {
      ask: 'What animal do you like?',
      zh: '你喜欢什么动物？',
      answer: 'I like pandas.',
      explain: '用 I like … 回答，动物用复数。',
    },
    {
      ask: 'Can a duck swim?',
      zh: '鸭子会游泳吗？',
      answer: 'Yes, it can.',
      explain: "Can …? 用 Yes, it can. 或 No, it can't. 回答。",
    },
    {
      ask: 'What does a monkey eat?',
      zh: '猴子吃什么？',
      answer: 'It eats bananas.',
      explain: '说的是 it，eat 要加 s：eats。',
    },
  ],
  gaps: [
    ['The _ has a long nose.', 'elephant', '长鼻子的动物是 elephant（大象）。'],
    ['The _ is black and white. It eats bamboo.', 'panda', '黑白相间、吃竹子的是 panda（熊猫）。'],
    ['My _ likes fish and milk.', 'cat', '喜欢鱼和牛奶的是 cat（猫）。'],
    ['The _ is in the tree. It has a banana.', 'monkey', '在树上拿着香蕉的是 monkey（猴子）。'],
  ],
  dialogue: {
    title: 'At the Zoo',
    ctitle: '在动物园',
    lines: [
      ['Tom', 'Dad, look! What is that?', '爸爸，看！那是什么？'],
      ['Dad', 'It is a tiger. It is sleeping.', '那是老虎。它在睡觉。'],
      ['Tom', 'Where are the monkeys?', '猴子们在哪里？'],
      ['Dad', 'They are in the trees.', '它们在树上。'],
      ['Tom', 'I can see three monkeys.', '我能看见三只猴子。'],
      ['Dad', 'Do you want to see the pandas?', '你想看熊猫吗？'],
      ['Tom', 'Yes! Pandas are my favourite animals.', '想！熊猫是我最喜欢的动物。'],
    ],
    questions: [
      {
        ask: 'What is the tiger doing?',
        zh: '老虎在做什么？',
        options: ['Eating.', 'Sleeping.', 'Running.'],
        right: 1,
        answer: 'It is sleeping.',
        explain: '爸爸说：It is sleeping.',
      },
      {
        ask: 'How many monkeys can Tom see?',
        zh: '汤姆看见了几只猴子？',
        options: ['Two.', 'Three.', 'Five.'],
        right: 1,
        answer: 'He can see three monkeys.',
        explain: '汤姆说：I can see three monkeys.',
      },
      {
        ask: "What are Tom's favourite animals?",
        zh: '汤姆最喜欢什么动物？',
        options: ['Tigers.', 'Monkeys.', 'Pandas.'],
        right: 2,
        answer: 'Pandas are his favourite animals.',
        explain: '汤姆说：Pandas are my favourite animals.',
      },
    ],
  },
  passage: {
    title: 'Momo the Rabbit',
    ctitle: '小兔子莫莫',
    lines: [
      [
        'I have a white rabbit. Her name is Momo.',
        '我有一只白兔。她的名字叫莫莫。',
        '①颜色放在名词前面：a white rabbit。②her 是“她的”。',
      ],
      [
        'Momo lives in a small house in our garden.',
        '莫莫住在我们花园的小房子里。',
        '说的是 Momo 一只兔子，live 要加 s。',
      ],
      [
        'She likes carrots, but she does not like bread.',
        '她喜欢胡萝卜，但是不喜欢面包。',
        '①but 表示“但是”。②does not 后面的 like 不加 s。',
      ],
      [
        'Every afternoon we play together.',
        '每天下午我们一起玩。',
        'every 后面用单数名词：every afternoon，“每天下午”。',
      ],
    ],
    questions: [
      {
        ask: 'What colour is Momo?',
        zh: '莫莫是什么颜色的？',
        options: ['White.', 'Black.', 'Brown.'],
        right: 0,
        answer: 'She is white.',
        explain: '第一句：I have a white rabbit.',
      },
      {
        ask: 'Where does Momo live?',
        zh: '莫莫住在哪里？',
        options: ['At school.', 'In the garden.', 'At the zoo.'],
        right: 1,
        answer: 'She lives in the garden.',
        explain: '第二句：in a small house in our garden。',
      },
      {
        ask: 'What does Momo like?',
        zh: '莫莫喜欢吃什么？',
        options: ['Bread.', 'Fish.', 'Carrots.'],
        right: 2,
        answer: 'She likes carrots.',
        explain: '第三句：She likes carrots.',
      },
    ],
  },
};

/**
 * Dialogue lines put the speaker first, then English, then Chinese, whereas passage lines start
 * with the English and end with a note, so the two tuple kinds cannot be swapped. This dialogue
 * has three speakers, so code that shows it cannot assume two alternating voices. Some wrong
 * options are chosen to sound close: for forty desks the choices are Fourteen, Forty and Four,
 * right is 1, and the explanation contrasts forty with fourteen. Changing the number in the
 * passage means changing that option set and the explanation together. The "eraser" gap relies on
 * the "an" before it.
 */
export const schoolText: UnitText = {
  sentences: [
    ['This is my English book.', '这是我的英语书。', '① my 是“我的”，后面直接跟东西。'],
    ['I have a new pencil.', '我有一支新铅笔。'],
    ['The ruler is on the desk.', '尺子在书桌上。', '① on 表示“在……上面”。'],
    ['My bag is heavy today.', '我的书包今天很重。'],
    ['Please sit on your chair.', '请坐在你的椅子上。', '① please 表示“请”，后面的动作用原来的样子。'],
    ['May I use your eraser?', '我可以用你的橡皮吗？', '① May I …? 是有礼貌的请求。'],
  ],
  open: [
    {
      ask: 'What is on the desk?',
      zh: '书桌上有什么？',
      answer: 'There is a green book and a pencil on the desk.',
      explain: '说“有”什么东西，用 There is …；只有一个就加 a。',
      about: { word: 'desk', example: 'There is a red chair by the desk.' },
    },
    {
      ask: 'What is in your bag?',
      zh: '你的书包里有什么？',
      answer: 'There are two books and a pencil in my bag.',
      explain: '说“有”什么东西，用 There is … 或 There are …。',
    },
    {
      ask: 'What do you write with?',
      zh: '你用什么写字？',
      answer: 'I write with a pencil.',
      explain: '“用”什么工具，说 with a pencil。',
    },
    {
      ask: 'Where is your desk?',
      zh: '你的书桌在哪里？',
      answer: 'It is by the window.',
      explain: 'Where 问地方；by the window 是“在窗边”。',
    },
  ],
  gaps: [
    ['I draw a line with a _.', 'ruler', '画线用 ruler（尺子）。'],
    ['This is wrong. I need an _.', 'eraser', '写错了要用 eraser（橡皮），前面是 an。'],
    ['I carry my books to school in a _.', 'bag', '带书上学用 bag（书包）。'],
    ['Please sit on the _ by your desk.', 'chair', '书桌旁边可以坐的是 chair（椅子）。'],
  ],
  dialogue: {
    title: 'Where Is My Pencil?',
    ctitle: '我的铅笔在哪里？',
    lines: [
      ['Teacher', 'Good morning, class. Take out your pencils, please.', '同学们，早上好。请拿出铅笔。'],
      ['Tom', 'Oh no! Where is my pencil?', '哦，糟了！我的铅笔在哪里？'],
      ['Amy', 'Is it in your bag?', '在你的书包里吗？'],
      ['Tom', "No, it isn't.", '不，不在。'],
      ['Amy', 'Look! It is under your chair.', '看！它在你的椅子下面。'],
      ['Tom', 'Thank you, Amy!', '谢谢你，艾米！'],
      ['Amy', "You're welcome.", '不客气。'],
    ],
    questions: [
      {
        ask: 'What is Tom looking for?',
        zh: '汤姆在找什么？',
        options: ['His pencil.', 'His ruler.', 'His book.'],
        right: 0,
        explain: '汤姆说：Where is my pencil?',
      },
      {
        ask: 'Where is it?',
        zh: '它在哪里？',
        options: ['In his bag.', 'On the desk.', 'Under his chair.'],
        right: 2,
        explain: '艾米说：It is under your chair.',
      },
      {
        ask: 'Who finds it?',
        zh: '谁找到了它？',
        options: ['The teacher.', 'Amy.', 'Dad.'],
        right: 1,
        explain: '艾米先看见了铅笔，汤姆向她道谢。',
      },
    ],
  },
  passage: {
    title: 'Our Classroom',
    ctitle: '我们的教室',
    lines: [
      ['Our classroom is big and bright.', '我们的教室又大又明亮。', 'our 是“我们的”，后面跟名词。'],
      [
        'There are forty desks and forty chairs.',
        '有四十张书桌和四十把椅子。',
        'There are … 表示“有……”，后面跟复数名词。',
      ],
      ['We have many books by the window.', '窗边有很多书。', '①many 后面跟复数名词。②by 表示“在……旁边”。'],
      [
        'After class, we read there and talk about the stories.',
        '下课后，我们在那里看书，聊书里的故事。',
        '①after class 是“下课后”。②talk about 是“谈论”。',
      ],
    ],
    questions: [
      {
        ask: 'How many desks are there?',
        zh: '有多少张书桌？',
        options: ['Fourteen.', 'Forty.', 'Four.'],
        right: 1,
        explain: '第二句：forty desks。注意 forty 是四十，fourteen 是十四。',
      },
      {
        ask: 'Where are the books?',
        zh: '书在哪里？',
        options: ['By the window.', 'By the door.', 'Under the desks.'],
        right: 0,
        explain: '第三句：many books by the window。',
      },
      {
        ask: 'What do the children do after class?',
        zh: '孩子们下课后做什么？',
        options: ['They sing.', 'They run.', 'They read.'],
        right: 2,
        explain: '最后一句：we read there。',
      },
    ],
  },
};

/**
 * Gap words are stored in the exact form the sentence needs, not as dictionary forms: "noodles" is
 * plural because the next sentence says "They are long and thin", while "egg" stays singular to
 * agree with "comes". In the dialogue Dad offers orange or apple juice, so both appear among the
 * options, and only Amy's reply settles it: right is 2, "Apple juice." Keep that reply if the
 * conversation is edited, or the question loses its single answer. Strings containing an
 * apostrophe use double quotes, which avoids escaping. The open list has three entries here, so
 * its length must not be assumed.
 */
export const foodText: UnitText = {
  sentences: [
    [
      'I have bread and milk for breakfast.',
      '我早餐吃面包、喝牛奶。',
      '① have … for breakfast 表示“早餐吃……”。',
    ],
    ['There is an egg in the bowl.', '碗里有一个鸡蛋。', '① egg 以元音开头，前面用 an。'],
    [
      'Would you like some rice?',
      '你想来点米饭吗？',
      '① Would you like …? 是有礼貌的询问。② rice 不能一个一个地数，用 some。',
    ],
    ['My cat wants the fish.', '我的猫想吃那条鱼。'],
    ['This cake is for you.', '这块蛋糕是给你的。'],
    [
      'I drink a glass of juice.',
      '我喝一杯果汁。',
      '① juice 不能一个一个地数，“一杯果汁”说 a glass of juice。',
    ],
  ],
  open: [
    {
      ask: 'What do you have for breakfast?',
      zh: '你早餐吃什么？',
      answer: 'I have an egg and some milk.',
      explain: '用 I have … 回答；milk 不能一个一个地数，用 some。',
    },
    {
      ask: 'Do you like noodles?',
      zh: '你喜欢面条吗？',
      answer: 'Yes, I do. I like beef noodles.',
      explain: "Do you …? 用 Yes, I do. 或 No, I don't. 回答。",
    },
    {
      ask: 'What would you like to drink?',
      zh: '你想喝什么？',
      answer: "I'd like some orange juice, please.",
      explain: "I'd like … 就是 I would like …，“我想要……”。",
    },
  ],
  gaps: [
    ['I drink a cup of _ before bed.', 'milk', '睡前喝的是 milk（牛奶）。'],
    ['It is my birthday. We eat a big _.', 'cake', '生日吃 cake（蛋糕）。'],
    ['We have _ with beef. They are long and thin.', 'noodles', '又长又细的是 noodles（面条）。'],
    ['The _ comes from a hen.', 'egg', '母鸡下的是 egg（鸡蛋）。'],
  ],
  dialogue: {
    title: 'Lunch Time',
    ctitle: '午餐时间',
    lines: [
      ['Amy', "I'm hungry! What is for lunch?", '我饿了！午饭吃什么？'],
      ['Dad', 'We have fish and rice.', '我们吃鱼和米饭。'],
      ['Amy', 'Can I have some juice, too?', '我也可以喝点果汁吗？'],
      ['Dad', 'Sure. Orange juice or apple juice?', '当然。橙汁还是苹果汁？'],
      ['Amy', 'Apple juice, please.', '请给我苹果汁。'],
      ['Dad', 'Here you are. Wash your hands first!', '给你。先洗手！'],
      ['Amy', 'OK, Dad. Thank you.', '好的，爸爸。谢谢。'],
    ],
    questions: [
      {
        ask: 'What is for lunch?',
        zh: '午饭吃什么？',
        options: ['Fish and rice.', 'Eggs and bread.', 'Noodles.'],
        right: 0,
        answer: 'They have fish and rice.',
        explain: '爸爸说：We have fish and rice.',
      },
      {
        ask: 'What does Amy drink?',
        zh: '艾米喝什么？',
        options: ['Milk.', 'Orange juice.', 'Apple juice.'],
        right: 2,
        answer: 'She drinks apple juice.',
        explain: '艾米说：Apple juice, please.',
      },
      {
        ask: 'What must Amy do first?',
        zh: '艾米必须先做什么？',
        options: ['Do her homework.', 'Wash her hands.', 'Call Mum.'],
        right: 1,
        answer: 'She must wash her hands.',
        explain: '爸爸说：Wash your hands first!',
      },
    ],
  },
  passage: {
    title: "Grandma's Noodles",
    ctitle: '奶奶做的面条',
    lines: [
      [
        'On Sundays we visit my grandma.',
        '星期天我们去看奶奶。',
        'on 用在星期几前面；Sundays 加 s，表示每个星期天。',
      ],
      [
        'She makes noodles with eggs for us.',
        '她给我们做鸡蛋面。',
        '①with eggs 说明面条里有什么。②for us 是“给我们”。',
      ],
      ['My brother eats two big bowls!', '我哥哥能吃两大碗！', '说的是 my brother 一个人，eat 要加 s。'],
      ['Then we wash the bowls together.', '然后我们一起洗碗。', 'then 表示“然后”，together 是“一起”。'],
    ],
    questions: [
      {
        ask: 'When do they visit Grandma?',
        zh: '他们什么时候去看奶奶？',
        options: ['On Mondays.', 'On Saturdays.', 'On Sundays.'],
        right: 2,
        answer: 'They visit Grandma on Sundays.',
        explain: '第一句：On Sundays we visit my grandma.',
      },
      {
        ask: 'What is in the noodles?',
        zh: '面条里有什么？',
        options: ['Fish.', 'Eggs.', 'Milk.'],
        right: 1,
        answer: 'There are eggs in the noodles.',
        explain: '第二句：noodles with eggs。',
      },
      {
        ask: 'Who eats two bowls?',
        zh: '谁吃了两碗？',
        options: ['The brother.', 'Grandma.', 'Dad.'],
        right: 0,
        answer: 'The brother eats two bowls.',
        explain: '第三句：My brother eats two big bowls!',
      },
    ],
  },
};
