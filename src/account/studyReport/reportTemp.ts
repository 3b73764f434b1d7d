import type { ReportSection } from './trainings';

let shown: ReportSection | undefined;

/** Hands a row of the day report to the page of its details. */
export const setReportTemp = (section: ReportSection) => {
  shown = section;
};

/** The row that was opened last; nothing when the app has started anew. */
export const getReportTemp = () => shown;
