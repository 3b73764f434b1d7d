import type {
  PracticeLesson,
  PracticeParams,
  PracticeRecord,
  TextbookContent,
  TextbookElement,
} from '@/base/records';
import type { LoadedContent } from '../content';
import type { ActionCoordinates } from '../coordinates';
import { isSkipped } from '../rules';
import type { PracticeServices } from '../services';

/** What stays the same while an activity is open. */
export interface VisitedAction {
  readonly services: PracticeServices;
  readonly coordinates: ActionCoordinates;
  readonly params: PracticeParams;
  readonly lesson: PracticeLesson;
  /** Counts in the lesson's `subs`. */
  readonly actionIndex: number;
}

export interface ShownElement<Definition> {
  element: TextbookElement;
  /** The element's place in the whole content: the number of its record, its favourite and its errors. */
  elementIdx: number;
  definition: Definition;
}

export interface LoadedAction {
  elements: TextbookElement[];
  /** One slot for each element. */
  records: (PracticeRecord | undefined)[];
  /** The last element that counts as finished, or -1. */
  lastFinished: number;
}

export interface VisitOptions<Definition> {
  /** Which elements the activity shows; all when absent. `unlessKnown` leaves out words skipped as known. */
  shows?(element: TextbookElement, record: PracticeRecord | undefined): boolean;
  /** What belongs to each element, in their order, such as the definitions of words. */
  definitions?(elements: TextbookElement[], action: VisitedAction): Promise<Definition[] | null>;
  /** The content, when it has a request of its own. A text says why the pupil gets none. */
  content?(action: VisitedAction): Promise<LoadedContent | string | undefined>;
  /** Asks for the saved answers only once the content has come. */
  contentFirst?: boolean;
  /** Doesn't open unless the back end lists the saved answers, even if there are none. */
  needsRecords?: boolean;
  /** The place of the element that a record belongs to, when that isn't its `elementIdx`. */
  placeOf?(record: PracticeRecord, elements: TextbookElement[]): number;
  /** The element to open at; the one after the last finished when absent. If it isn't shown, the next one is. */
  resumeAt?(loaded: LoadedAction): number;
  /** Opens the lesson's report in place of the activity when there is nothing left to do, such as `allAnswered`. */
  isDone?(loaded: LoadedAction): boolean;
  /** What "back" does on the first element shown, in place of the action before. */
  beforeFirst?(): void;
  /** Without its content a view offers to load again, or says that it is gone and leaves the practice. */
  onMissing?: 'offer' | 'leave';
  /** The time of answering has one decimal. */
  answersInTenths?: boolean;
}

/** What an activity draws; a new record at every change. */
export interface VisitView<Definition> {
  /** "empty": nothing of the content is left to show. */
  status: 'loading' | 'ready' | 'empty' | 'failed';
  /** Why it failed, when there is more to say than that. */
  reason?: string;
  content?: TextbookContent;
  elements: TextbookElement[];
  shown: ShownElement<Definition>[];
  /** By the place in the whole content. */
  records: (PracticeRecord | undefined)[];
  /** False when the back end gave no list of them, not even an empty one. */
  knowsRecords: boolean;
  /** Counts in `shown`. */
  index: number;
  /** Raised whenever an element comes on screen: the key of a part that starts afresh with it. */
  turn: number;
  /** The pupil has to do the element once more, after `again`. */
  isAgain: boolean;
}

/** For `shows`: words that the pupil skipped as known leave the list. */
export const unlessKnown = (_: TextbookElement, record?: PracticeRecord) => !isSkipped(record);

/** For `isDone`: every element has its record. */
export const allAnswered = ({ records }: LoadedAction) => records.every(Boolean);

/** One slot for each element; of two records for the same element the later one counts. */
export function placeRecords(
  records: PracticeRecord[],
  elements: TextbookElement[],
  placeOf: (record: PracticeRecord, elements: TextbookElement[]) => number = ({ elementIdx }) => elementIdx,
): (PracticeRecord | undefined)[] {
  const slots: (PracticeRecord | undefined)[] = Array.from({ length: elements.length });
  for (const record of records) {
    const place = placeOf(record, elements);
    if (Number.isInteger(place) && place in slots) slots[place] = record;
  }
  return slots;
}

/** Where an element stands in the list as shown. Without it the next one counts, or else the last. */
export function indexIn(shown: { elementIdx: number }[], wanted: number): number {
  const index = shown.findIndex(({ elementIdx }) => elementIdx >= wanted);
  return index < 0 ? Math.max(0, shown.length - 1) : index;
}
