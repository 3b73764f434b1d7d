import { twoDigits } from './time';

/** A day of this phone's calendar, "2027-01-05". Days can be compared, kept and sent as they are. */
export type Day = string;

const FORM = /^(\d{4})-(\d\d)-(\d\d)$/;

export function dayOf(date: Date): Day {
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

export const today = (): Day => dayOf(new Date());

/** The day's midnight on this phone. */
export const dateOf = (day: Day): Date => dateIn(day, 0);

/** Counts calendar days: where clocks change, a day has 23 or 25 hours. */
export const addDays = (day: Day, count: number): Day => dayOf(dateIn(day, count));

/** 0 is Sunday. */
export const weekdayOf = (day: Day): number => dateOf(day).getDay();

/** The Sunday, or another weekday, that begins the week of a day. */
export const weekStart = (day: Day, firstWeekday = 0): Day =>
  addDays(day, -((weekdayOf(day) - firstWeekday + 7) % 7));

/** False for anything that a link may hold in place of a day, "2027-02-30" too. */
export const isDay = (text: unknown): text is Day =>
  typeof text === 'string' && FORM.test(text) && dayOf(dateOf(text)) === text;

function dateIn(day: Day, count: number): Date {
  const [, year, month, date] = FORM.exec(day) ?? [];
  return new Date(Number(year), Number(month) - 1, Number(date) + count);
}
