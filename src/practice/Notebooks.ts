import { beforeSecondTry } from '@/base/pause';
import type { ErrorItem, FavoriteKey } from '@/base/records';
import type { ActionCoordinates } from './coordinates';
import type { PracticeServices } from './services';

interface ErrorItemChange extends Partial<Pick<ErrorItem, 'elementIdx' | 'result'>> {
  hideTips?: boolean;
}

interface NotebooksParts {
  services: Pick<PracticeServices, 'client' | 'toast' | 'studentId'>;
  coordinates(): Pick<ActionCoordinates, 'usId' | 'action' | 'tbuId' | 'tbcId'>;
  /** The element on screen: an error without an element of its own is filed under it. */
  elementIdx(): number;
}

/** The newest change to each place in a book, wherever in the app it was made: older ones give way to it. */
const newest = new Map<string, object>();

/** The pupil's word book, sentence book and wrong-question book, for elements of one action. */
export class Notebooks {
  constructor(private parts: NotebooksParts) {}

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
    const book = type === 0 ? '生词本' : '好句本';
    const notice = add ? `已加入${book}` : `已从${book}删除`;
    const done = await this.change(
      'favorite',
      add,
      this.favoriteKey(type, elementIdx, tbcId),
      !silent && notice,
    );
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
    this.change('erroritem', true, this.errorItem(elementIdx), !hideTips && '已加入错题本', { result });

  cancelErrorItem = ({ elementIdx, hideTips }: ErrorItemChange = {}): Promise<boolean> =>
    this.change('erroritem', false, this.errorItem(elementIdx), !hideTips && '已从错题本删除');

  private ask(path: string, key: object, callback: (found: boolean) => void) {
    this.parts.services.client.post(path, key).then(
      (found) => callback(Boolean(found)),
      () => {},
    );
  }

  /** Tells the pupil only of what the back end has done. What is added may be sent twice: that does no harm. */
  private async change(
    book: 'favorite' | 'erroritem',
    add: boolean,
    key: FavoriteKey | ErrorItem,
    notice: string | false,
    more?: object,
  ): Promise<boolean> {
    const { client, toast, studentId } = this.parts.services;
    const place = book + JSON.stringify(key);
    const change = {};
    newest.set(place, change);
    const send = () => client.postRaw(`/api/${book}/${add ? 'add' : 'cancel'}`, { ...key, ...more });
    let reply = await send();
    if (!reply && add) {
      await beforeSecondTry();
      if (newest.get(place) === change && studentId() === key.usId) reply = await send();
    }
    if (newest.get(place) === change) newest.delete(place);
    if (reply?.code !== 200) return false;
    if (notice) toast.say(notice, 2000);
    return true;
  }

  private favoriteKey(type: FavoriteKey['type'], elementIdx: number, ofContent?: number | string) {
    const { usId, tbuId, tbcId } = this.parts.coordinates();
    return { type, usId, tbuId, tbcId: ofContent ?? tbcId, elementIdx };
  }

  private errorItem(elementIdx = Number.NaN): ErrorItem {
    const { usId, action, tbuId, tbcId } = this.parts.coordinates();
    const element = Number.isFinite(elementIdx) ? elementIdx : this.parts.elementIdx();
    return { usId, action, tbuId, tbcId, elementIdx: element };
  }
}
