import { apiClient } from '@/net/apiClient';
import { getSessionToken, studentId, sysAccountModel } from '@/net/models';
import { keyValueStore } from '@/platform/keyValueStore';
import { PendingReports } from './PendingReports';

/** The ratings that this phone keeps until the account holds them. */
export const pendingReports = new PendingReports({
  store: keyValueStore,
  client: apiClient,
  identity: {
    usId: studentId,
    accId: () => sysAccountModel.id.getValue(),
    token: getSessionToken,
  },
});

/** For the deletion of an account, before the sign-out. */
export const { purgeEvaluationReportsForAccount } = pendingReports;
