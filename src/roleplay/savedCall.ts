import type { CallTurn } from './call/view';

export type { CallTurn };

/** Vocabulary, grammar, reaching the goals, fluency, interaction. */
export const CRITERIA = ['VE', 'GA', 'TA', 'FC', 'IC'] as const;

interface Share {
  /** 0 to 100. */
  percentage_score?: number;
}

/** The AI teacher's opinion of a call. */
export interface RolePlayAssessment extends Partial<Record<(typeof CRITERIA)[number], Share>> {
  total_score?: Share;
  feedback?: string;
}

/** What is kept of a call for its report. */
export interface RolePlayReport {
  callHistory: CallTurn[];
  roleplayTeacher: RolePlayAssessment;
}

export const percentOf = (share?: Share) => share?.percentage_score ?? 0;

export function cupsFor(assessment: RolePlayAssessment): number {
  const shares = [...CRITERIA.map((name) => assessment[name]), assessment.total_score];
  return Math.round(shares.reduce((sum, share) => sum + percentOf(share), 0) / 10);
}

/** As the oral book has always counted: between single spaces. */
export const countWords = (turns: CallTurn[]) =>
  turns.reduce((sum, { content }) => sum + content.split(' ').length, 0);
