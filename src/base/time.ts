export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "2027-01-01 10:00:00", "2027/1/1", "2027-01-01T10:00:00.000+08:00" */
const DATE =
  /^(\d{4})[-/](\d\d?)[-/](\d\d?)(?:[T ](\d\d?):(\d\d)(?::(\d\d(?:\.\d+)?))?)?(Z|([+-]\d\d):?(\d\d))?$/;

/**
 * The time that a service means, in milliseconds, whether it writes a number, its digits or a date; nothing where there
 * is none. Phones read fewer dates than browsers do, so none is left to them. Without a zone it is a time of this phone.
 */
export function readTime(value: unknown): number | undefined {
  const found = DATE.exec(String(value));
  if (!found) return Number(value) || undefined;
  const [year = 0, month = 0, day = 0, hours = 0, minutes = 0, seconds = 0] = found
    .slice(1, 7)
    .map((part = '0') => Number(part));
  if (!month || !day) return undefined;
  const fields = [year, month - 1, day, hours, minutes, 0, seconds * 1000] as const;
  const [zone, eastHours = '+00', eastMinutes = '00'] = found.slice(7);
  if (!zone) return new Date(...fields).getTime();
  const east = Number(eastHours) * 60 + Number(eastHours[0] + eastMinutes);
  return Date.UTC(...fields) - east * 60_000;
}

/** "2027.3.5", or "2027.3.5 9:5" with the time; empty where there is none. */
export function formatDate(time: unknown, withTime = false): string {
  const milliseconds = readTime(time);
  if (milliseconds === undefined) return '';
  const date = new Date(milliseconds);
  const day = `${date.getFullYear()}.${date.getMonth() + 1}.${date.getDate()}`;
  return withTime ? `${day} ${date.getHours()}:${date.getMinutes()}` : day;
}

/** "01:05"; hours stay minutes. */
export function formatSeconds(seconds: number): string {
  return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(Math.floor(seconds % 60))}`;
}

/** "2分5秒"; compact it leaves out "0分", and the seconds from 100 minutes on. */
export function secondsToMinutesSeconds(seconds: number, compact = false): string {
  const minutes = Math.floor(seconds / 60);
  const rest = `${Math.floor(seconds % 60)}秒`;
  if (!compact) return `${minutes}分${rest}`;
  if (minutes >= 100) return `${minutes}分钟`;
  return minutes ? `${minutes}分${rest}` : rest;
}

export function secondsToMinutes(seconds: number, roundUp = false): number {
  return roundUp ? Math.ceil(seconds / 60) : Math.floor(seconds / 60);
}
