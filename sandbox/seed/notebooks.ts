import { meaningOf, photographedText } from '../content/index.ts';
import { unlistedUnits } from '../content/unlisted.ts';
import { addArticle, articleLesson } from '../photos/articles.ts';
import { Books } from '../photos/books.ts';
import { addLesson } from '../photos/lessons.ts';
import type { World } from '../world.ts';
import { openedPractice, placeOf } from './places.ts';

const HOUR = 3600 * 1000;

/** Words that the sample pupil keeps, by their places in the textbooks. */
const favouriteWords = [
  { tbuId: 200103, tbcId: 20010301, elementIdx: 0 }, // book
  { tbuId: 200103, tbcId: 20010301, elementIdx: 3 }, // bag
  { tbuId: 200103, tbcId: 20010301, elementIdx: 5 }, // chair
  { tbuId: 200204, tbcId: 20020401, elementIdx: 1 }, // door
  { tbuId: 200204, tbcId: 20020401, elementIdx: 2 }, // window
];

/** Fills the notebooks of a pupil: words and sentences to keep, wrong answers, a film and a call with Rilo. */
export function seedNotebooks(world: World, usId: number): void {
  const { sql } = world.store;
  let last = world.now();
  /** Each entry is a few hours older than the one before. */
  function earlier() {
    last -= 5 * HOUR;
    return last;
  }

  for (const { tbuId, tbcId, elementIdx } of favouriteWords) {
    sql.run`insert into favourite values (${usId}, 0, ${tbuId}, ${tbcId}, ${elementIdx}, ${earlier()})`;
  }
  for (const { upId, unit } of unlistedUnits) {
    sql.run`insert into practiceUnit values (${upId}, ${usId}, ${unit.tbuId})`;
  }

  const sentences = [
    { tbuId: 200103, action: 'listen', elements: [1, 4] },
    { tbuId: 200202, action: 'read', elements: [0] },
  ];
  for (const { tbuId, action, elements } of sentences) {
    const { contentid } = placeOf(world, tbuId, action);
    for (const element of elements) {
      sql.run`insert into favourite values (${usId}, 1, ${tbuId}, ${contentid}, ${element}, ${earlier()})`;
    }
  }

  const photographed = ['sun', 'cloud', 'tree', 'flower', 'kite', 'bike'].map((word) => ({
    word,
    chinese: meaningOf(word, world.catalogue.content.words),
  }));
  new Books(world).add(usId, '第三单元 去公园', photographed);
  const { title, elements, passageMap } = photographedText;
  const tbuId = addLesson(world, usId, { ...articleLesson(title, elements), passageMap });
  addArticle(world, { usId, tbuId, title, status: 'ready' });

  const film = openedPractice(world, usId, 200101, 'video');
  const keep = (type: string, name: string, entry: object, at: number) =>
    sql.run`insert into userItem values (${usId}, ${type}, ${name}, ${JSON.stringify(entry)}, ${at})`;
  keep(
    'video',
    film.name,
    {
      action: 'video',
      videoUri: world.catalogue.textbookContent(film.contentid)?.ctitle,
      videoName: film.name,
      bookName: film.tbTitle,
      videoDate: '00:00',
      curPractice: film.params,
    },
    earlier(),
  );
}
