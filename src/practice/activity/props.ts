import type { ActionStats } from '@/base/records';
import type { Practice } from '../Practice';

/** What the practice screen gives the view of an action. */
export interface ActivityProps {
  myPractice: Practice;
  /** True takes the view away and opens the lesson's report, after the last element of the last action. */
  setEndPopout(open: boolean): void;
}

/** What it gives the report of a lesson. */
export interface ReportProps {
  show: boolean;
  myPractice: Practice;
  onClose(): void;
  /** One entry for each action of the lesson; empty while it loads, null when it didn't come. */
  data: ActionStats[] | null;
  /** Asks for `data` again. */
  onRetry?(): void;
}
