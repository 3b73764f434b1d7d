import type { IconName } from '@/ui/IconFont';

interface Verdict {
  /** The lowest score that gets it. */
  least: number;
  text: string;
  icon: IconName;
  color: string;
  /** The colour of the symbol that was said. */
  ink: string;
}

const verdicts: readonly Verdict[] = [
  { least: 90, text: '完美', icon: 'biaoqing', color: '#3BC97C', ink: '#3BC97C' },
  { least: 70, text: '还不错', icon: 'huanbucuo-xuanzhong1', color: '#FFCC4D', ink: '#333' },
  { least: 0, text: '重点练习', icon: 'kulian', color: '#EC654C', ink: '#EC654C' },
];

/** What a pupil hears of a score from 0 to 100; nothing for -1, which is no score. */
export const verdictOf = (score = -1) => verdicts.find(({ least }) => score >= least);
