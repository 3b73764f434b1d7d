import type { OptionQuestion } from './unit.ts';

/** Silence before and after each line of a film, in ms. */
export const FILM_PAUSE = { before: 400, after: 700 };

/** The short film of the sample content: tools/film/make.ts draws a scene for each line. */
export const picnic = {
  id: '501',
  title: 'A Picnic in the Park',
  ctitle: '看短片，选一选',
  lines: [
    'Amy and Tom are in the park.',
    'They have two apples and some bananas.',
    'Look! A little dog is coming.',
    'Oh no! The dog takes the bananas!',
  ],
  questions: [
    {
      ask: 'Where are Amy and Tom?',
      zh: '艾米和汤姆在哪里？',
      options: ['At school.', 'In the park.', 'At home.'],
      right: 1,
      explain: '第一句：Amy and Tom are in the park.',
    },
    {
      ask: 'What do they have?',
      zh: '他们有什么？',
      options: ['Two apples and some bananas.', 'A cake.', 'Some milk.'],
      right: 0,
      explain: '第二句：They have two apples and some bananas.',
    },
    {
      ask: 'What does the dog take?',
      zh: '小狗拿走了什么？',
      options: ['An apple.', 'The basket.', 'The bananas.'],
      right: 2,
      explain: '最后一句：The dog takes the bananas!',
    },
    {
      ask: 'What do you like for a picnic?',
      zh: '野餐时你喜欢带什么？',
      options: ['Fruit.', 'Cakes.', 'Sandwiches.'],
      right: -1,
      explain: '这道题没有标准答案，说出你喜欢的就好。',
    },
  ] satisfies OptionQuestion[],
};
