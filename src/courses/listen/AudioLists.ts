import type { TextbookContent } from '@/base/records';
import type { ApiClient } from '@/net/http/ApiClient';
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

/** What the back end keeps for background listening. Each request resolves null for a refusal. */
export class AudioLists {
  constructor(
    private client: Pick<ApiClient, 'get' | 'getRaw' | 'post'>,
    private studentId: () => number | null,
  ) {}

  get = () => this.client.get<AudioList>('/api/user/getAudioList', { usId: this.studentId() });

  /** The whole list in its order: a unit that is missing is taken off it. */
  set = (tbuIds: number[]) =>
    this.client.post<number>('/api/user/addAudioList', { usId: this.studentId(), tbuIds });

  setLast = (place: AudioPlace) =>
    this.client.post<number>('/api/user/setAudioListLast', { usId: this.studentId(), ...place });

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
}
