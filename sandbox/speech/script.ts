import { anything, optional, readAs, record, string, within } from '../http/shape.ts';
import type { WordResult } from './grade.ts';

const script = record({
  score: optional(within(0, 100)),
  words: anything,
  text: optional(string),
  late: optional(string),
  error: anything,
});

/** What a test wants the next scoring or recognition to answer, whatever it hears. */
export interface SpeechScript {
  /** The service's own score for the whole, each word and each phone; the app puts its curve over it. */
  score?: number;
  /** The result's words, as whole records or as bare texts; an empty list is nothing heard. */
  words?: (Partial<WordResult> | string)[];
  /** What was recognised. */
  text?: string;
  /** On the phone: one more sentence, which comes only after the end of the recording. */
  late?: string;
  error?: { code: number | string; message: string };
}

export class SpeechScripts {
  private waiting: SpeechScript[] = [];

  add(source: unknown): void {
    const { score, words, text, late, error } = readAs(script, source);
    this.waiting.push({
      score,
      text,
      late,
      words: Array.isArray(words) ? words : undefined,
      error: error === undefined ? undefined : readError(error),
    });
  }

  take = (): SpeechScript => this.waiting.shift() ?? {};

  /** The error that the next answer is to be, if it is to be one. */
  takeError = () => (this.waiting[0]?.error ? this.take().error : undefined);

  forget(): void {
    this.waiting = [];
  }
}

function readError(error: unknown): { code: number | string; message: string } {
  const plain = { code: 4000, message: 'scripted' };
  return typeof error === 'object' ? { ...plain, ...error } : { ...plain, message: String(error) };
}
