import { useState } from 'react';
import type { ActivityVisit } from '../activity/ActivityVisit';
import { FeedbackError, type FeedbackErrorProps } from './FeedbackError';

/** A visit. For another element than the one on screen, its place with the visit's coordinates. */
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
  return { open, sheet: <FeedbackError show={isOpen} data={data} onClose={() => setOpen(false)} /> };
}
