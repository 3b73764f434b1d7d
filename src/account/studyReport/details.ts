import { formatFinite } from '@/base/figures';
import { as } from '@/base/reading';
import type {
  ContentEntry,
  DayReportRecord,
  ExerciseFigures,
  PhonemePractice,
  Skill,
  WordEntry,
} from './dayRecord';

/** How good a result is; `none` is for what has none. */
export type Tone = 'good' | 'fair' | 'weak' | 'none';

export interface Cell {
  text: string;
  tone: Tone;
}

/** A word or a phoneme with its results. */
export interface WordRow {
  content: string;
  cells: Cell[];
  /** A phoneme, followed by what was practised of it. */
  isHeading?: boolean;
}

export interface WordDetail {
  title: string;
  unit: '词' | '个';
  /** What the first column and those of the results hold. */
  head: string[];
  rows: WordRow[];
}

/** One kind of exercise on one text or set of questions. */
export interface ExerciseResult {
  tag: string;
  /** The file's name in "assets/report". */
  icon: string;
  position: string;
  ctitle: string;
  score: number;
  tone: Tone;
  /** Seconds. */
  time: number;
  count: number;
  unit: '词' | '题';
}

export interface SkillDetail {
  title: string;
  cards: ExerciseResult[];
}

export type Detail = WordDetail | SkillDetail;

/** Below 60 is weak, from 80 on good. */
export const toneOf = (score: number): Tone => (score >= 80 ? 'good' : score >= 60 ? 'fair' : 'weak');

/** -1 is a word that the pupil skipped, and anything lower a practice without a score. */
function scoreCell(score?: number | null): Cell {
  if (score === undefined || (score !== null && score >= -1 && score < 0))
    return { text: '跳过', tone: 'none' };
  const value = Number(score);
  if (!(value >= 0)) return { text: '--', tone: 'none' };
  return { text: String(Math.floor(value)), tone: value >= 70 ? 'good' : 'weak' };
}

const markCell = (score?: number): Cell =>
  formatFinite(score) ? { text: '✓', tone: 'good' } : { text: '✕', tone: 'weak' };

const WORD_DETAILS = {
  词汇听说: { title: '词汇听说训练报告', keys: ['发音', '听力', '回忆'] },
  词汇阅读: { title: '词汇阅读训练报告', keys: ['朗读', '词义', '填词'] },
  词汇表达: { title: '词汇表达训练报告', keys: ['拼写', '完形', '同义'] },
} as const;

const listOf = <Entry>(list?: Entry[]): Entry[] => (Array.isArray(list) ? list : []);

function meanScore(entry: WordEntry, keys: readonly string[]): number {
  const scores = keys
    .map((key) => (entry[key] === undefined ? -1 : Number(entry[key])))
    .filter((score) => score >= 0);
  return formatFinite(scores.reduce((sum, score) => sum + score, 0) / scores.length);
}

/** The words of one kind of training, the weakest first, or the phonemes; nothing where there were none. */
export function wordDetail(
  record: DayReportRecord,
  kind: keyof typeof WORD_DETAILS | '音标发音',
): WordDetail | undefined {
  if (kind === '音标发音') return phonemeDetail(record);
  const { title, keys } = WORD_DETAILS[kind];
  const rows = [...listOf(record.单词之和统计?.[kind]?.子维度)]
    .sort((a, b) => meanScore(a, keys) - meanScore(b, keys))
    .map((entry) => ({
      content: String(entry.content ?? ''),
      cells: keys.map((key) => scoreCell(entry[key] as number)),
    }));
  return rows.length ? { title, unit: '词', head: ['word', ...keys], rows } : undefined;
}

/** Stress marks of the phonetic texts, which pupils never see. */
const withoutMarks = (text: unknown) => String(text ?? '').replaceAll('^', '');

/** The word of a practice comes as the JSON text of a list; any other text is shown as it is. */
function practisedText({ action, content }: PhonemePractice): string {
  if (action === 'ipa') return withoutMarks(content);
  try {
    const list: unknown = JSON.parse(String(content));
    if (Array.isArray(list)) return withoutMarks(list[0]?.content);
  } catch {}
  return withoutMarks(content);
}

/** Each phoneme, followed by what was practised of it. */
function phonemeDetail({ 单词之和统计 }: DayReportRecord): WordDetail | undefined {
  const { 子维度, 记录 } = 单词之和统计?.音标发音 ?? {};
  const rows = listOf(子维度)
    .filter(({ title }) => String(title).includes('/'))
    .flatMap(({ title, tbcid, 音标 }): WordRow[] => [
      { content: String(title), cells: [scoreCell(音标?.得分)], isHeading: true },
      ...listOf(记录)
        .filter((practice) => practice.tbcid === tbcid)
        .map((practice) => ({
          content: practisedText(practice),
          cells: [practice.action === 'ipa' ? scoreCell(practice.score) : markCell(practice.score)],
        })),
    ]);
  return rows.length ? { title: '音标发音报告', unit: '个', head: ['音标', '结果'], rows } : undefined;
}

type Tag = [tag: string, icon: string, unit: ExerciseResult['unit']];

/** The kinds of exercise that train each skill, in the order of the report. */
const SKILL_TAG_GROUPS: Record<Skill, Tag[]> = {
  听力: [
    ['泛听', 'listen', '词'],
    ['精听', 'speak', '词'],
    ['视听', 'video', '题'],
    ['习题', 'listen', '题'],
  ],
  口语: [
    ['对话', 'talk', '词'],
    ['口语', 'role', '题'],
    ['问答', 'talk', '题'],
  ],
  阅读: [
    ['跟读', 'read', '词'],
    ['朗读', 'read', '词'],
    ['背诵', 'read', '词'],
    ['习题', 'post', '题'],
  ],
  语法: [
    ['选择', 'gram', '题'],
    ['填空', 'gram', '题'],
    ['完形', 'gram', '题'],
    ['句子', 'gram', '题'],
  ],
  写作: [
    ['翻译', 'translate', '题'],
    ['问答', 'talk', '题'],
    ['摘要', 'edit', '题'],
    ['作文', 'write', '题'],
  ],
};

/** What was practised of a skill: a card for each kind of exercise on each content that has a score. */
export function skillDetail(record: DayReportRecord, skill: Skill): SkillDetail | undefined {
  const contents = listOf(record.英语素养评估?.[skill]?.子维度);
  const cards = contents.flatMap((content) =>
    SKILL_TAG_GROUPS[skill].flatMap((tag) => resultOf(content, ...tag) ?? []),
  );
  return contents.length ? { title: `${skill}训练报告`, cards } : undefined;
}

function resultOf(entry: ContentEntry, ...[tag, icon, unit]: Tag): ExerciseResult | undefined {
  const figures = entry[tag] as ExerciseFigures | undefined;
  const score = as.number(figures?.得分);
  if (!figures || score === undefined || score < 0) return undefined;
  return {
    tag,
    icon,
    unit,
    position: entry.position ?? '',
    ctitle: entry.ctitle ?? '',
    score: Math.ceil(score),
    tone: toneOf(score),
    time: formatFinite(figures.学习时长),
    count: formatFinite(unit === '词' ? figures.词汇数 : figures.习题数量),
  };
}
