import { as } from './reading';

/** A figure of the back end, which sums and means of its database may write as text; 0 where it has none. */
export const formatFinite = (value: unknown): number => as.number(value) ?? 0;

export const total = (...values: unknown[]): number =>
  values.reduce<number>((sum, value) => sum + formatFinite(value), 0);

/** Whole minutes of several counts of seconds together. */
export const minutesOf = (...seconds: unknown[]): number => Math.floor(total(...seconds) / 60);
