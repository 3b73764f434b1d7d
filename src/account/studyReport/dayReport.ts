import { addDays, type Day, today, weekStart } from '@/base/calendar';
import { formatFinite } from '@/base/figures';
import { secondsToMinutes } from '@/base/time';
import type { DayRecords } from './dayRecord';
import {
  exerciseCount,
  exerciseTime,
  type Figure,
  skippedWords,
  type TimeShare,
  timeShares,
  totalTime,
  type WeekChartData,
  weekChart,
  wordCount,
  wordTime,
} from './figures';
import { skillSections, type TrainingCardData, wordSections } from './trainings';

/** All that the study-time card shows. */
export interface TimeCardData {
  title: string;
  /** Seconds. */
  time: number;
  chart: WeekChartData;
  /** What the time went to; absent today, whose figures come tomorrow. */
  shares?: TimeShare[];
}

interface DayReportData {
  time: TimeCardData;
  /** False where there was no such training; absent today. */
  words?: TrainingCardData | false;
  exercises?: TrainingCardData | false;
}

/** The days of a day's week that have figures. For today on a Sunday there are none: the end comes before the start. */
export function getDayWeekRange(day: Day): { start: Day; end: Day } {
  const start = weekStart(day);
  const saturday = addDays(start, 6);
  return { start, end: saturday < today() ? saturday : addDays(today(), -1) };
}

/** "今日", "昨日" or "03月09日". */
function dayTitle(day: Day): string {
  if (day === today()) return '今日';
  return day === addDays(today(), -1) ? '昨日' : `${day.slice(5).replace('-', '月')}日`;
}

/** What the cards show of a day, from its record and those of its week. */
export function dayReport(day: Day, records: DayRecords, week: DayRecords): DayReportData {
  const record = records[day] ?? {};
  const name = dayTitle(day);
  const amountOf = (read: Figure) => formatFinite(read(record));
  const chart = (read: Figure, studied = read) =>
    weekChart(week, weekStart(day), read, { studied, reportDay: day });
  const time = { title: `${name}学习时长`, time: amountOf(totalTime), chart: chart(totalTime) };
  if (day === today()) return { time };
  return {
    time: { ...time, shares: timeShares([record]) },
    words: amountOf(wordTime) > 0 && {
      title: `${name}词汇训练`,
      total: amountOf(wordCount),
      skipped: amountOf(skippedWords),
      chart: chart(wordCount),
      sections: wordSections([record], record),
    },
    exercises: amountOf(exerciseTime) > 0 && {
      title: `${name}综合训练`,
      total: secondsToMinutes(amountOf(exerciseTime)),
      chart: chart(exerciseTime, exerciseCount),
      sections: skillSections([record], record),
    },
  };
}
