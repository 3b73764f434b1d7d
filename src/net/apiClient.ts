import { appVisits } from '@/base/AppVisits';
import { API_BASE, APP_VERSION } from '@/base/settings';
import { device } from '@/platform/device';
import { ApiClient } from './http/ApiClient';
import { patientFetch } from './http/patientFetch';
import { getSessionToken, setSessionToken, studentId, sysAccountModel } from './models';

export type { ApiEnvelope, RequestOptions } from './http/ApiClient';

export const apiClient = new ApiClient({
  baseUrl: API_BASE,
  platform: device.os,
  version: APP_VERSION,
  fetch: patientFetch((input, init) => fetch(input, init), appVisits.isWaking),
  getSessionToken,
  setSessionToken,
  identities: () => ({ accId: sysAccountModel.id.getValue(), usId: studentId() }),
});
