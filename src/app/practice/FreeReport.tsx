import type { ReportProps } from '@/practice/activity/props';
import { PlainReport } from '@/practice/screen/PlainReport';
import { lazyPage } from '../lazyPage';

const role = lazyPage(async () => (await import('@/reports/role/RoleReport')).RoleReport);

/** By the exact name of the action. */
const views: Record<string, typeof role | undefined> = { role, roleNew: role };

/** The report of a lesson in which the pupil has made something of their own. */
export function FreeReport(props: ReportProps) {
  const Report = views[props.myPractice.curAction?.action ?? ''] ?? PlainReport;
  return <Report {...props} />;
}
