import { secondsToMinutesSeconds } from '@/base/time';
import { masteryPercent } from '@/wordbank/mastery';
import type { PlanItem } from '../plans/records';
import type { PlanTabKind } from './PlanTab';

/** "听力,口语和阅读" becomes "听力·口语·阅读". */
export const withDots = (text: string): string => text.replace(/[,和]/g, '·');

export function planFacts(plan: PlanItem, kind: PlanTabKind) {
  const { content, model, level, totalStudyTime } = plan;
  return [
    { icon: 'course-tag', text: (kind === 'study' ? content && withDots(content) : model) || '--' },
    { icon: 'course-lv', text: level || '--' },
    {
      icon: 'course-time',
      text: totalStudyTime ? secondsToMinutesSeconds(totalStudyTime, true) : '未学习',
    },
  ] as const;
}

/** The last line of a row: what stands at its left, and at its right. */
export function planProgress(plan: PlanItem, kind: PlanTabKind): [left: string, right?: string] {
  if (kind === 'word') return [`掌握程度: ${masteryPercent(plan)}%`, `${plan.wordCount ?? 0}词`];
  return [`学习记录: ${(plan.totalStudyTime && plan.lastStudyTitle) || '无'}`];
}
