import { readJson } from '@/base/json';
import { readFields } from '@/base/reading';
import type { PracticeParams, UserItem } from '@/base/records';
import { apiClient } from '@/net/apiClient';
import { studentId, sysAccountModel } from '@/net/models';
import { withoutSharedSource } from './source';

/** What others see under "/practice?userId=" and the student's id. */
interface SharedPractice {
  curPractice?: PracticeParams;
  accountId?: number;
}

const ITEM: Pick<UserItem, 'type' | 'name'> = { type: 'share', name: '1' };

/** Keeps a practice for others to look at; false when there is nothing to keep. Fails without a network. */
export async function saveSharedPracticeData(
  curPractice?: PracticeParams,
  owner: { usId?: number; accountId?: number } = {},
): Promise<boolean> {
  const usId = owner.usId ?? studentId();
  const accountId = owner.accountId ?? sysAccountModel.id.getValue();
  if (!usId || !curPractice) return false;
  const content = JSON.stringify({ curPractice, accountId });
  await apiClient.post('/api/useritem/add', { usId, ...ITEM, content });
  return true;
}

/** What a student has shared last; nothing when there is none. Fails without a network. */
export async function getSharedPracticeData(
  studentId?: string | number,
): Promise<PracticeParams | undefined> {
  if (!studentId) return undefined;
  const usId = Number(studentId);
  const item = await apiClient.get('/api/useritem/one', { usId, ...ITEM });
  const { curPractice, accountId } = readJson<SharedPractice>(readFields(item, { content: 'text' }).content);
  return curPractice && { ...withoutSharedSource(curPractice), t_userId: usId, t_accountId: accountId };
}
