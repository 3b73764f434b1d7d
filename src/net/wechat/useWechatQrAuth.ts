import { useEffect, useState } from 'react';
import { useStore } from '@/base/Store';
import { WECHAT_APP_ID } from '@/base/settings';
import { wechat } from '@/platform/wechat';
import { toast } from '@/ui/toast';
import { authApi } from '../auth/authApi';
import { randomText } from './randomText';
import { WechatQrAuth } from './WechatQrAuth';

/** The newest `onAuthorized` counts; changing it restarts nothing. */
export function useWechatQrAuth({ onAuthorized }: Pick<WechatQrAuth, 'onAuthorized'>) {
  const [auth] = useState(
    () =>
      new WechatQrAuth({
        wechat,
        appId: WECHAT_APP_ID,
        getWxSignature: authApi.getWxSignature,
        randomText,
        now: Date.now,
        toast,
      }),
  );
  useEffect(() => {
    auth.onAuthorized = onAuthorized;
  }, [auth, onAuthorized]);
  return {
    ...useStore(auth),
    startQrCodeAuth: auth.start,
    stopQrCodeAuth: auth.stop,
    resetQrCodeAuth: auth.reset,
  };
}
