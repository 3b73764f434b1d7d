import { useState } from 'react';
import {
  buildShowDate,
  capAtYesterday,
  latestRange,
  neighbour,
  type ReportQuery,
  type ReportType,
} from './query';

/** The report that the page shows. Whatever changes it goes by the same rules. */
export function useReportQuery(start: ReportQuery) {
  const [{ query, firstWeekDay }, setCapped] = useState(() => capAtYesterday(start));
  const setReportQuery = (changes: Partial<ReportQuery>) =>
    setCapped(capAtYesterday({ ...query, ...changes }));
  const stepTo = (direction: -1 | 1) => {
    const range = neighbour(query, direction);
    return range && (() => setReportQuery(range));
  };
  return {
    query,
    firstWeekDay,
    showDate: buildShowDate(query),
    setReportQuery,
    /** Each type opens with its newest report. */
    setType(type: ReportType) {
      if (type !== query.type) setReportQuery({ type, ...latestRange(type) });
    },
    /** Absent where there is no earlier report; the next one likewise. */
    toPrevious: stepTo(-1),
    toNext: stepTo(1),
  };
}
