import { useEffect, useEffectEvent, useState } from 'react';
import { REFRESH_MS } from '../photo/notebook';
import {
  comeBackText,
  etaSeconds,
  genProgress,
  isLongWait,
  isWordPending,
  smoothProgress,
} from '../photo/preparing';
import type { Photobook } from './photobooks';

/** Looks again and again at a book whose words are being prepared, and says how far they are; nothing when all are. */
export function usePreparing(book: Photobook | undefined, look: () => void): string | undefined {
  const pending = book?.words.filter(isWordPending).length ?? 0;
  const [total, setTotal] = useState(pending);
  const [elapsed, setElapsed] = useState(0);
  const isPreparing = book?.allReady === false;
  // A changed book has new words to prepare.
  if (pending > total) setTotal(pending);

  const lookAgain = useEffectEvent(look);
  useEffect(() => {
    if (!isPreparing) return;
    const timer = setInterval(() => lookAgain(), REFRESH_MS);
    return () => clearInterval(timer);
  }, [isPreparing]);
  useEffect(() => {
    if (!isPreparing || !book) return;
    const seen = Date.now();
    const timer = setInterval(() => setElapsed(Date.now() - seen), 1000);
    return () => {
      clearInterval(timer);
      setElapsed(0);
    };
  }, [isPreparing, book]);

  if (!isPreparing) return undefined;
  const [percent, wait] = isLongWait(total)
    ? [genProgress(total, pending), comeBackText(total)]
    : [smoothProgress(total, pending, elapsed), `约需 ${etaSeconds(total)} 秒`];
  return `正在准备发音和释义 ${percent}%,${wait}`;
}
