import { apiClient } from '../apiClient';
import { readLogin } from '../records/people';

/** The sign-in requests of the back end. `inviter` is -1 when nobody invited the pupil. */
export const authApi = {
  appleLogin: (identityToken: string, fullName: string, inviter: number) =>
    apiClient.get('/api/user/loginWithApple', { identityToken, fullName, usId: inviter }).then(readLogin),

  wxLogin: (code: string, inviter: number) =>
    apiClient.get('/api/user/getSeesionidForApp', { code, usId: inviter }).then(readLogin),

  /** What the QR sign-in has to show to WeChat. */
  getWxSignature: (appId: string, noncestr: string, timestamp: string) =>
    apiClient.get('/api/user/signature', { appId, noncestr, timestamp }),
};

export type AuthApi = typeof authApi;
