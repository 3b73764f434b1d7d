/*
 * Provides the exercises for two textbook tests and two sets of short dialogues. A test first
 * offers sentences with a choice of words, then lines whose blanks the pupil fills in. Choices are
 * marked by a position counted from zero, while blanks are matched to their answers by order
 * alone. In the dialogues `zh` translates the printed line and not the missing one, and `answer`
 * gives the whole line even where just a word is left out: "Yes, it _ ." goes with "Yes, it can."
 */
import type { OptionQuestion } from './unit.ts';

/** Questions of the test that closes a textbook. */
export interface TestText {
  /**
   * The gap is written "___" in `ask`, unlike the single "_" of `fill`. `right` counts from zero:
   * with the options "a", "an", "two" a value of 1 means "an", so reordering the options means
   * changing `right` as well.
   */
  choose: OptionQuestion[];
  /** Each "_" is one blank; the answers follow in order. */
  fill: { lines: string[]; zh: string; answers: string[]; explain: string }[];
}

/**
 * Capitals are part of an answer: "_ a duck swim?" takes "Can" and the later "It _ fly, too."
 * takes "can", so the two entries are not duplicates.
 */
export const firstTest: TestText = {
  choose: [
    {
      ask: 'I have ___ apple.',
      zh: '我有一个苹果。',
      options: ['a', 'an', 'two'],
      right: 1,
      explain: 'apple 以元音开头，前面用 an。',
    },
    {
      ask: 'The rabbit ___ long ears.',
      zh: '兔子有长长的耳朵。',
      options: ['has', 'have', 'is'],
      right: 0,
      explain: '说的是一只兔子，“有”用 has。',
    },
    {
      ask: 'Where is my ruler? It is ___ the desk.',
      zh: '我的尺子在哪里？它在书桌上。',
      options: ['of', 'to', 'on'],
      right: 2,
      explain: '在桌面上用 on。',
    },
    {
      ask: '___ you like milk? Yes, I do.',
      zh: '你喜欢牛奶吗？是的，喜欢。',
      options: ['Are', 'Do', 'Can'],
      right: 1,
      explain: '回答里有 do，所以用 Do 来问，放在句首要大写。',
    },
    {
      ask: 'An elephant is big, but a cat is ___.',
      zh: '大象很大，但是猫很小。',
      options: ['small', 'long', 'red'],
      right: 0,
      explain: 'but 表示“但是”，big 的反义词是 small。',
    },
  ],
  fill: [
    {
      lines: ['What _ this?', 'It is _ orange.'],
      zh: '这是什么？这是一个橙子。',
      answers: ['is', 'an'],
      explain: '问一个东西，说 What is this? orange 以元音开头，前面用 an。',
    },
    {
      lines: ['_ a duck swim?', 'Yes, it can. It _ fly, too.'],
      zh: '鸭子会游泳吗？会的。它还会飞。',
      answers: ['Can', 'can'],
      explain: '回答里有 can，所以用 Can 来问，放在句首要大写；“会飞”也用 can。',
    },
    {
      lines: ['There _ two books in my bag.'],
      zh: '我的书包里有两本书。',
      answers: ['are'],
      explain: '两本书是复数，用 There are。',
    },
  ],
};

/**
 * Blanks are counted on across the lines of an entry: "on" belongs to "Put _ your coat." and "off"
 * to "Take _ your coat." in the next line. Equal answers are listed once for each blank, as in
 * "is", "is" for the weather, because dropping one would leave the second blank without an answer.
 */
export const secondTest: TestText = {
  choose: [
    {
      ask: 'It is raining. Take ___ umbrella.',
      zh: '下雨了。带把雨伞。',
      options: ['a', 'an', 'some'],
      right: 1,
      explain: 'umbrella 以元音开头，前面用 an。',
    },
    {
      ask: 'My dad goes to work ___ bus.',
      zh: '我爸爸坐公共汽车上班。',
      options: ['by', 'on', 'with'],
      right: 0,
      explain: '乘交通工具用 by，中间不加 a。',
    },
    {
      ask: 'These ___ my new shoes.',
      zh: '这是我的新鞋子。',
      options: ['am', 'is', 'are'],
      right: 2,
      explain: 'these 和 shoes 都是复数，用 are。',
    },
    {
      ask: 'We can see the moon ___ night.',
      zh: '我们晚上能看见月亮。',
      options: ['at', 'in', 'on'],
      right: 0,
      explain: '在晚上说 at night。',
    },
    {
      ask: '___ is that man? He is my uncle.',
      zh: '那个人是谁？他是我叔叔。',
      options: ['Where', 'Who', 'When'],
      right: 1,
      explain: '回答说的是一个人，问“谁”用 Who。',
    },
  ],
  fill: [
    {
      lines: ['How _ the weather today?', 'It _ sunny.'],
      zh: '今天天气怎么样？天气晴朗。',
      answers: ['is', 'is'],
      explain: 'weather 和 it 后面都用 is。',
    },
    {
      lines: ['It is cold. Put _ your coat.', 'It is hot. Take _ your coat.'],
      zh: '天冷，穿上外套。天热，脱下外套。',
      answers: ['on', 'off'],
      explain: '穿上是 put on，脱下是 take off。',
    },
    {
      lines: ['_ is your kite?', 'It is under the bed.'],
      zh: '你的风筝在哪里？在床底下。',
      answers: ['Where'],
      explain: '问地方用 Where，放在句首要大写。',
    },
  ],
};

/** Two-line dialogues: the line with "_" is the pupil's turn, `answer` is what could stand there. */
export const animalTalk = [
  {
    lines: ['Where are the cats?', '_'],
    zh: '猫在哪里？',
    answer: 'They are in the box.',
  },
  {
    lines: ['_ ?', 'It is a panda.'],
    zh: '它是一只熊猫。',
    answer: 'What is this?',
  },
  {
    lines: ['Can a monkey climb trees?', 'Yes, it _ .'],
    zh: '猴子会爬树吗？',
    answer: 'Yes, it can.',
  },
  {
    lines: ['_', 'Rabbits like carrots.'],
    zh: '兔子喜欢胡萝卜。',
    answer: 'What do rabbits like?',
  },
];

/**
 * Here the blank takes up a whole line, as question or as reply, and the printed line has to give
 * enough to go on: "The train leaves at nine." leads to "When does the train leave?" No type is
 * declared, so the shape comes from the entries, and a new one should have the same three fields.
 */
export const travelTalk = [
  {
    lines: ['How do you go to school?', '_'],
    zh: '你怎么去上学？',
    answer: 'I go to school on foot.',
  },
  {
    lines: ['_', 'The train leaves at nine.'],
    zh: '火车九点开。',
    answer: 'When does the train leave?',
  },
  {
    lines: ['Can you ride a bike?', '_'],
    zh: '你会骑自行车吗？',
    answer: 'Yes, I can.',
  },
  {
    lines: ['_', 'My car is blue.'],
    zh: '我的汽车是蓝色的。',
    answer: 'What colour is your car?',
  },
];
