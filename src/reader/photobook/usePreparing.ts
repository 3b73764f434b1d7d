import { useEffect, useState } from 'react';
import type { Photobook } from './photobooks';
import {
  comeBackText,
  etaSeconds,
  genProgress,
  isLongWait,
  isWordPending,
  smoothProgress,
} from './preparing';

/** Says how far the words of a book are that is being prepared; nothing when all are ready. */
export function usePreparing(book: Photobook | undefined): string | undefined {
  const pending = book?.words.filter(isWordPending).length ?? 0;
  const [total, setTotal] = useState(pending);
  const [elapsed, setElapsed] = useState(0);
  const isPreparing = book?.allReady === false;
  // A changed book has new words to prepare.
  if (pending > total) setTotal(pending);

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
