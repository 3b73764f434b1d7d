import { readFields } from '@/base/reading';
import { apiClient } from '@/net/apiClient';
import { studentId, sysWechatModel } from '@/net/models';

/** Whether a parent gets the study reports: both must be true. */
export interface ReportSubscriptionStatus {
  /** So spelt by the back end. */
  followOfficalAccount: boolean;
  subscribe: boolean;
}

export const isSubscribed = (status?: ReportSubscriptionStatus | null): boolean =>
  !!status?.followOfficalAccount && !!status.subscribe;

/** `unbound` is what the back end gets for the WeChat of an account that has none. A reply without data says no. */
export async function getSubscription(
  unbound: '' | null,
  usId = studentId(),
): Promise<ReportSubscriptionStatus> {
  const status = await apiClient.post('/api/officeaccount/isSubscribeStudyReport', {
    usId,
    unionId: sysWechatModel.id.getValue() || unbound,
    inOfficial: false,
  });
  const { followOfficalAccount = false, subscribe = false } = readFields(status, {
    followOfficalAccount: 'flag',
    subscribe: 'flag',
  });
  return { followOfficalAccount, subscribe };
}
