import type { Day } from '@/base/calendar';
import { secondsToMinutes } from '@/base/time';
import type { DayRecords } from './dayRecord';
import {
  changeOf,
  exerciseCount,
  exerciseTime,
  type Figure,
  skillTime,
  sumOf,
  type TimeShare,
  timeShares,
  totalTime,
  weekChart,
  wordCount,
  wordTime,
} from './figures';
import { skillSections, type TrainingCardData, wordSections } from './trainings';

interface OverviewFigure {
  icon: string;
  label: string;
  value: number;
  unit: '天' | '词' | '分钟' | '题';
}

export interface WeekReportSummary {
  overview: OverviewFigure[];
  /** Seconds. */
  totalTime: number;
  shares: TimeShare[];
  words: TrainingCardData;
  exercises: TrainingCardData;
}

/** What the cards show of the seven days from `first` on, and how they differ from the seven before. */
export function weekReport(first: Day, current: DayRecords, previous: DayRecords): WeekReportSummary {
  const [records, before] = [Object.values(current), Object.values(previous)];
  const total = (figure: Figure) => sumOf(records, figure);
  const change = (figure: Figure) => changeOf(total(figure), sumOf(before, figure));
  const minutes = (...times: Figure[]) => secondsToMinutes(times.reduce((sum, time) => sum + total(time), 0));
  return {
    overview: [
      {
        icon: 'qiandao2',
        label: '一周学习',
        unit: '天',
        value: total((record) => (record.签到 === true ? 1 : 0)),
      },
      { icon: 'citiao', label: '词汇积累', unit: '词', value: total(wordCount) },
      {
        icon: 'erduo',
        label: '听力口语时长',
        unit: '分钟',
        value: minutes(skillTime('听力'), skillTime('口语')),
      },
      // Grammar belongs to neither.
      {
        icon: 'note_xiezuo',
        label: '阅读写作时长',
        unit: '分钟',
        value: minutes(skillTime('阅读'), skillTime('写作')),
      },
      { icon: 'daojishi', label: '学习总时长', unit: '分钟', value: minutes(totalTime) },
      { icon: 'wupinfenleibieciguanli', label: '综合练习', unit: '题', value: total(exerciseCount) },
    ],
    totalTime: total(totalTime),
    shares: timeShares(records),
    words: {
      title: '本周词汇训练',
      total: total(wordCount),
      change: change(wordCount),
      chart: weekChart(current, first, wordCount, { studied: wordTime }),
      sections: wordSections(records),
    },
    exercises: {
      title: '本周综合训练',
      total: minutes(exerciseTime),
      change: change(exerciseTime),
      chart: weekChart(current, first, exerciseTime),
      sections: skillSections(records),
    },
  };
}
