import type { PracticeRecord, TextbookElement } from '@/base/records';
import type { ApiEnvelope } from '@/net/http/ApiClient';
import { tellUnsaved } from './activity/saving';
import type { Practice } from './Practice';
import { WORD_KNOWN } from './rules';
import { capturePracticeSource } from './source';

const noop = () => {};

/** Words that the pupil skips because they are known already. */
export class KnownWords {
  constructor(private practice: Practice) {}

  showNoWords = () => {
    const { alert, router } = this.practice.services;
    alert('提示', '所有熟词都已经被跳过, 没有单词需要重新学习', [
      { text: '确定', onPress: () => router.back() },
    ]);
  };

  /** Skips the word on screen; the activity takes it off its list in the callback. Resolves after all answers. */
  skipWord = (elements: TextbookElement[], words: { word: string }[], callback: () => void = noop) => {
    const current = words[this.practice.contentIndex];
    const elementIdx = current ? elements.findIndex(({ content }) => content === current.word) : -1;
    return this.skipElement(elementIdx, words.length, callback);
  };

  /** As `skipWord`, for a view that knows the element of its word. */
  skipElement = (elementIdx: number, shownCount: number, callback: () => void = noop): Promise<void> => {
    const { practice } = this;
    const isLastWord = practice.contentIndex === shownCount - 1;
    if (isLastWord && shownCount === 1) {
      return this.requestSkipWord(elementIdx, () => {
        this.showNoWords();
        callback();
      });
    }
    if (isLastWord && practice.isLastAction()) {
      return this.requestSkipWord(elementIdx, () => {
        callback();
        practice.onLessonEnd();
      });
    }
    const answers = this.requestSkipWord(elementIdx, callback);
    if (isLastWord) practice.setCurAction(practice.curActionIndex + 1);
    return answers;
  };

  requestSkipWord = async (elementIdx: number, callback: () => void = noop): Promise<void> => {
    if (elementIdx === -1) return;
    const posts = this.recordsOf([elementIdx]).flatMap(({ action, records }) => {
      const isOnScreen = () => action === this.practice.curAction;
      return records.map((record) => this.post(record, isOnScreen, callback));
    });
    await Promise.all(posts);
  };

  /** Skips many words at once. Resolves the reply for the action on screen, or null when there was none. */
  skipElements = (elementIdxs: number[]): Promise<ApiEnvelope | null> => {
    const { services, saves, curAction } = this.practice;
    let own: Promise<ApiEnvelope | null> = Promise.resolve(null);
    for (const { action, planEncode, records } of this.recordsOf(elementIdxs)) {
      const post = saves.track(planEncode, () =>
        services.client.postRaw('/api/record/recordUserPractics', records),
      );
      if (action === curAction) own = post;
    }
    return own;
  };

  /** A word is known in every action of the lesson over the same content. */
  private recordsOf(elementIdxs: number[]) {
    const { curPractice: params, curLesson, tbcId, usId } = this.practice;
    if (!params) return [];
    const tag = capturePracticeSource(params);
    const actions = curLesson?.subs.filter(({ contentid }) => contentid === tbcId) ?? [];
    return actions.map((action) => {
      const planEncode = this.practice.planEncodeOf(action);
      const records = elementIdxs.map((elementIdx) => ({
        elementIdx,
        planEncode,
        result: '',
        audio: '',
        score: WORD_KNOWN,
        studyTime: 0,
        subTime: 0,
        upId: params.upId,
        usId,
      }));
      return { action, planEncode, records: tag(records) };
    });
  }

  /** A refusal counts as an answer: the word leaves the list all the same. Without one the pupil can try again. */
  private async post(
    record: Pick<PracticeRecord, 'planEncode' | 'elementIdx'>,
    isOnScreen: () => boolean,
    answered: () => void,
  ) {
    const { services, saves } = this.practice;
    const reply = await saves.track(`${record.planEncode}-${record.elementIdx}`, () =>
      services.client.postRaw('/api/record/recordUserPractic', record),
    );
    if (!isOnScreen()) return;
    if (reply) answered();
    else tellUnsaved(services, { outcome: 'not saved' });
  }
}
