import type { PointEntry } from '@/base/records';
import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';
import { unsent } from '@/net/unsent';
import { keyValueStore } from '@/platform/keyValueStore';
import { CupRecords } from './CupRecords';

export type { CupMilestone, CupRecords } from './CupRecords';

export const cupRecords = new CupRecords(apiClient, keyValueStore, studentId);

/** Milliseconds after which a page shows the balance without cups that are still on their way. */
const PATIENCE = 3000;

/** Gives back what a pupil has paid for a card. It waits for the network, as all cups do. */
export async function giveBack(usId: number | null, amount: number): Promise<void> {
  if (!usId || !amount) return;
  const body: PointEntry = { reason: '抽卡消费', type: 'card', amount, remark: '退还', usId };
  unsent.count(usId, { path: '/game/point', body });
  await unsent.everything.settled(PATIENCE);
}
