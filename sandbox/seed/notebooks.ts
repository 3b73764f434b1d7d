import { meaningOf, photographedText } from '../content/index.ts';
import type { Place } from '../content/types.ts';
import { unlistedUnits } from '../content/unlisted.ts';
import { addArticle, articleLesson } from '../photos/articles.ts';
import { Books } from '../photos/books.ts';
import { addLesson } from '../photos/lessons.ts';
import { midnightOf } from '../rules/statistics.ts';
import type { World } from '../world.ts';
import { openedPractice, placeOf } from './places.ts';

const HOUR = 3600 * 1000;
const DAY = 24 * HOUR;
const EVENING = 19 * HOUR;

/** Fills the notebooks of a pupil. Wrong answers and calls with Rilo are in them already, from the exercises. */
export function seedNotebooks(world: World, usId: number): void {
  const { sql } = world.store;
  let last = midnightOf(world.now()) + EVENING;
  /** The evening before that of the last entry. */
  function earlier() {
    last -= DAY;
    return last;
  }

  // As in the app, a word that is misspelt comes into the word book.
  const misspelt = sql.all`
    select tbuId, tbcId, elementIdx, max(at) as at from studyLog
    where usId = ${usId} and action in ('spell', 'kidSpell') group by element having score < 100
  ` as unknown as (Place & { at: number })[];
  for (const { at, ...place } of misspelt) {
    const { tbuId, tbcId, elementIdx } =
      world.catalogue.elements(place.tbcId)[place.elementIdx]?.source ?? place;
    sql.run`insert into favourite values (${usId}, 0, ${tbuId}, ${tbcId}, ${elementIdx}, ${at})`;
  }
  for (const { upId, unit } of unlistedUnits) {
    sql.run`insert into practiceUnit values (${upId}, ${usId}, ${unit.tbuId})`;
  }

  const film = openedPractice(world, usId, 200101, 'video');
  const entry = {
    action: 'video',
    videoUri: world.catalogue.textbookContent(film.contentid)?.ctitle,
    videoName: film.name,
    bookName: film.tbTitle,
    videoDate: '00:00',
    curPractice: film.params,
  };
  sql.run`
    insert into userItem values (${usId}, 'video', ${film.name}, ${JSON.stringify(entry)}, ${earlier()})`;

  const sentences = [
    { tbuId: 200203, action: 'listen', elements: [5] },
    { tbuId: 200202, action: 'read', elements: [3] },
    { tbuId: 200201, action: 'listen', elements: [3] },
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
  const past = { ...world, now: earlier };
  new Books(past).add(usId, '第三单元 去公园', photographed);
  const { title, elements, passageMap } = photographedText;
  const tbuId = addLesson(world, usId, { ...articleLesson(title, elements), passageMap });
  addArticle(past, { usId, tbuId, title, status: 'ready' });
}
