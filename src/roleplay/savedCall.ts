import { readJson } from '@/base/json';
import { as, listOf, readFields } from '@/base/reading';
import { readReply, said } from '@/net/aiReply';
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

const readShare = (value: unknown) => readReply(value, { percentage_score: said.score });

/** An assessment, fresh or saved. */
export const readAssessment = (reply: unknown): RolePlayAssessment | undefined =>
  readReply(reply, {
    VE: readShare,
    GA: readShare,
    TA: readShare,
    FC: readShare,
    IC: readShare,
    total_score: readShare,
    feedback: said.text,
  });

/** What the AI service says of one turn of the pupil, fresh or saved in the turn. */
export const readRemarks = (reply: unknown) =>
  readReply(reply, {
    /** 0 to 100. */
    Score: said.score,
    'Improved Version': said.text,
    Explanation: said.text,
    /** "yes" for each goal that is reached. */
    Goals: 'record',
  });

/** Who speaks is told by the turn's place: one that is missing keeps it. */
const readTurn = (value: unknown): CallTurn => {
  const { content = '', audio = '' } = readFields(value, { content: said.text, audio: said.texts });
  return { ...as.record(value), content, audio };
};

/** A call that was kept, from its JSON text. */
export function readCall(text?: string) {
  const { callHistory = [], roleplayTeacher } = readFields(readJson<RolePlayReport>(text), {
    callHistory: listOf(readTurn),
    roleplayTeacher: readAssessment,
  });
  return { turns: callHistory, assessment: roleplayTeacher };
}

export const percentOf = (share?: Share) => share?.percentage_score ?? 0;

export function cupsFor(assessment: RolePlayAssessment): number {
  const shares = [...CRITERIA.map((name) => assessment[name]), assessment.total_score];
  return Math.round(shares.reduce((sum, share) => sum + percentOf(share), 0) / 10);
}

/** As the oral book has always counted: between single spaces. */
export const countWords = (turns: CallTurn[]) =>
  turns.reduce((sum, { content }) => sum + content.split(' ').length, 0);
