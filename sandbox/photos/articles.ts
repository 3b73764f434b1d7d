import { lessonsOf } from '../ai/teacher.ts';
import { translate } from '../ai/translate.ts';
import { passageMap } from '../content/contents.ts';
import type { Element } from '../content/types.ts';
import { Refusal } from '../http/shape.ts';
import { soundOf, speak } from '../speech/speak.ts';
import type { World } from '../world.ts';
import { addLesson, changeLesson, lessonElements, type PhotoLesson } from './lessons.ts';
import { spokenBy } from './sentences.ts';

interface Article {
  id: number;
  usId: number;
  tbuId: number;
  title: string;
  status: 'making' | 'ready' | 'failed';
  at: number;
}

export interface SavedSentence {
  /** That of the lesson's element; a sentence that was never saved has none. */
  uuid?: number;
  content: string;
}

/** Shorter texts need no map. */
const MAPPED_FROM = 6;

/** Texts that pupils make from photographs. The back end adds Chinese, notes and sound after it has answered. */
export class Articles {
  private world: World;
  private inHand = new Set<number>();
  constructor(world: World) {
    this.world = world;
  }

  list = (usId: number) =>
    this.world.store.sql.all`select * from photoarticle where usId = ${usId} order by at desc, id desc`
      .map((row) => row as unknown as Article)
      .map(this.goOn);

  find(usId: number, id: number): Article {
    const row = this.world.store.sql.get`select * from photoarticle where id = ${id} and usId = ${usId}`;
    if (!row) throw new Refusal(`id: no text ${id} of student ${usId}`, 404);
    return this.goOn(row as unknown as Article);
  }

  add(usId: number, title: string, sentences: SavedSentence[]): number {
    const { store } = this.world;
    const id = store.transaction(() => {
      const tbuId = addLesson(this.world, usId, this.lessonOf(title, sentences));
      return addArticle(this.world, { usId, tbuId, title, status: 'making' });
    });
    this.find(usId, id);
    return id;
  }

  change({ id, usId, tbuId }: Article, title: string, sentences: SavedSentence[]): void {
    const { store } = this.world;
    store.transaction(() => {
      const lesson = this.lessonOf(title, sentences, lessonElements(this.world, tbuId));
      const passageMap = this.mapOf({ tbuId }, sentences.length);
      const now = changeLesson(this.world, usId, tbuId, { ...lesson, passageMap });
      store.sql.run`
        update photoarticle set title = ${title}, tbuId = ${now}, status = 'making' where id = ${id}`;
    });
    this.find(usId, id);
  }

  retry({ id, usId, tbuId }: Article): void {
    const { sql } = this.world.store;
    for (const { content } of lessonElements(this.world, tbuId)) {
      sql.run`delete from spoken where text = ${content as string} and audio = ''`;
    }
    sql.run`update photoarticle set status = 'making' where id = ${id}`;
    this.find(usId, id);
  }

  /** The sandbox may have ended while it made a text: then whoever looks at it starts that again. */
  private goOn = (article: Article): Article => {
    const { id, status } = article;
    if (status === 'making' && !this.inHand.has(id)) {
      this.inHand.add(id);
      this.speakAll(article)
        .catch((error) => console.warn('A text could not be made', error))
        .finally(() => this.inHand.delete(id));
    }
    return article;
  };

  private async speakAll({ id }: Article): Promise<void> {
    const { store } = this.world;
    for (;;) {
      // The pupil may change or delete it meanwhile.
      const row = store.sql.get`select * from photoarticle where id = ${id}` as unknown as
        | Article
        | undefined;
      if (!row) return;
      const elements = lessonElements(this.world, row.tbuId);
      const silent = elements.filter(({ content }) => !soundOf(this.world, content as string));
      for (const { content } of silent) await speak(this.world, content as string);
      if (silent.length) continue;
      const heard = elements.map((element) => {
        const { audio, ms } = soundOf(this.world, element.content as string) ?? { audio: '', ms: 0 };
        return { ...element, exampleAudio: audio, durations: [ms] };
      });
      // A text without English has no sound, and that is no failure.
      const isBroken = heard.every(({ exampleAudio }) => !exampleAudio) && heard.some(isEnglish);
      store.transaction(() => {
        const passageMap = this.mapOf(row, heard.length);
        changeLesson(this.world, row.usId, row.tbuId, { ...articleLesson(row.title, heard), passageMap });
        store.sql.run`update photoarticle set status = ${isBroken ? 'failed' : 'ready'} where id = ${id}`;
      });
      return;
    }
  }

  private lessonOf(title: string, sentences: SavedSentence[], before: Element[] = []): PhotoLesson {
    if (!sentences.length) throw new Refusal('sentences: expected at least one');
    let last = Math.max(0, ...[...sentences, ...before].map(({ uuid = 0 }) => uuid));
    const elements = sentences.map(({ uuid = ++last, content }) => {
      const said = spokenBy(content);
      const same = before.find(
        (element) =>
          element.uuid === uuid && element.content === said.content && element.speaker === said.speaker,
      );
      return same ?? { uuid, ...said, ...this.notesOn(said.content) };
    });
    return articleLesson(title, elements);
  }

  /** A text that has grown or shrunk gets a new map. */
  private mapOf({ tbuId }: Pick<Article, 'tbuId'>, sentences: number): string {
    const [content] = this.world.catalogue.ownUnits.find(tbuId)?.contents ?? [];
    return content?.contentSize === sentences ? content.passageMap : mapInThirds(sentences);
  }

  /** What the sandbox knows of a sentence: its Chinese, if the sample content has it, and the words in it. */
  private notesOn(sentence: string): Partial<Element> {
    const { catalogue } = this.world;
    const chinese = translate(catalogue, sentence);
    const words = lessonsOf(catalogue, sentence).slice(0, 3);
    return {
      zh: /[a-z]{2}/i.test(chinese) ? '' : chinese,
      hb_keyword: words.map(({ word, meaning }) => ({ phrase: word, explanation: meaning })),
    };
  }
}

export function addArticle(
  { store, now }: World,
  { usId, tbuId, title, status }: Pick<Article, 'usId' | 'tbuId' | 'title' | 'status'>,
): number {
  const { lastInsertRowid } = store.sql.run`
    insert into photoarticle (usId, tbuId, title, status, at)
    values (${usId}, ${tbuId}, ${title}, ${status}, ${now()})`;
  return Number(lastInsertRowid);
}

const isEnglish = ({ content }: Element) => /[a-z]/i.test(content as string);

export const articleLesson = (title: string, elements: Element[]): PhotoLesson => ({
  title,
  name: '课文',
  elements,
  actions: ['aiRead', 'listen'],
  passageMap: mapInThirds(elements.length),
});

function mapInThirds(sentences: number): string {
  if (sentences < MAPPED_FROM) return '';
  const third = Math.floor(sentences / 3);
  return passageMap([
    ['开头', third],
    ['中间', sentences - 2 * third],
    ['结尾', third],
  ]);
}
