export const SKILLS = ['VA', 'GA', 'FC', 'IC'] as const;

interface SkillScore {
  /** 0 to 100. */
  score?: number | string;
  feedback?: string;
  suggestion?: string;
}

/** How the AI service rates an evaluation. It is kept and sent on as it came, with fields that the app doesn't read. */
export interface SkillRating extends Partial<Record<(typeof SKILLS)[number], SkillScore>> {
  /** "A0" to "B2"; "A0" when absent. */
  rating?: string;
}
