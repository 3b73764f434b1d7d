import { readDictationResult } from '@/activities/dictation/protocol/answers';
import { readJson } from '@/base/json';
import { as, listOrEmpty, readFields, recordOf } from '@/base/reading';
import type {
  FavoriteKey,
  PracticeAction,
  PracticeRecord,
  TextbookContent,
  TextbookElement,
} from '@/base/records';
import { isTextDictationAction } from '@/practice/actions';
import type { Practice } from '@/practice/Practice';
import { alignReport, latestAnswers } from '../align';
import { type AnswerCardData, cardOf } from '../cards';
import type { ActionFigures } from '../useLessonFigures';

/** What the lesson's elements are called, and how they are counted. */
export const countLabelText = (countLabel?: string) =>
  countLabel === 'sentence' ? { title: '句子', unit: '句' } : { title: '练习', unit: '题' };

/** The answered elements of all actions. */
export const countAnswers = (actions: readonly PracticeAction[], figures: readonly ActionFigures[]) =>
  actions.reduce((count, { contentSize }, i) => {
    const answers = latestAnswers(contentSize, figures[i]?.records ?? []);
    return count + answers.filter(Boolean).length;
  }, 0);

interface Questions {
  elements: readonly TextbookElement[];
  content?: TextbookContent;
}

/** The elements of an action; nothing when they did not come. */
export const loadQuestions = async (
  practice: Practice,
  action: PracticeAction,
): Promise<Questions | null | undefined> =>
  isTextDictationAction(action.action) ? loadDictation(practice, action) : practice.loadContent(action);

/** The answers to one action as cards. */
export function answerCards(
  { elements, content }: Questions,
  records: readonly PracticeRecord[],
  place: Pick<AnswerCardData, 'action' | 'tbuId' | 'tbcId'>,
): AnswerCardData[] {
  const placed = isTextDictationAction(place.action) ? placeByText(elements, records) : records;
  return alignReport(elements, placed).map(({ element, elementIdx, record }) => ({
    ...place,
    content,
    item: element,
    elementIdx,
    result: record.result,
    score: record.score,
    audio: record.audio,
  }));
}

async function loadDictation({ services, coordinates }: Practice, { contentid: tbcId }: PracticeAction) {
  const { usId, tbuId } = coordinates;
  const reply = await services.client.get('/api/book/getTextDictationContentV1', {
    usId,
    tbuId,
    tbcId,
    protocolVersion: 1,
    exactSourceGaps: true,
  });
  const text = as.record(reply)?.content;
  const elements: unknown = typeof text === 'string' ? readJson(text) : text;
  // A text without sentences is none.
  return Array.isArray(elements) && elements.length > 0 ? { elements } : null;
}

/** The sentences of a dictation may have changed their places since they were written down. */
function placeByText(elements: readonly TextbookElement[], records: readonly PracticeRecord[]) {
  const places = new Map<unknown, number>(elements.map(({ uuid }, place) => [uuid, place]));
  return records.flatMap((record) => {
    const elementIdx = places.get(readDictationResult(record.result)?.uuid);
    return elementIdx === undefined ? [] : { ...record, elementIdx };
  });
}

const readPlace = recordOf<Pick<FavoriteKey, 'elementIdx'>>({ elementIdx: 'number' });

/** Which elements of an action stand in the book that their cards' stars are for. */
export async function loadStarred(
  practice: Practice,
  { action, contentid: tbcId }: PracticeAction,
  records: readonly PracticeRecord[],
): Promise<ReadonlySet<number>> {
  const { book } = cardOf(action);
  const { client } = practice.services;
  const { usId, tbuId } = practice.coordinates;
  const places = records.filter(({ score }) => score >= 0).map(({ elementIdx }) => elementIdx);
  if (!book || places.length === 0) return new Set();
  if (book === '错题本') {
    const query = { usId, tbuId, tbcId, actions: action };
    const { items } = readFields(await client.get('/api/erroritem/list2', query), {
      items: listOrEmpty(readPlace),
    });
    return new Set(items?.map(({ elementIdx }) => elementIdx));
  }
  const keys = places.map((elementIdx): FavoriteKey => ({ type: 1, usId, tbuId, tbcId, elementIdx }));
  const found = as.list(await client.post('/api/favorite/isFollows', keys));
  return new Set(places.filter((_, i) => readFields(found?.[i], { isFollow: 'flag' }).isFollow));
}
