import { formatFinite, minutesOf } from '@/base/figures';
import type { IconName } from '@/ui/IconFont';
import type { PeriodStats, StudentStudyStat } from '../studyStat';

export interface ReportItem {
  icon: IconName;
  title: string;
  value: number;
  unit: string;
}

export interface ReportCard {
  title: string;
  /** Stands behind the title: the month or the year. */
  extra?: string;
  /** The way to the report of the day ("1") or the week ("0"). */
  link?: { text: string; type: '0' | '1' };
  items: ReportItem[];
}

const words = (title: string, count?: number): ReportItem => ({
  icon: 'citiao',
  title,
  value: formatFinite(count),
  unit: '词',
});
const exercises = (title: string, count?: number): ReportItem => ({
  icon: 'wupinfenleibieciguanli',
  title,
  value: formatFinite(count),
  unit: '题',
});
const signed = (title: string, days?: number): ReportItem => ({
  icon: 'qiandao2',
  title,
  value: formatFinite(days),
  unit: '天',
});
/** The minutes of several kinds of study together. */
const time = (icon: IconName, title: string, ...seconds: (number | undefined)[]): ReportItem => ({
  icon,
  title,
  value: minutesOf(...seconds),
  unit: '分钟',
});

/** The figures of a month or a year; none when the back end has no such block. */
export function mapPeriodStats(stats?: PeriodStats | null): ReportItem[] {
  if (!stats) return [];
  return [
    signed('打卡天数', stats.signDays),
    words('词汇累计', stats.wordCount),
    time('erjiicon', '听力口语时长', stats.listenSpeakTime),
    time('fuxi-lianxijilu', '阅读写作时长', stats.readWriteTime),
    time('daojishi', '学习总时长', stats.studyTime),
    exercises('综合训练', stats.questionCount),
  ];
}

export const periodTitleExtra = (period: string, date = new Date()): string =>
  period === 'month' ? `${date.getMonth() + 1} 月` : String(date.getFullYear());

/** What a pupil has done today, this week, month and year, and ever. Nothing until the figures are there. */
export function buildReportCards(
  stat: StudentStudyStat,
  monthStats?: PeriodStats,
  yearStats?: PeriodStats,
  now = new Date(),
): ReportCard[] {
  if (!('日学习时长' in stat)) return [];
  const cards: ReportCard[] = [
    {
      title: `今日学习(${now.getMonth() + 1}.${now.getDate()})`,
      link: { text: '学习日报', type: '1' },
      items: [
        time('daojishi', '今日学习时长', stat.日学习时长),
        words('今日词汇学习', stat.日单词数),
        time('erjiicon', '今日听力时长', stat.日听力时长),
        time('speechbubble', '今日口语时长', stat.日口语时长),
        time('gendu', '今日朗读时长', stat.日阅读时长),
        exercises('今日综合训练', stat.日习题数量),
      ],
    },
    {
      title: '本周概览',
      link: { text: '学习周报', type: '0' },
      items: [
        signed('本周打卡', stat.signDays),
        words('本周词汇积累', stat.周单词数),
        time('erjiicon', '听力口语时长', stat.周听力时长, stat.周口语时长),
        time('fuxi-lianxijilu', '阅读写作时长', stat.周阅读时长, stat.周写作时长),
        time('daojishi', '学习总时长', stat.周学习时长),
        exercises('本周综合训练', stat.周习题数量),
      ],
    },
    { title: '本月概览', extra: periodTitleExtra('month', now), items: mapPeriodStats(monthStats) },
    { title: '今年概览', extra: periodTitleExtra('year', now), items: mapPeriodStats(yearStats) },
    {
      title: '累计学习',
      items: [
        time('daojishi', '累计学习时长', stat.累计学习时长),
        words('累计词汇学习', stat.总单词数),
        time('erjiicon', '累计听力时长', stat.累计听力时长),
        time('speechbubble', '累计口语时长', stat.累计口语时长),
        time('gendu', '累计朗读时长', stat.累计阅读时长),
        exercises('累计综合训练', stat.累计习题数量),
      ],
    },
  ];
  return cards.filter(({ items }) => items.length > 0);
}
