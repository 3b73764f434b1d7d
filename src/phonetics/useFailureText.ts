import { useEffect, useState } from 'react';
import type { AttemptView } from '@/speech/attempt';

/** Seconds after which a pupil reads that no score has come. */
const PATIENCE = 10;

/** Why a pupil should say it once more. A score that comes late takes the words away again. */
export function useFailureText({
  phase,
  error,
  recording,
}: Pick<AttemptView<unknown, unknown>, 'phase' | 'error' | 'recording'>): string | undefined {
  const [isLate, setLate] = useState(false);
  const isWaiting = phase === 'waiting';
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setLate(true), PATIENCE * 1000);
    return () => {
      clearTimeout(timer);
      setLate(false);
    };
  }, [isWaiting]);
  if (error === 'short') return '录音时间太短，请重试';
  if (error === 'unheard' && !recording) return '录音失败，请重试';
  return error || isLate ? '识别失败，请重试' : undefined;
}
