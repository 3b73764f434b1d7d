import { answersMatch } from '@/base/english/answers';
import type { CompleteResult } from '@/practice/results';

/** A piece of a line: a text, or the number of a blank. */
export type Piece = string | number;

/** Cuts lines at their "_". The blanks are numbered through all of them. */
export function cutAtBlanks(lines: string[]): Piece[][] {
  let count = 0;
  return lines.map((line) => line.split(/(_)/).map((piece) => (piece === '_' ? count++ : piece)));
}

/** Right answers in a hundred, rounded down. */
export function scoreOf(answers: CompleteResult, expected: string[]): number {
  if (expected.length === 0) return 0;
  const right = answers.filter((answer, i) => isBlankRight(answer, expected[i])).length;
  return Math.floor((right * 100) / expected.length);
}

export const isBlankRight = (answer: string | null | undefined, expected: string | undefined) =>
  answersMatch(answer ?? '', expected ?? '', true);

/** The answers with one of them changed. A blank from which nothing was deleted stays untouched. */
export function changeAnswer(
  answers: CompleteResult,
  blank: number,
  change: (answer: string) => string,
): CompleteResult {
  const before = answers[blank] ?? '';
  const after = change(before);
  if (after === before) return answers;
  const length = Math.max(answers.length, blank + 1);
  return Array.from({ length }, (_, i) => (i === blank ? after : (answers[i] ?? null)));
}

/** "1. am; 2. are", for the AI teacher. */
export const numbered = (answers: (string | null)[]) =>
  answers.map((answer, i) => `${i + 1}. ${answer ?? ''}`).join('; ');
