import { addDays, type Day, isDay, today, weekdayOf, weekStart } from '@/base/calendar';

/** "0" is the report of a week, "1" that of a day. */
export type ReportType = '0' | '1';

/** Whose report it is, and of which days. */
export interface ReportQuery {
  type: ReportType;
  acId: number;
  stId: number;
  fromDay: Day;
  toDay: Day;
}

type Range = Pick<ReportQuery, 'fromDay' | 'toDay'>;

/** Reports begin here: the first week with this Sunday, the first day two days later. */
const FIRST_WEEK = '2023-10-22';
export const FIRST_DAY = '2023-10-24';

const lengthOf = { 0: 7, 1: 1 } as const;
const firstOf = { 0: FIRST_WEEK, 1: FIRST_DAY } as const;

/** "2024-3-9", padded "2024-03-09", in Chinese "2024年03月09日". */
export function formatReportDate(day: Day, { chinese = false, padded = true } = {}): string {
  const [year, month, date] = day.split('-').map((part) => (padded ? part : String(Number(part))));
  return chinese ? `${year}年${month}月${date}日` : `${year}-${month}-${date}`;
}

/** "3-9". */
export const formatMMDD = (day: Day) => formatReportDate(day, { padded: false }).slice(5);

/** The newest report that is complete: yesterday's, or the week that holds yesterday. */
export function latestRange(type: ReportType): Range {
  const yesterday = addDays(today(), -1);
  return { fromDay: type === '1' ? yesterday : weekStart(yesterday), toDay: yesterday };
}

/** What a page or a link asks for; what is missing, or is no day, comes from the newest report. */
export function rangeOf(type: ReportType, fromDay?: string, toDay?: string): Range {
  const latest = latestRange(type);
  if (![fromDay, toDay].every((day) => !day || isDay(day))) return latest;
  return { fromDay: fromDay || latest.fromDay, toDay: toDay || latest.toDay };
}

/**
 * The back end has no figures of today before tomorrow, so a report ends yesterday. On a Sunday the week has no
 * yesterday: then `firstWeekDay` tells that it has only begun.
 */
export function capAtYesterday(query: ReportQuery): { query: ReportQuery; firstWeekDay: boolean } {
  const now = today();
  if (query.toDay < now) return { query, firstWeekDay: false };
  const firstWeekDay = weekdayOf(now) === 0;
  return { query: { ...query, toDay: firstWeekDay ? now : addDays(now, -1) }, firstWeekDay };
}

/** The day or week before (-1) or after (1) the report; nothing where there is none. */
export function neighbour({ type, fromDay }: ReportQuery, direction: -1 | 1): Range | undefined {
  const length = lengthOf[type];
  const start = addDays(fromDay, direction * length);
  if (start < firstOf[type] || start > today()) return undefined;
  return { fromDay: start, toDay: addDays(start, length - 1) };
}

export interface ReportWeekOption extends Range {
  name: string;
}

const rangeText = ({ fromDay, toDay }: Range) =>
  `${formatReportDate(fromDay, { padded: false })} 至 ${formatMMDD(toDay)}`;

/** Every week that has a report, from the first to this one. */
export function buildWeekOptions(): ReportWeekOption[] {
  const now = today();
  const thisWeek = weekStart(now);
  const options: ReportWeekOption[] = [];
  for (let fromDay = FIRST_WEEK; fromDay <= now; fromDay = addDays(fromDay, 7)) {
    const saturday = addDays(fromDay, 6);
    const isOver = saturday < now;
    const range = { fromDay, toDay: isOver ? saturday : now };
    const isLastWeek = fromDay === addDays(thisWeek, -7);
    options.push({ ...range, name: fromDay === thisWeek ? '本周' : isLastWeek ? '上周' : rangeText(range) });
  }
  return options;
}

/** What the page calls the report's days. */
export function buildShowDate({ type, fromDay, toDay }: ReportQuery): string {
  const now = today();
  if (type === '1') {
    if (fromDay === now) return '今日';
    return fromDay === addDays(now, -1) ? '昨日' : formatReportDate(fromDay, { chinese: true });
  }
  const thisWeek = weekStart(now);
  const days = `${formatMMDD(fromDay)} 至 ${formatMMDD(toDay)}`;
  if (fromDay < addDays(thisWeek, -7) || fromDay >= addDays(thisWeek, 7))
    return rangeText({ fromDay, toDay });
  if (fromDay < thisWeek) return `上周 (${days})`;
  return weekdayOf(now) === 0 ? '本周 (暂无)' : `本周 (${days})`;
}
