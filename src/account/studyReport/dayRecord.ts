import type { Day } from '@/base/calendar';

/** How long and how well a pupil did one kind of training on a day. Times are in seconds, scores run to 100. */
export interface Training<Entry = unknown> {
  学习时长?: number;
  得分?: number;
  /** What the details are made of. */
  子维度?: Entry[];
}

/** A word with its scores by kind of practice. -1: skipped as known; below that: without a score. */
export type WordEntry = { content?: string } & Record<string, number | string | undefined>;

interface WordTraining<Entry = WordEntry> extends Training<Entry> {
  /** Words, or phonemes, each counted once. */
  去重数量?: number;
}

interface PhonemeEntry {
  /** The phoneme between slashes; other entries aren't shown. */
  title?: string;
  tbcid?: number;
  音标?: { 得分?: number };
}

/** One practice of a phoneme, or of a word that goes with it. */
export interface PhonemePractice {
  tbcid?: number;
  /** "ipa" for the phoneme itself. */
  action?: string;
  /** The phoneme; or the word, in the JSON text of a list. */
  content?: string;
  score?: number;
}

interface PhonemeTraining extends WordTraining<PhonemeEntry> {
  记录?: PhonemePractice[];
}

/** What was done of one kind of exercise. */
export interface ExerciseFigures {
  得分?: number;
  学习时长?: number;
  词汇数?: number;
  习题数量?: number;
}

/** A text or a set of questions, with the figures of each kind of exercise under the kind's name. */
export type ContentEntry = { position?: string; ctitle?: string } & Record<
  string,
  ExerciseFigures | string | undefined
>;

export interface SkillTraining extends Training<ContentEntry> {
  词汇数?: number;
  习题数量?: number;
}

/** A pupil's study on one day, as the back end tells it. Whatever there was none of may be missing. */
export interface DayReportRecord {
  学习时间统计?: { 总时长?: number; 自由学习时长?: number };
  /** Whether the day's goal was reached. */
  签到?: boolean;
  单词之和统计?: {
    综合?: { 学习时长?: number; 词汇数量?: number; 跳过熟词?: number; 平均分?: number };
    词汇听说?: WordTraining;
    词汇阅读?: WordTraining;
    词汇表达?: WordTraining;
    音标发音?: PhonemeTraining;
  };
  英语素养评估?: {
    综合?: { 学习时长?: number; 习题数量?: number; 词汇数?: number; 平均分?: number };
  } & Partial<Record<Skill, SkillTraining>>;
}

export type Skill = '听力' | '口语' | '阅读' | '语法' | '写作';

export type DayRecords = Record<Day, DayReportRecord>;
