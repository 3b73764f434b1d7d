/** English, Chinese and, where there is something to explain, numbered grammar notes. */
export type Sentence = [en: string, zh: string, grammar?: string];

/** A part of a text, and how many sentences it has. */
export type TextPart = [title: string, sentences: number];

type Role = 'Amy' | 'Tom' | 'Mum' | 'Dad' | 'Teacher';

export interface OptionQuestion {
  ask: string;
  zh: string;
  options: string[];
  /** Place of the right option, from 0; -1 when none is wrong. */
  right: number;
  /** A whole sentence, where the right option is none: the reference answer without options. */
  answer?: string;
  explain: string;
}

/** What a textbook unit has beside its words. */
export interface UnitText {
  /** Each sentence holds one of the unit's words, whose meaning goes with it. */
  sentences: Sentence[];
  open: {
    ask: string;
    zh: string;
    answer: string;
    explain: string;
    /** The picture of the word's example, which the question is about, and how such a question is answered. */
    about?: { word: string; example: string };
  }[];
  /** Helps with the open questions. */
  openTip?: string;
  /** "_" marks the gap. */
  gaps: [sentence: string, answer: string, explain: string][];
  dialogue: {
    title: string;
    ctitle: string;
    lines: [role: Role, en: string, zh: string][];
    questions: OptionQuestion[];
  };
  passage: {
    title: string;
    ctitle: string;
    lines: Sentence[];
    map?: TextPart[];
    questions: OptionQuestion[];
  };
}
