import { useEffect, useRef } from 'react';
import { apiClient } from '@/net/apiClient';
import { sysStudentModel } from '@/net/models';

/** Adds cups to the pupil's balance, once for each change to another number than 0. */
export function useCupCredit(amount: number, { reason, remark }: { reason?: string; remark?: string }) {
  const credited = useRef(0);
  useEffect(() => {
    if (Object.is(amount, credited.current)) return;
    credited.current = amount;
    if (!amount) return;
    const entry = { reason, type: 'card', amount, remark, usId: sysStudentModel.id.getValue() };
    // The client reports a failure by itself.
    apiClient.post('/game/point', entry).catch(() => {});
  });
}
