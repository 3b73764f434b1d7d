import type { ReportProps } from '@/practice/activity/props';

/** Closes a report together with its lesson. */
export function leave({ myPractice, onClose }: Pick<ReportProps, 'myPractice' | 'onClose'>, pages = 1) {
  onClose();
  myPractice.services.router.back(pages);
}
