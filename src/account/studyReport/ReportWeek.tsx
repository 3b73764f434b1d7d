import { addDays } from '@/base/calendar';
import { useLoaded } from '@/base/useLoaded';
import { OverCard } from './OverCard';
import { PendingReport } from './PendingReport';
import type { ReportQuery } from './query';
import { getReportData } from './requests';
import { TrainingCard } from './TrainingCard';
import { weekReport } from './weekReport';

interface ReportWeekProps {
  query: ReportQuery;
  /** On a Sunday the week has only begun. */
  firstWeekDay: boolean;
}

export function ReportWeek({ query, firstWeekDay }: ReportWeekProps) {
  const { stId, fromDay, toDay } = query;
  const { answer, failed, retry } = useLoaded(async () => {
    const current = await getReportData(stId, fromDay, toDay);
    const previous = await getReportData(stId, addDays(fromDay, -7), addDays(fromDay, -1));
    return weekReport(fromDay, current, previous);
  }, `${stId} ${fromDay} ${toDay}`);
  if (!answer) return <PendingReport failed={failed} onRetry={retry} />;
  return (
    <>
      <OverCard {...answer} firstWeekDay={firstWeekDay} />
      <TrainingCard kind="words" data={answer.words} />
      <TrainingCard kind="exercises" data={answer.exercises} />
    </>
  );
}
