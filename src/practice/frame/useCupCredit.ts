import { useEffect, useRef } from 'react';
import type { PointEntry } from '@/base/records';
import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';

/** Adds cups to the pupil's balance, once for each change to another number than 0. */
export function useCupCredit(amount: number, { reason, remark }: Pick<PointEntry, 'reason' | 'remark'>) {
  const credited = useRef(0);
  useEffect(() => {
    if (Object.is(amount, credited.current)) return;
    credited.current = amount;
    if (!amount) return;
    const usId = studentId();
    const entry: PointEntry = { reason, type: 'card', amount, remark, usId };
    // The client reports a failure by itself.
    apiClient.post('/game/point', entry).catch(() => {});
  });
}
