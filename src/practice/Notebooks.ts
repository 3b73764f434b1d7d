import type { ErrorItem, FavoriteKey } from '@/base/records';
import type { Practice } from './Practice';

interface ErrorItemChange extends Partial<Pick<ErrorItem, 'elementIdx' | 'result'>> {
  hideTips?: boolean;
}

/** The pupil's word book, sentence book and wrong-question book, for elements of the current action. */
export class Notebooks {
  constructor(private practice: Practice) {}

  getCollectData = (
    type: FavoriteKey['type'],
    elementIdx: number,
    callback: (isFavorite: boolean) => void,
  ) => {
    this.ask('/api/favorite/isFollow', this.favoriteKey(type, elementIdx), callback);
  };

  /** Adds to or removes from the word book (0) or the sentence book (1); resolves whether the back end did. */
  collect = async (
    type: FavoriteKey['type'],
    elementIdx: number,
    add: boolean,
    callback?: () => void,
    silent = false,
    tbcId?: number | string,
  ): Promise<boolean> => {
    const path = add ? '/api/favorite/add' : '/api/favorite/cancel';
    const book = type === 0 ? '生词本' : '好句本';
    const notice = add ? `已加入${book}` : `已从${book}删除`;
    const done = await this.change(path, this.favoriteKey(type, elementIdx, tbcId), !silent && notice);
    if (done) callback?.();
    return done;
  };

  oneErrorItem = ({
    elementIdx,
    callback,
  }: {
    elementIdx?: number;
    callback: (isFiled: boolean) => void;
  }) => {
    this.ask('/api/erroritem/one', this.errorItem(elementIdx), callback);
  };

  addErrorItem = ({ elementIdx, result, hideTips }: ErrorItemChange = {}): Promise<boolean> =>
    this.change('/api/erroritem/add', { ...this.errorItem(elementIdx), result }, !hideTips && '已加入错题本');

  cancelErrorItem = ({ elementIdx, hideTips }: ErrorItemChange = {}): Promise<boolean> =>
    this.change('/api/erroritem/cancel', this.errorItem(elementIdx), !hideTips && '已从错题本删除');

  private ask(path: string, key: object, callback: (found: boolean) => void) {
    this.practice.services.client.post(path, key).then(
      (found) => callback(Boolean(found)),
      () => {},
    );
  }

  /** Tells the pupil only of what the back end has done. */
  private async change(path: string, key: object, notice: string | false): Promise<boolean> {
    const { client, toast } = this.practice.services;
    const reply = await client.postRaw(path, key);
    if (reply?.code !== 200) return false;
    if (notice) toast.say(notice, 2000);
    return true;
  }

  private favoriteKey(type: FavoriteKey['type'], elementIdx: number, tbcId = this.practice.tbcId) {
    const { usId, curPractice } = this.practice;
    return { type, usId, tbuId: curPractice?.tbuId, tbcId, elementIdx };
  }

  private errorItem(elementIdx?: number) {
    const { usId, curAction, curPractice, tbcId, contentIndex } = this.practice;
    return {
      usId,
      action: curAction?.action,
      tbuId: curPractice?.tbuId,
      tbcId,
      elementIdx: Number.isFinite(elementIdx) ? elementIdx : contentIndex,
    };
  }
}
