import { PlainReport } from '@/practice/screen/PlainReport';
import type { ReportViews } from '@/practice/screen/views';
import { lazyPage } from '../lazyPage';
import { FreeReport } from './FreeReport';

/** The report of each family of actions. */
export const reportViews: ReportViews = {
  word: lazyPage(async () => (await import('@/reports/word/WordReport')).WordReport),
  topic: lazyPage(async () => (await import('@/reports/topic/TopicReport')).TopicReport),
  free: FreeReport,
  other: PlainReport,
};
