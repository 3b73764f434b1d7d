// Calendar days on the phone's own clock. A day may have 23 or 25 hours: no count of hours leads to the next one.

/** The midnight of a day so many calendar days later, or earlier. */
export const addDays = (day: Date, count: number): Date =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate() + count);

/** "20250305", or "2025-03-05" with "-" between. */
export function dayText(day: Date, between = ''): string {
  const parts = [day.getFullYear(), day.getMonth() + 1, day.getDate()];
  return parts.map((part, i) => String(part).padStart(i ? 2 : 4, '0')).join(between);
}

/** The midnight that "2025-03-05" names; undefined for a text that names no day. */
export function readDay(text: unknown): Date | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)$/.exec(String(text)) ?? [];
  const date = new Date(Number(year), Number(month) - 1, Number(day));
  return dayText(date, '-') === text ? date : undefined;
}

/** The seven days of the week that holds a day. `firstDay` is 0 for weeks that begin on Sunday, 1 for Monday. */
export function weekOf(day: Date, firstDay: 0 | 1): Date[] {
  const passed = (day.getDay() - firstDay + 7) % 7;
  return Array.from({ length: 7 }, (_, i) => addDays(day, i - passed));
}
