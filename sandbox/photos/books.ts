import type { Element } from '../content/types.ts';
import { Refusal } from '../http/shape.ts';
import { soundOf, speak } from '../speech/speak.ts';
import type { World } from '../world.ts';
import { addLesson, changeLesson, type PhotoLesson } from './lessons.ts';

interface Book {
  id: number;
  usId: number;
  tbuId: number;
  title: string;
  at: number;
}

interface SavedWord {
  /** That of the lesson's element; a word that was never saved has none. */
  uuid?: number;
  word: string;
  chinese: string;
}

const MOST_WORDS = 1000;

/** Word books that pupils make from photographs. Their words are said one after another: a thousand take a minute. */
export class Books {
  private world: World;
  private unsaid = new Set<string>();
  private isSpeaking = false;
  constructor(world: World) {
    this.world = world;
  }

  list = (usId: number) =>
    this.world.store.sql.all`
      select * from photobook where usId = ${usId} order by at desc, id desc
    ` as unknown as Book[];

  find(usId: number, id: number): Book {
    const row = this.world.store.sql.get`select * from photobook where id = ${id} and usId = ${usId}`;
    if (!row) throw new Refusal(`id: no word book ${id} of student ${usId}`, 404);
    return row as unknown as Book;
  }

  add(usId: number, title: string, words: SavedWord[]): number {
    const { store, now } = this.world;
    return store.transaction(() => {
      const tbuId = addLesson(this.world, usId, lessonOf(title, words));
      const { lastInsertRowid } = store.sql.run`
        insert into photobook (usId, tbuId, title, at) values (${usId}, ${tbuId}, ${title}, ${now()})`;
      return Number(lastInsertRowid);
    });
  }

  change({ id, usId, tbuId }: Book, title: string, words: SavedWord[]): void {
    const { store } = this.world;
    store.transaction(() => {
      const now = changeLesson(this.world, usId, tbuId, lessonOf(title, words));
      store.sql.run`update photobook set title = ${title}, tbuId = ${now} where id = ${id}`;
    });
  }

  /** Whether all these words have been said; the others follow. */
  prepare(words: Element[]): boolean {
    const missing = words
      .map(({ content }) => content as string)
      .filter((word) => !soundOf(this.world, word));
    for (const word of missing) this.unsaid.add(word);
    // The sandbox may end meanwhile: then the next look at the book goes on with it.
    if (!this.isSpeaking && missing.length) this.speakAll().catch(() => {});
    return missing.length === 0;
  }

  private async speakAll(): Promise<void> {
    this.isSpeaking = true;
    try {
      for (const word of this.unsaid) {
        await speak(this.world, word);
        this.unsaid.delete(word);
      }
    } finally {
      this.isSpeaking = false;
    }
  }
}

function lessonOf(title: string, words: SavedWord[]): PhotoLesson {
  if (!words.length || words.length > MOST_WORDS) {
    throw new Refusal(`words: expected 1 to ${MOST_WORDS}, got ${words.length}`);
  }
  let last = Math.max(0, ...words.map(({ uuid = 0 }) => uuid));
  const elements = words.map(({ uuid = ++last, word, chinese }) => ({ uuid, content: word, zh: chinese }));
  return { title, name: '单词', elements, actions: ['study', 'spell'] };
}
