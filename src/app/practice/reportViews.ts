import type { ReportViews } from '@/practice/screen/LessonEnd';
import { PlainReport } from '@/practice/screen/PlainReport';

/** The report of each family of actions. */
export const reportViews: ReportViews = {
  word: PlainReport,
  topic: PlainReport,
  free: PlainReport,
  other: PlainReport,
};
