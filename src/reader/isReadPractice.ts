import type { PracticeLesson } from '@/base/records';

/** Whether a task opens with a text to read; such a task can be read again at any time. */
export const isReadPractice = ({ subs }: Pick<PracticeLesson, 'subs'>): boolean =>
  ['read', 'newread'].includes(subs?.[0]?.action ?? '');
