import { useState } from 'react';
import type { Practice } from '../Practice';
import { FeedbackError, type FeedbackErrorProps } from './FeedbackError';

/**
 * Reports a fault in the element on screen: what opens the sheet, and the sheet. `elementIdx` is needed where the
 * activity leaves elements out.
 */
export function useErrorReport(practice: Practice, elementIdx?: number) {
  const [data, setData] = useState<FeedbackErrorProps['data']>();
  const [isOpen, setOpen] = useState(false);
  function open() {
    const { contentIndex, curPractice, tbcId } = practice;
    setData({ elementIdx: elementIdx ?? contentIndex, tbuId: curPractice?.tbuId, tbcId });
    setOpen(true);
  }
  return { open, sheet: <FeedbackError show={isOpen} data={data} onClose={() => setOpen(false)} /> };
}
