import type { Practice } from '../Practice';

/** What the practice screen gives the view of an action. */
export interface ActivityProps {
  myPractice: Practice;
  /** True takes the view away and opens the lesson's report, after the last element of the last action. */
  setEndPopout(open: boolean): void;
}

/** What it gives the report of a lesson. Figures of the lesson's actions come through `useActionStats`. */
export interface ReportProps {
  show: boolean;
  myPractice: Practice;
  onClose(): void;
}
