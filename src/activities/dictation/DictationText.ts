import { as } from '@/base/reading';
import type { PracticeRecord, TextbookElement } from '@/base/records';
import type { LoadedAction, VisitedAction, VisitOptions } from '@/practice/activity/ActivityVisit';
import {
  dictationDatasetRevision,
  hasDictationProtocolV1,
  hasHistoricalDictationProtocol,
} from './protocol/acceptance';
import { readDictationResult } from './protocol/answers';
import { buildDictationQuestions } from './protocol/questions';
import type {
  DictationBlock,
  DictationMode,
  DictationQuestion,
  TextDictationContent,
} from './protocol/types';

const NOT_LOADED = '加载课文或答题记录失败，点击重试';
const NOT_OPEN = '这份课文尚未开放默写，点击重试';
const INCOMPLETE = '课文缺少原文、整句翻译或题目编号，暂时无法默写';
const UNREADABLE = '加载课文失败，点击重试';

/** An answer that came too late: the text had changed. */
export interface RetainedDictationDraft extends Pick<DictationQuestion, 'uuid' | 'english' | 'chinese'> {
  answer: string;
  previousAttempts: number;
  mode: DictationMode;
  tiles: DictationBlock[];
}

/** The text of a dictation as it was loaded last, and how its visit loads it. */
export class DictationText implements VisitOptions<DictationQuestion> {
  /** The approved state of the text, which answers name. The one old textbook has none. */
  revision?: string;
  draft?: RetainedDictationDraft;
  readonly needsRecords = true;
  private questions: DictationQuestion[] = [];

  content = async ({ services, coordinates }: VisitedAction) => {
    const { tbuId, tbcId, usId } = coordinates;
    const query = { tbuId, tbcId, usId, protocolVersion: 1, exactSourceGaps: true };
    const path = '/api/book/getTextDictationContentV1';
    const reply = await services.client.getRaw(path, query);
    if (reply?.code !== 200) return NOT_LOADED;
    const text: TextDictationContent = as.record(reply.data) ?? {};
    const isOld = hasHistoricalDictationProtocol(text, Number(tbuId), Number(tbcId));
    if (!isOld && !hasDictationProtocolV1(text)) return NOT_OPEN;
    let items = text.content;
    try {
      if (typeof items === 'string') items = JSON.parse(items);
    } catch {
      return UNREADABLE;
    }
    const questions = buildDictationQuestions(items, {
      requireExactSource: !isOld,
      requiredFeatures: isOld ? [] : text.dictationSource?.requiredFeatures,
    });
    if (!questions) return INCOMPLETE;
    this.questions = questions;
    this.revision = isOld ? undefined : dictationDatasetRevision(text);
    const elements: TextbookElement[] = questions.map(({ english, chinese }) => ({
      content: english,
      zh: chinese,
    }));
    return { elements, content: { content: '' } };
  };

  definitions = async () => this.questions;

  /** By the sentence itself: the back end may have put them in another order. */
  placeOf = ({ result, score, restudy }: PracticeRecord) => {
    const { uuid } = readDictationResult(result) ?? {};
    return restudy || score < 0 ? -1 : this.questions.findIndex((question) => question.uuid === uuid);
  };

  resumeAt = ({ records }: LoadedAction) => {
    const unanswered = records.findIndex((record) => !record);
    return this.questions.find(this.isOfDraft)?.index ?? (unanswered < 0 ? records.length - 1 : unanswered);
  };

  /** Whether the refused answer belongs to the sentence, which is still the same. */
  isOfDraft = ({ uuid, english, chinese }: DictationQuestion) =>
    uuid === this.draft?.uuid && english === this.draft.english && chinese === this.draft.chinese;
}
