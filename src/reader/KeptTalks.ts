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
      const [newest, old] = splitAt(TALKS_MAX, [key, ...keys.filter((other) => other !== key)]);
      await this.store.set(key, JSON.stringify(entries.slice(-ENTRIES_MAX)));
      await this.store.set(INDEX, JSON.stringify(newest));
      for (const dropped of old) await this.store.remove(dropped);
    });

  private async list<Item>(key: string): Promise<Item[]> {
    const list: unknown = JSON.parse((await this.store.get(key)) ?? '[]');
    return Array.isArray(list) ? list : [];
  }
}

const splitAt = <Item>(count: number, list: Item[]) => [list.slice(0, count), list.slice(count)] as const;

/** A text that was changed begins a new talk. */
export function talkKey(usId: number | null, text: string): string {
  let hash = 0;
  for (let i = 0; i < text.length; i++) hash = (hash * 31 + text.charCodeAt(i)) >>> 0;
  return `${PREFIX}${usId}-${hash.toString(36)}-${text.length.toString(36)}`;
}
