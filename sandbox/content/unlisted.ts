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

/** The same words as one batch to dictate. One number stands for the unit of such a batch and for its records. */
export const FAVOURITE_BATCH = 901;
const favourites = oneLesson(
  { tbuId: FAVOURITE_BATCH, title: '生词本', name: '单词听写', action: 'spell' },
  favouriteWords.map(({ word }) => ({ content: word })),
);

/** A textbook whose dictations are older than the approval of their texts. Its contents have numbers of their own. */
export const OLD_BOOK = 690011;
const OLD_CONTENTS = 72;
const oldText = oneLesson(
  { tbuId: OLD_BOOK * 100 + 1, title: '旧版课文', name: '课文默写', action: 'textDictation' },
  [
    { content: 'I *like* my school.', zh: '我喜欢我的学校。' },
    { content: 'My school is big.', zh: '我的学校很大。' },
  ],
  OLD_CONTENTS,
);

/** Units that no book lists: only a link opens them. The sample pupil's records have the number `upId`. */
export const unlistedUnits = [
  { upId: FAVOURITE_BATCH, unit: favourites.unit },
  { upId: FAVOURITE_BATCH + 1, unit: oldText.unit },
];
export const unlistedContents = [...favourites.made, ...oldText.made];

function oneLesson(
  { tbuId, title, name, action }: Pick<Unit, 'tbuId' | 'title'> & { name: string; action: string },
  elements: object[],
  number = tbuId,
) {
  const contents = new UnitContents(number, 'A1');
  const subs = contents.add(elements, { title, ctitle: name })(action);
  const practice = [{ title: name, tasktag: name, indexTitle: title, subs }];
  const lessons = [{ name, practiceIdx: 0, block: false, practice }];
  const unit: Unit = { tbuId, idx: 1, title, wordCount: elements.length, introduce: '', lessons };
  return { unit, made: contents.made.map((content) => ({ ...content, tbuId })) };
}
