import { readJson } from '@/base/json';
import { readParams } from '@/base/routeParams';
import { formatTBId } from '@/base/textbookIds';
import type { Textbook } from '../books/BookCatalogue';

const FIELDS = {
  phrase: 'text',
  tmId: 'number',
  /** With the strategy in front when the plan comes from the Word tab. */
  tbId: 'number',
  tbTitle: 'text',
  /** Words of the book, or those that the pupil has not met yet. */
  wordCount: 'number',
  strategyId: 'number',
  studyNum: 'number',
  reviewNum: 'number',
  remainingDays: 'number',
  tbuId: 'number',
  practiceIdx: 'number',
  /** Above 0 once the plan has been studied. */
  progress: 'number',
  goalTotal: 'number',
  toLearn: 'number',
  toCheck: 'number',
} as const;

/** A word plan on its way through the wizard, as far as it is known. */
export type WordPlan = ReturnType<typeof readParams<typeof FIELDS>>;

export const readPlan = (fields: unknown): WordPlan => readParams(fields, FIELDS);

/** A plan travels between pages as JSON text; a link may bring it as a record. */
export const parsePlan = (plan: unknown): WordPlan =>
  readPlan(typeof plan === 'string' ? readJson(plan) : plan);

/** The plan with the names and numbers of its book, when the book is among these. */
export function coverData(plan: WordPlan, books: Textbook[]): WordPlan {
  const book = books.find(({ tbId }) => tbId === formatTBId(plan.tbId));
  if (!book) return plan;
  const wordCount = book.wordCount ?? 0;
  return { ...plan, tbTitle: `${book.title}（${wordCount}词）`, wordCount };
}
