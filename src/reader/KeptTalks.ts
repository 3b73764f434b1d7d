import { Queue } from '@/base/Queue';
import type { KeyValueStore } from '@/platform/keyValueStore.types';
import type { TeacherChatEntry } from '@/practice/frame/teacher/TeacherChat';

const PREFIX = 'qz-article-teacher-';
/** Lists the keys of the talks that are kept, the newest first. */
const INDEX = `${PREFIX}index`;
const TALKS_MAX = 5;
/** Questions and replies of one talk: all of them go along with each question. */
const ENTRIES_MAX = 40;

/** What pupils have talked about with the AI teacher: each text's talk goes on where it ended. */
export class KeptTalks {
  private queue = new Queue();

  constructor(private store: KeyValueStore) {}

  read = (key: string): Promise<TeacherChatEntry[]> => this.queue.run(() => this.list<TeacherChatEntry>(key));

  keep = (key: string, entries: TeacherChatEntry[]): Promise<void> =>
    this.queue.run(async () => {
      const keys = await this.list<string>(INDEX);
      const newestFirst = [key, ...keys.filter((other) => other !== key)];
      await this.store.set(key, JSON.stringify(entries.slice(-ENTRIES_MAX)));
      await this.store.set(INDEX, JSON.stringify(newestFirst.slice(0, TALKS_MAX)));
      for (const old of newestFirst.slice(TALKS_MAX)) await this.store.remove(old);
    });

  private async list<Item>(key: string): Promise<Item[]> {
    const list: unknown = JSON.parse((await this.store.get(key)) ?? '[]');
    return Array.isArray(list) ? list : [];
  }
}

/** A text that was changed begins a new talk. */
export function talkKey(usId: number | null, text: string): string {
  let hash = 0;
  for (let i = 0; i < text.length; i++) hash = (hash * 31 + text.charCodeAt(i)) >>> 0;
  return `${PREFIX}${usId}-${hash.toString(36)}-${text.length.toString(36)}`;
}
