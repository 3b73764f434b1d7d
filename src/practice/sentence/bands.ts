/** How well something was read. */
export type Band = 'top' | 'middle' | 'low';

/** By its total, from 0 to 100. The cups of an attempt begin at the same scores. */
export const bandOf = (total: number): Band => (total >= 85 ? 'top' : total >= 60 ? 'middle' : 'low');
