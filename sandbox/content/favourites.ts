import { UnitContents } from './contents.ts';
import type { Unit } from './types.ts';

/** Words that the sample pupil keeps, with their places in the textbooks. */
export const favouriteWords = [
  { word: 'book', tbuId: 200103, tbcId: 20010301, elementIdx: 0 },
  { word: 'bag', tbuId: 200103, tbcId: 20010301, elementIdx: 3 },
  { word: 'chair', tbuId: 200103, tbcId: 20010301, elementIdx: 5 },
  { word: 'door', tbuId: 200204, tbcId: 20020401, elementIdx: 1 },
  { word: 'window', tbuId: 200204, tbcId: 20020401, elementIdx: 2 },
];

/** One number stands for the unit of such a batch and for its records. */
const tbuId = 901;
const batch = new UnitContents(tbuId, 'A1');
const subs = batch.add(
  favouriteWords.map(({ word }) => ({ content: word })),
  { title: '生词本', ctitle: '单词听写' },
)('spell');

export const favouriteContents = batch.made;

/** The same words as one batch that can be dictated. No book lists it: only a link opens it. */
export const favouriteBatch: Unit = {
  ...{ tbuId, idx: 1, title: '生词本', wordCount: favouriteWords.length, introduce: '' },
  lessons: [
    {
      ...{ name: '单词听写', practiceIdx: 0, block: false },
      practice: [{ title: '单词听写', tasktag: '单词', indexTitle: '生词本', subs }],
    },
  ],
};
