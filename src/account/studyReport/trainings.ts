import type { DayReportRecord, Skill, SkillTraining, Training } from './dayRecord';
import { type Detail, skillDetail, wordDetail } from './details';
import { type Figure, meanOf, sumOf, type WeekChartData } from './figures';

/** One kind of training in the table of a card. */
export interface ReportSection {
  label: string;
  /** Words met in exercises. */
  voca?: number;
  /** Words or exercises done. */
  count: number;
  /** Seconds. */
  time: number;
  /** 0 to 100, with its fraction. */
  score: number;
  /** What a tap on the row opens. */
  detail?: Detail;
}

/** All that the vocabulary or the literacy card shows. */
export interface TrainingCardData {
  title: string;
  total: number;
  /** Words that the pupil skipped as known. */
  skipped?: number;
  /** Against the seven days before, in per cent. */
  change?: number;
  chart: WeekChartData;
  /** The first is all training together. */
  sections: ReportSection[];
}

/** The time of a training, and its mean score over the days on which it was done. */
function trained(records: DayReportRecord[], part: (record: DayReportRecord) => Training | undefined) {
  const time: Figure = (record) => part(record)?.学习时长;
  return { time: sumOf(records, time), score: meanOf(records, (record) => part(record)?.得分, time) };
}

const WORD_KINDS = [
  ['-听说词汇', '词汇听说'],
  ['-阅读词汇', '词汇阅读'],
  ['-表达词汇', '词汇表达'],
  ['-音标练习', '音标发音'],
] as const;

/**
 * All vocabulary training of some days, then each kind. A word that comes on two days counts twice. Only the report
 * of a single day has details.
 */
export function wordSections(records: DayReportRecord[], single?: DayReportRecord): ReportSection[] {
  const all = (record: DayReportRecord) => record.单词之和统计?.综合;
  return [
    {
      label: '综合',
      count: sumOf(records, (record) => all(record)?.词汇数量),
      ...trained(records, (record) => ({ ...all(record), 得分: all(record)?.平均分 })),
    },
    ...WORD_KINDS.map(([label, kind]) => ({
      label,
      count: sumOf(records, (record) => record.单词之和统计?.[kind]?.去重数量),
      ...trained(records, (record) => record.单词之和统计?.[kind]),
      detail: single && wordDetail(single, kind),
    })),
  ];
}

const SKILLS: Skill[] = ['听力', '口语', '阅读', '语法', '写作'];

/** All exercises of some days, then those of each skill. */
export function skillSections(records: DayReportRecord[], single?: DayReportRecord): ReportSection[] {
  const section = (label: string, part: (record: DayReportRecord) => SkillTraining | undefined) => ({
    label,
    voca: sumOf(records, (record) => part(record)?.词汇数),
    count: sumOf(records, (record) => part(record)?.习题数量),
    ...trained(records, part),
  });
  return [
    section('综合', ({ 英语素养评估: { 综合 } = {} }) => ({ ...综合, 得分: 综合?.平均分 })),
    ...SKILLS.map((skill) => ({
      ...section(`-${skill}`, (record) => record.英语素养评估?.[skill]),
      detail: single && skillDetail(single, skill),
    })),
  ];
}
