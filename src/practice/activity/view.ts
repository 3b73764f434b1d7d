import type { PracticeRecord, TextbookContent, TextbookElement } from '@/base/records';
import type { Practice } from '../Practice';
import { isSkipped } from '../rules';

export interface ShownElement<Definition> {
  element: TextbookElement;
  /** Its place in the whole content: the number of its record, its favourite and its errors. */
  elementIdx: number;
  definition: Definition;
}

interface Loaded {
  elements: TextbookElement[];
  /** As the back end sent them, in any order. */
  records: PracticeRecord[];
  /** One slot for each element. */
  placed: (PracticeRecord | undefined)[];
}

export interface VisitOptions<Definition> {
  /** Which elements the activity shows; all when absent. `unlessKnown` leaves out words skipped as known. */
  shows?(element: TextbookElement, record: PracticeRecord | undefined): boolean;
  /** What belongs to each element, in their order, such as the definitions of words. */
  definitions?(elements: TextbookElement[], practice: Practice): Promise<Definition[] | null>;
  /** Puts the practice's cursor where the pupil goes on, when that isn't after the last finished element. */
  resume?(practice: Practice, loaded: Loaded): void;
  /** Without its content a view offers to load again, or says that it is gone and leaves the practice. */
  onMissing?: 'offer' | 'leave';
}

/** What an activity draws; a new record at every change. */
export interface VisitView<Definition> {
  /** "empty": nothing of the content is left to show. */
  status: 'loading' | 'ready' | 'empty' | 'failed';
  content?: TextbookContent;
  elements: TextbookElement[];
  shown: ShownElement<Definition>[];
  /** By the place in the whole content. */
  records: (PracticeRecord | undefined)[];
  /** Counts in `shown`. */
  index: number;
  /** Raised whenever an element comes on screen: the key of a part that starts afresh with it. */
  turn: number;
}

/** For `shows`: words that the pupil skipped as known leave the list. */
export const unlessKnown = (_: TextbookElement, record?: PracticeRecord) => !isSkipped(record);

/** One slot for each element; of two records for the same element the later one counts. */
export function placeRecords(records: PracticeRecord[], count: number): (PracticeRecord | undefined)[] {
  const slots: (PracticeRecord | undefined)[] = Array.from({ length: count });
  for (const record of records) {
    if (Number.isInteger(record.elementIdx) && record.elementIdx in slots) slots[record.elementIdx] = record;
  }
  return slots;
}
