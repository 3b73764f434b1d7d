import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { dayReport, getDayWeekRange } from './dayReport';
import { PendingReport } from './PendingReport';
import type { ReportQuery } from './query';
import { setReportTemp } from './reportTemp';
import { getReportData } from './requests';
import { TimeCard } from './TimeCard';
import { TrainingCard } from './TrainingCard';
import type { ReportSection } from './trainings';

function openDetail(section: ReportSection) {
  setReportTemp(section);
  router.navigate('/report/info');
}

export function ReportDay({ query }: { query: ReportQuery }) {
  const { stId, fromDay, toDay } = query;
  const { answer, failed, retry } = useLoaded(async () => {
    const day = await getReportData(stId, fromDay, toDay);
    const { start, end } = getDayWeekRange(fromDay);
    return dayReport(fromDay, day, await getReportData(stId, start, end));
  }, `${stId} ${fromDay} ${toDay}`);
  if (!answer) return <PendingReport failed={failed} onRetry={retry} />;
  const { time, words, exercises } = answer;
  return (
    <>
      <TimeCard {...time} />
      {words && <TrainingCard kind="words" data={words} onOpenDetail={openDetail} />}
      {exercises && <TrainingCard kind="exercises" data={exercises} onOpenDetail={openDetail} />}
    </>
  );
}
