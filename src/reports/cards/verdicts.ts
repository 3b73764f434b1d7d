import type { IconName } from '@/ui/IconFont';

export interface Verdict {
  text: string;
  icon: IconName;
  color: string;
}

/** For 90 and more, for 60 and more, and below. */
export type Bands = readonly [good: Verdict, fair: Verdict, poor: Verdict];

const GREEN = '#59C48A';
const RED = '#EC654C';

/** The verdicts on an answer in the pupil's own words. */
export const answerBands: Bands = [
  { text: '太棒了', icon: 'qiandao2', color: GREEN },
  { text: '有改进空间', icon: 'check-circle-uncheck', color: '#FD9700' },
  { text: '重新练习', icon: 'cha1', color: '#FF8684' },
];

export const dictationBands: Bands = [
  { ...answerBands[0], text: '回答正确' },
  { ...answerBands[1], text: '回答错误' },
  { ...answerBands[2], text: '回答错误' },
];

const perfect: Verdict = { text: '非常完美', icon: 'qiandao2', color: GREEN };
const better: Verdict = { text: '有改进空间', icon: 'check-circle-uncheck', color: '#6663E1' };

/** The verdicts on what was said about a recording. */
export const heardBands: Bands = [perfect, better, { ...better, color: RED }];

/** The verdicts on a sentence that was read aloud. */
export const readBands: Bands = [perfect, better, { ...better, text: '重点练习', color: RED }];

export const verdictOf = (score: number, [good, fair, poor] = answerBands) =>
  score >= 90 ? good : score >= 60 ? fair : poor;

const wrong = (text: string): Verdict => ({ text, icon: 'cha1', color: RED });

/** The verdict on an answer that is right or wrong. */
export const rightOrWrong = (isRight: boolean) => (isRight ? answerBands[0] : wrong('真可惜'));

/** The verdict on a question that is asked once more after a mistake: full marks are for the first try only. */
export const afterTwoTries = (score = 0, isRight: boolean) =>
  score === 100 ? answerBands[0] : wrong(isRight ? '首次出错' : '连续出错');
