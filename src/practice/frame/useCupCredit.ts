import { useEffect, useRef } from 'react';
import type { PointEntry } from '@/base/records';
import { studentId } from '@/net/models';
import { unsent } from '@/net/unsent';

/** Adds cups to the pupil's balance, once for each change to another number than 0. */
export function useCupCredit(amount: number, { reason, remark }: Pick<PointEntry, 'reason' | 'remark'>) {
  const credited = useRef(0);
  useEffect(() => {
    if (Object.is(amount, credited.current)) return;
    credited.current = amount;
    const usId = studentId();
    if (!amount || !usId) return;
    const body: PointEntry = { reason, type: 'card', amount, remark, usId };
    unsent.count(usId, { path: '/game/point', body });
  });
}
