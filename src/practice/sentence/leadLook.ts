/** The accent of everything that leads a pupil through a text. */
export const AI_PURPLE = '#7B6CF6';
/** The colours of a sentence by its grade, and of words by how they were read. */
export const gradeColors = { S: '#1CC9A0', A: '#FFB020', B: '#FFA3AE' } as const;
export const wordColors = { good: '#59C48A', mid: '#FF9500', low: '#999999' } as const;

export type Grade = keyof typeof gradeColors;
