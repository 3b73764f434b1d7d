export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "2027.3.5", or "2027.3.5 9:5" with the time. */
export function formatDate(time: number | string | Date, withTime = false): string {
  const date = new Date(time);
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
