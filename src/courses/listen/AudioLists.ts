import { readJson } from '@/base/json';
import { listOrEmpty, numbers, recordOf } from '@/base/reading';
import type { TextbookContent } from '@/base/records';
import { rewrite } from '@/base/rewrite';
import type { ApiClient } from '@/net/http/ApiClient';
import type { KeyValueStore } from '@/platform/keyValueStore.types';
import { readElements } from '@/practice/content';
import { getWordsDefinitionv2 } from '@/practice/word/definitions';
import { type Heard, hearText, hearWords } from './heard';

/** A word list or a text of a unit. */
export interface AudioContent {
  tbcId: number;
  title: string;
  isWord: boolean;
}

export interface AudioUnit {
  tbuId: number;
  title: string;
  /** The title of its book. */
  tbTitle: string;
  contents: AudioContent[];
}

/** Where a pupil stopped: a sentence or word of a content. */
export interface AudioPlace {
  tbuId: number;
  tbcId: number;
  elementIdx: number;
}

export interface AudioList {
  units: AudioUnit[];
  last?: AudioPlace | null;
}

const readList = recordOf<AudioList>({
  units: listOrEmpty(
    recordOf<AudioUnit>({
      tbuId: 'number',
      contents: listOrEmpty(recordOf<AudioContent>({ tbcId: 'number' })),
    }),
  ),
  last: recordOf<AudioPlace>(numbers('tbuId', 'tbcId', 'elementIdx')),
});

const ignore = () => {};

/** What the back end keeps for background listening. The phone has a copy of the list, for a start without a network. */
export class AudioLists {
  private units: AudioUnit[] = [];

  constructor(
    private client: Pick<ApiClient, 'get' | 'getRaw' | 'post' | 'postRaw'>,
    private store: Pick<KeyValueStore, 'get' | 'set'>,
    private studentId: () => number | null,
  ) {}

  /** The pupil's list; without the back end that of the last visit, if there was one. */
  open = async (): Promise<AudioList | undefined> => (await this.ask()) ?? (await this.readCopy());

  /** Changes which units the list holds, in their order. Gives the new list if that is known. */
  change = (change: (tbuIds: number[]) => number[]) =>
    rewrite(this.ask, async ({ units }) => {
      const request = { usId: this.studentId(), tbuIds: change(units.map(({ tbuId }) => tbuId)) };
      const isDone = await this.client.post<number>('/api/user/addAudioList', request).catch(ignore);
      return isDone == null ? undefined : this.ask();
    });

  /** Keeps where the pupil is. */
  setLast = (last: AudioPlace) => {
    this.client.post('/api/user/setAudioListLast', { usId: this.studentId(), ...last }).catch(ignore);
    this.keepCopy({ units: this.units, last });
  };

  /** What there is to hear of a content; null when it is gone. */
  hear = async (tbuId: number, { tbcId, isWord }: AudioContent): Promise<Heard | null> => {
    const query = { tbcId, tbuId, usId: this.studentId() };
    const content = await this.client.get<TextbookContent>('/api/book/getTextbookContent', query);
    const elements = content && readElements(content, 'listen');
    if (!elements) return null;
    if (!isWord) return hearText(content, elements, { tbuId, tbcId });
    const words = await getWordsDefinitionv2(this.client, { elements, tbuId, tbcId });
    return words && hearWords(words, { tbuId, tbcId });
  };

  private ask = async (): Promise<AudioList | undefined> => {
    const query = { usId: this.studentId() };
    const list = readList(await this.client.get('/api/user/getAudioList', query).catch(ignore));
    if (!list) return undefined;
    this.keepCopy(list);
    return list;
  };

  private copyKey = () => `qz-listen-audiolist-snapshot-${this.studentId() ?? 'anon'}`;

  private keepCopy(list: AudioList) {
    this.units = list.units;
    this.store.set(this.copyKey(), JSON.stringify(list)).catch(ignore);
  }

  private async readCopy(): Promise<AudioList | undefined> {
    const { units, last } = readJson<AudioList>(await this.store.get(this.copyKey()).catch(() => null));
    if (!units) return undefined;
    this.units = units;
    return { units, last };
  }
}
