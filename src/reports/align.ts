import type { PracticeRecord } from '@/base/records';
import { readTime } from '@/base/time';

/** An element with the pupil's latest answer to it. */
interface Answered<Element> {
  element: Element;
  /** The element's place in the whole content. */
  elementIdx: number;
  record: PracticeRecord;
}

/** An element that was skipped as known has a score below 0. */
const isAnswer = ({ score }: PracticeRecord) => Number(score) >= 0;

const timeOf = ({ gmtCreated }: PracticeRecord) => readTime(gmtCreated) ?? 0;

/**
 * The latest answer to each of so many elements, by place. Where a record doesn't name its element, all go by their
 * order.
 */
export function latestAnswers(
  count: number,
  records: readonly PracticeRecord[],
): (PracticeRecord | undefined)[] {
  const latest = Array<PracticeRecord | undefined>(count).fill(undefined);
  const areNamed = records.every((record) => !isAnswer(record) || Number.isFinite(record.elementIdx));
  for (const [i, record] of records.entries()) {
    const place = areNamed ? record.elementIdx : i;
    if (!isAnswer(record) || !(place in latest)) continue;
    const held = latest[place];
    if (!held || timeOf(record) >= timeOf(held)) latest[place] = record;
  }
  return latest;
}

/** The answered elements with their answers, in the order of the content. */
export const alignReport = <Element>(
  elements: readonly Element[],
  records: readonly PracticeRecord[],
): Answered<Element>[] =>
  latestAnswers(elements.length, records).flatMap((record, elementIdx) =>
    record ? { element: elements[elementIdx] as Element, elementIdx, record } : [],
  );
