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
  textLike,
  within,
} from '../http/shape.ts';
import { addLesson, changeLesson, lessonElements, type PhotoLesson, practiceOf } from '../photos/lessons.ts';
import { readPhoto } from '../photos/read.ts';
import { summaryOf } from '../photos/summary.ts';
import { wordsOf } from '../photos/wordList.ts';
import { soundOf, speak } from '../speech/speak.ts';
import type { World } from '../world.ts';
import { logStudy } from './records.ts';
import { type Routes, route } from './routes.ts';

const MOST_WORDS = 1000;

/** Their `uuid` is that of the lesson's element; a word that was never saved has none. */
const savedWord = record({ uuid: optional(looseId), word: filled, chinese: string });
const content = {
  title: textLike('a title of up to 32 characters', /^\S(.{0,30}\S)?$/s),
  words: listOf(savedWord),
};
const ofBook = { id: integer, usId: looseId };

interface PhotobookRow {
  id: number;
  usId: number;
  tbuId: number;
  title: string;
  at: number;
}

/** Word books that pupils make from photographs. */
export function photobookRoutes(world: World): Routes {
  const { store } = world;
  const { sql } = store;
  const sounds = new BookSounds(world);

  function find(usId: number, id: number): PhotobookRow {
    const row = sql.get`select * from photobook where id = ${id} and usId = ${usId}`;
    if (!row) throw new Refusal(`id: no word book ${id} of student ${usId}`, 404);
    return row as unknown as PhotobookRow;
  }

  return {
    'GET /api/photobook/notebooks': route(record({ usId: integer }), ({ usId }) => {
      const rows = sql.all`select * from photobook where usId = ${usId} order by at desc, id desc`;
      return (rows as unknown as PhotobookRow[]).map((row) => {
        const words = lessonElements(world, row.tbuId);
        return { ...summaryOf(row), wordCount: words.length, allReady: sounds.prepare(words) };
      });
    }),
    'GET /api/photobook/notebooks/{id}': route(record(ofBook), ({ id, usId }) => {
      const row = find(usId, id);
      const words = lessonElements(world, row.tbuId);
      const allReady = sounds.prepare(words);
      return {
        ...summaryOf(row),
        allReady,
        words: words.map(wordOf(world)),
        practice: practiceOf(world, row.tbuId),
      };
    }),
    'POST /api/photobook/notebooks': route(record({ ...content, usId: looseId }), ({ usId, title, words }) =>
      store.transaction(() => ({ id: addPhotobook(world, usId, title, words) })),
    ),
    'PUT /api/photobook/notebooks/{id}': route(
      record({ ...content, ...ofBook }),
      ({ id, usId, title, words }) => {
        const { tbuId } = find(usId, id);
        store.transaction(() => {
          const now = changeLesson(world, usId, tbuId, lessonOf(title, words));
          sql.run`update photobook set title = ${title}, tbuId = ${now} where id = ${id}`;
        });
        return { id };
      },
    ),
    // The lesson stays: reports and favourites still name its words.
    'DELETE /api/photobook/notebooks/{id}': route(record(ofBook), ({ id, usId }) => {
      find(usId, id);
      return Number(sql.run`delete from photobook where id = ${id}`.changes);
    }),
    'POST /api/photobook/notebooks/{id}/flash': route(
      record({ ...ofBook, viewed: listOf(looseId), seconds: within(0, 3600) }),
      ({ id, usId, viewed, seconds }) => {
        const { tbuId } = find(usId, id);
        logStudy(world, { usId, action: 'photoFlash', element: '', tbuId, studyTime: seconds });
        return viewed.length;
      },
    ),
    'POST /api/photobook/recognize': route(
      record({ usId: looseId, picPath: filled }),
      async ({ picPath }, { students }) => {
        const lines = await readPhoto(world, students, picPath);
        const words = wordsOf(lines.map(({ sure }) => sure));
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

interface SavedWord {
  uuid?: number;
  word: string;
  chinese: string;
}

export function addPhotobook(world: World, usId: number, title: string, words: SavedWord[]): number {
  const tbuId = addLesson(world, usId, lessonOf(title, words));
  const { lastInsertRowid } = world.store.sql.run`
    insert into photobook (usId, tbuId, title, at) values (${usId}, ${tbuId}, ${title}, ${world.now()})`;
  return Number(lastInsertRowid);
}

function lessonOf(title: string, words: SavedWord[]): PhotoLesson {
  if (!words.length || words.length > MOST_WORDS) {
    throw new Refusal(`words: expected 1 to ${MOST_WORDS}, got ${words.length}`);
  }
  let last = Math.max(0, ...words.map(({ uuid = 0 }) => uuid));
  const elements = words.map(({ uuid = ++last, word, chinese }) => ({ uuid, content: word, zh: chinese }));
  return { title, name: '单词', elements, actions: ['study', 'spell'] };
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

/** Says the words of new books one after another: a thousand of them take a minute. */
class BookSounds {
  private world: World;
  private waiting = new Set<string>();
  private isSpeaking = false;
  constructor(world: World) {
    this.world = world;
  }

  /** Whether all these words have been said; the others follow. */
  prepare(words: Element[]): boolean {
    const missing = words
      .map(({ content }) => content as string)
      .filter((word) => !soundOf(this.world, word));
    for (const word of missing) this.waiting.add(word);
    // The sandbox may end meanwhile: then the next look at the book goes on with it.
    if (!this.isSpeaking && missing.length) this.speakAll().catch(() => {});
    return missing.length === 0;
  }

  private async speakAll(): Promise<void> {
    this.isSpeaking = true;
    try {
      for (const word of this.waiting) {
        await speak(this.world, word);
        this.waiting.delete(word);
      }
    } finally {
      this.isSpeaking = false;
    }
  }
}
