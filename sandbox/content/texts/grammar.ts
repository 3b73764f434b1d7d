import type { Segment } from '../types.ts';
import type { TestText } from './extra.ts';
import type { OptionQuestion } from './unit.ts';

/** Explanations that the pupil pages through before the questions. */
export interface Grammar {
  title: string;
  ctitle: string;
  pages: { runs: Segment[] /** Read aloud when the page opens. */; say: string }[];
  choose: OptionQuestion[];
}

const text = (style: string, content: string): Segment => ({ type: 'text', content, style: [style] });
/** The app writes the words of all other runs with capitals, as titles have them. */
const example = (content: string): Segment => ({ type: 'text', content });

export const beVerbs: Grammar = {
  title: 'am, is, are',
  ctitle: '用 am, is, are 填空',
  pages: [
    {
      runs: [
        text('h1', '英语里的“是”'),
        text('h0', '这三个词都是“是”。用哪一个，要看前面是谁。'),
        example('I am a pupil.'),
        example('She is my friend.'),
        example('They are apples.'),
      ],
      say: 'I am a pupil. She is my friend. They are apples.',
    },
    {
      runs: [
        text('h2', '看前面是谁'),
        text('n1', '说自己：'),
        example('I am nine.'),
        text('n1', '说一个人，或一样东西：'),
        example('The lemon is yellow.'),
        text('n1', '说两个以上：'),
        example('Amy and Tom are in the park.'),
        { type: 'pic', content: 'assets/sample/films/501.jpg' },
      ],
      say: 'I am nine. The lemon is yellow. Amy and Tom are in the park.',
    },
  ],
  choose: [
    {
      ask: 'I ___ nine years old.',
      zh: '我九岁。',
      options: ['am', 'is', 'are'],
      right: 0,
      explain: 'I 后面用 am。',
    },
    {
      ask: 'The lemon ___ yellow.',
      zh: '这个柠檬是黄色的。',
      options: ['am', 'is', 'are'],
      right: 1,
      explain: 'The lemon 是一样东西，用 is。',
    },
    {
      ask: 'Amy and Tom ___ in the park.',
      zh: '艾米和汤姆在公园里。',
      options: ['am', 'is', 'are'],
      right: 2,
      explain: 'Amy and Tom 是两个人，用 are。',
    },
  ],
};

export const fruitGaps: TestText['fill'] = [
  {
    lines: ['What _ these?', 'They _ pears.'],
    zh: '这些是什么？它们是梨。',
    answers: ['are', 'are'],
    explain: 'these 和 they 说的都不止一样东西，用 are。',
  },
  {
    lines: ['_ you like bananas?', 'Yes, I _.'],
    zh: '你喜欢香蕉吗？是的，喜欢。',
    answers: ['Do', 'do'],
    explain: '用 Do you like …? 来问，句首大写；肯定回答是 Yes, I do.',
  },
  {
    lines: ['The orange _ sweet.'],
    zh: '这个橙子很甜。',
    answers: ['is'],
    explain: 'The orange 是一样东西，用 is。',
  },
];
