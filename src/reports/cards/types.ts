import type { ReactNode } from 'react';
import type { TextbookContent, TextbookElement } from '@/base/records';
import type { Star } from '@/practice/frame/Star';
import type { TeacherQuestion } from '@/practice/frame/teacher/teacherRequest';
import type { Verdict } from './verdicts';

/** One answered element, as a lesson's report or the wrong-question book has it. */
export interface AnswerCardData {
  /** The exact name of the action. */
  action: string;
  item: TextbookElement;
  /** The element's place in the content. */
  elementIdx: number;
  tbuId?: number;
  tbcId?: number | string;
  content?: Partial<TextbookContent>;
  /** JSON text, as the action keeps it. */
  result?: string | null;
  /** 0 to 100. The wrong-question book has none. */
  score?: number;
  /** Object key of the pupil's recording. */
  audio?: string;
  /** Whether it stands in the book that its card's star is for. */
  isFavorite?: boolean;
}

/** The end of a lesson, or the wrong-question book, which knows neither score nor second tries. */
export type CardSource = 'endCard' | 'wrongQuestion';

/** What a card shows, from top to bottom. What is absent or empty is left out. */
export interface CardFace {
  /** What had to be done. */
  title?: string;
  /** What the question is about, for who wants to see it again. */
  sheet?: CardSheet;
  hint?: string;
  verdict?: Verdict;
  /** The score in the verdict's colour. */
  badge?: number;
  /** "Q" and "A" with their texts; the pupil's own has the verdict's colour. */
  rows?: { sign: 'Q' | 'A'; text?: string; isOwn?: boolean }[];
  /** What isn't told in rows: options, a text with gaps, a scored sentence. */
  body?: ReactNode;
  references?: Reference[];
  /** By their headings. */
  remarks?: Record<string, string | undefined>;
  teacher?: TeacherTalk;
  /** Object key of what the pupil has read aloud. */
  recording?: string;
}

export interface Reference {
  text?: string;
  /** Stands before it where there are several. */
  number?: number;
  explain?: string;
  /** The path of its sound in the file storage. */
  audio?: string;
}

/** What the AI teacher is told when the pupil asks about the question. */
export interface TeacherTalk extends TeacherQuestion {
  success: boolean;
  /** The question and what is known of the answer, by their headings. */
  asked: Record<string, string | undefined>;
  known?: Record<string, string | undefined>;
}

export type CardSheet =
  | { kind: 'picture'; src: string }
  | { kind: 'passage'; title?: string; tips?: string }
  | { kind: 'recording'; title?: string; tips?: string }
  | { kind: 'film'; id: string; level?: string };

export interface CardKind {
  face(data: AnswerCardData, source: CardSource): CardFace;
  /** Where its star keeps the element; without one it has no star. */
  book?: Parameters<typeof Star>[0]['book'];
}
