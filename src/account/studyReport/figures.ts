import { addDays, type Day } from '@/base/calendar';
import { formatFinite } from '@/base/figures';
import type { DayRecords, DayReportRecord, Skill } from './dayRecord';

/** One figure of one day; 0 where there is none. */
export type Figure = (record: DayReportRecord) => number | undefined;

const percent = (part: number, whole: number) => formatFinite((part * 100) / whole);

export const sumOf = (records: DayReportRecord[], read: Figure): number =>
  records.reduce((sum, record) => sum + formatFinite(read(record)), 0);

/** The mean over the days on which there was any of `studied`. */
export function meanOf(records: DayReportRecord[], read: Figure, studied: Figure): number {
  const days = records.filter((record) => formatFinite(studied(record)) !== 0);
  return sumOf(records, read) / (days.length || 1);
}

/** By how many per cent a sum has grown; 0 with nothing to compare it to. */
export const changeOf = (now: number, before: number) => Math.floor(percent(now - before, before));

export const totalTime: Figure = (record) => record.学习时间统计?.总时长;
const freeTime: Figure = (record) => record.学习时间统计?.自由学习时长;
export const wordCount: Figure = (record) => record.单词之和统计?.综合?.词汇数量;
export const wordTime: Figure = (record) => record.单词之和统计?.综合?.学习时长;
export const skippedWords: Figure = (record) => record.单词之和统计?.综合?.跳过熟词;
export const exerciseCount: Figure = (record) => record.英语素养评估?.综合?.习题数量;
export const exerciseTime: Figure = (record) => record.英语素养评估?.综合?.学习时长;
export const skillTime =
  (skill: Skill): Figure =>
  (record) =>
    record.英语素养评估?.[skill]?.学习时长;

export interface WeekChartBar {
  day: Day;
  /** Seconds or words. */
  value: number;
  /** Per cent of the week's highest bar. */
  height: number;
  /** Whether the report is about this day. */
  isDay: boolean;
}

/** A figure on the seven days of a week. */
export interface WeekChartData {
  bars: WeekChartBar[];
  /** Per cent of the highest bar; above 100 where days add to the sum that don't share the average. */
  average: number;
}

interface ChartOptions {
  /** The days that share the average are those on which there was any of this. */
  studied?: Figure;
  reportDay?: Day;
}

/** Seven days from `first` on. */
export function weekChart(
  week: DayRecords,
  first: Day,
  read: Figure,
  { studied = read, reportDay }: ChartOptions = {},
): WeekChartData {
  const records = Object.values(week);
  const highest = Math.max(0, ...records.map((record) => formatFinite(read(record))));
  const bars = Array.from({ length: 7 }, (_, at) => {
    const day = addDays(first, at);
    const value = formatFinite(read(week[day] ?? {}));
    return { day, value, height: percent(value, highest), isDay: day === reportDay };
  });
  return { bars, average: percent(meanOf(records, read, studied), highest) };
}

export interface TimeShare {
  title: string;
  time: number;
  /** Per cent of all study time. Shares needn't add up to 100. */
  share: number;
}

const KINDS_OF_TIME: [title: string, time: Figure][] = [
  ['词汇训练', wordTime],
  ['听力训练', skillTime('听力')],
  ['口语训练', skillTime('口语')],
  ['阅读训练', skillTime('阅读')],
  ['语法训练', skillTime('语法')],
  ['写作训练', skillTime('写作')],
];

/** What the study time went to. Free practice is named only if there was some. */
export function timeShares(records: DayReportRecord[]): TimeShare[] {
  const total = sumOf(records, totalTime);
  const free: typeof KINDS_OF_TIME = sumOf(records, freeTime) > 0 ? [['自由练习（磨耳朵）', freeTime]] : [];
  return [...KINDS_OF_TIME, ...free].map(([title, read]) => {
    const time = sumOf(records, read);
    return { title, time, share: percent(time, total) };
  });
}
