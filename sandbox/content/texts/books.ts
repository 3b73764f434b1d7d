/** A sentence of a picture book. */
export interface BookLine {
  /**
   * Each entry in `phrases` is cut from this sentence letter for letter, capitals and marks
   * included: "Oh no!" and "in a tall tree" both stand in "Oh no! The kite is in a tall tree."
   * Reword the sentence and its phrases have to change with it.
   */
  en: string;
  /**
   * Translates the sentence as a whole, so it may word a phrase differently from the explanation
   * in `phrases`, which can list several meanings: "strong" is explained as both 强的 and （风）大的,
   * while here the wind is simply 很大.
   */
  zh: string;
  /** Phrases of the sentence, with what they mean. */
  phrases: [phrase: string, explanation: string][];
  /** Numbered notes. */
  grammar?: string;
  /** Path of the picture that begins with it, below assets/sample. */
  pic?: string;
}

/**
 * Leaves open how the pictures are found. `redKite` adds a `name` for its numbered pictures and
 * sets no `pic`, while `fruitGarden` has no `name` and sets `pic` on five of its eight lines.
 */
export interface PictureBook {
  title: string;
  ctitle: string;
  /**
   * The order is the story, and no line carries a number of its own. In a book with numbered
   * pictures, a line put in or taken out in the middle shifts the later ones against their
   * pictures. Where `pic` is used instead, it moves along with its line.
   */
  lines: BookLine[];
}

/** Each sentence has a picture that fills the screen, numbered behind the name. */
export const redKite: PictureBook & { name: string } = {
  name: 'red-kite',
  title: 'The Red Kite',
  ctitle: '红风筝',
  lines: [
    {
      en: 'The little duck has a red kite.',
      zh: '小鸭子有一只红色的风筝。',
      phrases: [['has', '有（说他、她或一只动物时用）']],
      grammar: '① has 是 have 的另一个样子：I have …，the duck has …。',
    },
    {
      en: 'The wind is very strong today.',
      zh: '今天的风很大。',
      phrases: [['strong', '强的；（风）大的']],
      grammar: '① 说风大用 strong，不用 big。',
    },
    {
      en: 'Oh no! The kite is in a tall tree.',
      zh: '糟糕！风筝挂在一棵大树上了。',
      phrases: [
        ['Oh no!', '哎呀！糟糕！'],
        ['in a tall tree', '在一棵高高的树上'],
      ],
      grammar: '① 外来的东西在树上用 in the tree；② 树上长的果子用 on the tree。',
    },
    {
      en: 'The rabbit jumps, but he is too short.',
      zh: '兔子跳起来，可是他太矮了。',
      phrases: [['too short', '太矮了']],
      grammar: '① 说他、她或一只动物做什么，动作后面加 s：jumps。② too 放在形容词前面，表示“太”。',
    },
    {
      en: 'The elephant is big, but he cannot climb.',
      zh: '大象很大，可是他不会爬树。',
      phrases: [['cannot climb', '不会爬']],
      grammar: "① cannot 等于 can't，后面的动作不加 s。",
    },
    {
      en: 'Then the monkey climbs up the tree.',
      zh: '这时，猴子爬上了树。',
      phrases: [['climbs up', '爬上去']],
    },
    {
      en: '"Here is your kite, little duck!"',
      zh: '“小鸭子，给你风筝！”',
      phrases: [['Here is', '给你……；……在这里']],
      grammar: '① 把一个东西递给别人时说 Here is …。',
    },
    {
      en: 'Now the four friends play together.',
      zh: '现在，四个好朋友一起玩。',
      phrases: [['play together', '一起玩']],
      grammar: '① 说几个人或几只动物做什么，动作后面不加 s：they play。',
    },
  ],
};

/** A book to read aloud, with a picture here and there. */
export const fruitGarden: PictureBook = {
  title: "Grandpa's Fruit Garden",
  ctitle: '爷爷的果园',
  lines: [
    {
      en: 'My grandpa has a fruit garden.',
      zh: '我爷爷有一个果园。',
      phrases: [['fruit garden', '果园']],
      pic: 'words/apple1.webp',
    },
    {
      en: 'I can see red apples on the tree.',
      zh: '我能看见树上的红苹果。',
      phrases: [['on the tree', '（长）在树上']],
      grammar: '① can 后面的动作用原来的样子：can see。',
    },
    {
      en: 'Look! Two pears are on the grass.',
      zh: '看！两个梨在草地上。',
      phrases: [['on the grass', '在草地上']],
      grammar: '① 两个或更多的东西用 are：two pears are …。',
      pic: 'words/pear2.webp',
    },
    {
      en: 'They are green and sweet.',
      zh: '它们又绿又甜。',
      phrases: [['green and sweet', '又绿又甜']],
    },
    {
      en: 'Some grapes are purple, and they are sweet, too.',
      zh: '有些葡萄是紫色的，也很甜。',
      phrases: [['too', '也']],
      grammar: '① too 表示“也”，放在句子最后。',
      pic: 'words/grape2.webp',
    },
    {
      en: 'We put the peaches in a basket.',
      zh: '我们把桃子放进篮子里。',
      phrases: [['put the peaches in', '把桃子放进']],
      pic: 'words/peach1.webp',
    },
    {
      en: 'Then we eat a big watermelon.',
      zh: '然后我们吃一个大西瓜。',
      phrases: [['Then', '然后']],
      pic: 'words/watermelon1.webp',
    },
    {
      en: 'Thank you, Grandpa!',
      zh: '谢谢爷爷！',
      phrases: [['Thank you', '谢谢你']],
    },
  ],
};
