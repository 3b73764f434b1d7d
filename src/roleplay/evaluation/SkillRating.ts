import { as } from '@/base/reading';
import { readReply, said } from '@/net/aiReply';

export const SKILLS = ['VA', 'GA', 'FC', 'IC'] as const;

interface SkillScore {
  /** 0 to 100. */
  score?: number;
  feedback?: string;
  suggestion?: string;
}

/** How the AI service rates an evaluation. It is kept and sent on with all further fields. */
export interface SkillRating extends Partial<Record<(typeof SKILLS)[number], SkillScore>> {
  /** "A0" to "B2"; "A0" when absent. */
  rating?: string;
}

const readSkill = (value: unknown) =>
  readReply(value, { score: said.score, feedback: said.text, suggestion: said.text });

/** A rating, fresh or saved. */
export function readSkillRating(reply: unknown): SkillRating | undefined {
  const record = as.record(reply);
  // Nothing could be said of the pupil: that is the lowest level, and no error.
  if (record && Object.keys(record).length === 0) return {};
  return readReply(record, { rating: said.text, VA: readSkill, GA: readSkill, FC: readSkill, IC: readSkill });
}
