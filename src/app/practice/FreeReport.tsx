import type { ActionName } from '@/practice/actions';
import type { ReportProps } from '@/practice/activity/props';
import { PlainReport } from '@/practice/screen/PlainReport';
import { lazyPage } from '../lazyPage';

const role = lazyPage(async () => (await import('@/reports/role/RoleReport')).RoleReport);

/** By the exact name of the action. */
const views: Partial<Record<ActionName, typeof role>> = {
  role,
  roleNew: role,
  kidRead: lazyPage(async () => (await import('@/reports/work/KidReadReport')).KidReadReport),
  recite: lazyPage(async () => (await import('@/reports/work/ReciteReport')).ReciteReport),
  picRead: lazyPage(async () => (await import('@/reports/work/PicReadReport')).PicReadReport),
};

const viewOf = (action?: string) => views[action as ActionName];

/** The report of a lesson in which the pupil has made something of their own. */
export function FreeReport(props: ReportProps) {
  const Report = viewOf(props.myPractice.curAction?.action) ?? PlainReport;
  return <Report {...props} />;
}

FreeReport.preload = async (action?: string) => viewOf(action)?.preload();
