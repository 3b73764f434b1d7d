import { addDays, type Day, today, weekStart } from '@/base/calendar';

/** The back end's form of a day: "20270105". */
export const ymd = (day: Day): string => day.replaceAll('-', '');

/** The week from Monday to Sunday, how many of its days are signed, and how many days in a row are until now. */
export function readSignIns(signedDates: readonly unknown[], now: Day = today()) {
  const signed = new Set(signedDates);
  const isSigned = (day: Day) => signed.has(ymd(day));
  const monday = weekStart(now, 1);
  const week = [...'一二三四五六日'].map((label, i) => {
    const day = addDays(monday, i);
    return { label, date: Number(day.slice(-2)), isToday: day === now, isSigned: isSigned(day) };
  });
  let streak = 0;
  // Today may still be signed: until then the row ends yesterday.
  for (let day = isSigned(now) ? now : addDays(now, -1); isSigned(day); day = addDays(day, -1)) streak++;
  return { week, count: week.filter((day) => day.isSigned).length, streak };
}
