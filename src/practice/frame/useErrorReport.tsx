import { useState } from 'react';
import type { ActivityVisit } from '../activity/ActivityVisit';
import { FeedbackError, type FeedbackErrorProps } from './FeedbackError';

/** The element that has a fault: a visit gives the one on screen, `elementIdx` can name another one. */
export type ElementOnScreen = Pick<ActivityVisit, 'coordinates' | 'elementIdx'>;

/** Reports a fault in the element on screen: what opens the sheet, and the sheet. */
export function useErrorReport(visit: ElementOnScreen) {
  const [data, setData] = useState<FeedbackErrorProps['data']>();
  const [isOpen, setOpen] = useState(false);
  function open() {
    const { elementIdx, coordinates } = visit;
    setData({ elementIdx, tbuId: coordinates.tbuId, tbcId: coordinates.tbcId });
    setOpen(true);
  }
  return { open, isOpen, sheet: <FeedbackError show={isOpen} data={data} onClose={() => setOpen(false)} /> };
}
