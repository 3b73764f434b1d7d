import { meaningOf } from '../content/index.ts';
import type { Element } from '../content/types.ts';
import {
  filled,
  integer,
  listOf,
  looseId,
  optional,
  Refusal,
  record,
  string,
  within,
} from '../http/shape.ts';
import { Books } from '../photos/books.ts';
import { lessonElements, lessonTitle, practiceOf } from '../photos/lessons.ts';
import { readPhoto } from '../photos/read.ts';
import { summaryOf } from '../photos/summary.ts';
import { listedWords } from '../photos/wordList.ts';
import { soundOf } from '../speech/speak.ts';
import type { World } from '../world.ts';
import { logStudy } from './records.ts';
import { type Routes, route } from './routes.ts';

const content = {
  title: lessonTitle,
  words: listOf(record({ uuid: optional(looseId), word: filled, chinese: string })),
};
const ofBook = { id: integer, usId: looseId };

/** Word books that pupils make from photographs. */
export function photobookRoutes(world: World): Routes {
  const books = new Books(world);
  return {
    'GET /api/photobook/notebooks': route(record({ usId: integer }), ({ usId }) =>
      books.list(usId).map((book) => {
        const words = lessonElements(world, book.tbuId);
        return { ...summaryOf(book), wordCount: words.length, allReady: books.prepare(words) };
      }),
    ),
    'GET /api/photobook/notebooks/{id}': route(record(ofBook), ({ id, usId }) => {
      const book = books.find(usId, id);
      const words = lessonElements(world, book.tbuId);
      const allReady = books.prepare(words);
      return {
        ...summaryOf(book),
        allReady,
        words: words.map(wordOf(world)),
        practice: practiceOf(world, book.tbuId),
      };
    }),
    'POST /api/photobook/notebooks': route(
      record({ ...content, usId: looseId }),
      ({ usId, title, words }) => ({
        id: books.add(usId, title, words),
      }),
    ),
    'PUT /api/photobook/notebooks/{id}': route(
      record({ ...content, ...ofBook }),
      ({ id, usId, title, words }) => {
        books.change(books.find(usId, id), title, words);
        return { id };
      },
    ),
    // The lesson stays: reports and favourites still name its words.
    'DELETE /api/photobook/notebooks/{id}': route(record(ofBook), ({ id, usId }) => {
      books.find(usId, id);
      return Number(world.store.sql.run`delete from photobook where id = ${id}`.changes);
    }),
    'POST /api/photobook/notebooks/{id}/flash': route(
      record({ ...ofBook, viewed: listOf(looseId), seconds: within(0, 3600) }),
      ({ id, usId, viewed, seconds }) => {
        const { tbuId } = books.find(usId, id);
        logStudy(world, { usId, action: 'photoFlash', element: '', tbuId, studyTime: seconds });
        return viewed.length;
      },
    ),
    'POST /api/photobook/recognize': route(
      record({ usId: looseId, picPath: filled }),
      async ({ picPath }, { students }) => {
        const lines = await readPhoto(world, students, picPath);
        const words = listedWords(lines.map(({ sure }) => sure));
        if (!words.length) throw new Refusal('没有识别到单词，请拍下单词表', 422);
        // Chinese is hard to read on photographs: what a word means is known better.
        const known = world.catalogue.content.words;
        return {
          words: words.map(({ word, chinese }) => ({ word, chinese: meaningOf(word, known) || chinese })),
        };
      },
    ),
  };
}

const wordOf = (world: World) => (element: Element) => {
  const { uuid, zh = '' } = element;
  const word = element.content as string;
  const sound = soundOf(world, word);
  const meaning = zh || (sound ? meaningOf(word, world.catalogue.content.words) : null);
  return {
    uuid,
    word,
    chinese: zh,
    meaning,
    meaningReady: meaning !== null,
    audioReady: sound !== undefined,
    audio: sound?.audio ?? '',
  };
};
