import type { PictureBook } from './books.ts';
import type { TextPart } from './unit.ts';

/** What the sample pupil has photographed. */
export const rainySunday: PictureBook & { map: TextPart[] } = {
  title: 'A Rainy Sunday',
  ctitle: '下雨的星期天',
  map: [
    ['下雨了，不能出门', 3],
    ['和爸爸折纸船', 2],
    ['雨停了', 1],
  ],
  lines: [
    {
      en: 'It is Sunday, and it is raining.',
      zh: '今天是星期天，外面在下雨。',
      phrases: [['raining', '正在下雨']],
      grammar: '① is raining 是“正在下雨”：正在做的事，后面加 ing。',
    },
    {
      en: 'Lily cannot play in the park.',
      zh: '莉莉不能去公园玩了。',
      phrases: [['park', '公园']],
      grammar: '① cannot 是“不能”，后面的动作用原来的样子。',
    },
    {
      en: 'She sits by the window with her cat.',
      zh: '她和小猫一起坐在窗边。',
      phrases: [
        ['by the window', '在窗边'],
        ['with', '和……一起'],
      ],
      grammar: '① 说的是 she 一个人，sit 要加 s。',
    },
    {
      en: '"Let\'s make a paper boat," says Dad.',
      zh: '爸爸说：“我们来折纸船吧。”',
      phrases: [['a paper boat', '一只纸船']],
      grammar: "① Let's 后面的动作用原来的样子，提议一起做一件事。",
    },
    {
      en: 'They put the boat on the water in the garden.',
      zh: '他们把纸船放在花园的积水上。',
      phrases: [['put … on …', '把……放在……上']],
    },
    {
      en: 'Then the sun comes out, and Lily sees a rainbow.',
      zh: '后来太阳出来了，莉莉看见了彩虹。',
      phrases: [
        ['comes out', '出来'],
        ['rainbow', '彩虹'],
      ],
      grammar: '① sun 前面用 the，因为太阳只有一个。',
    },
  ],
};
