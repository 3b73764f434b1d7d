import { useEffect, useEffectEvent, useState } from 'react';
import { appVisits } from '@/base/AppVisits';
import { useStore } from '@/base/Store';
import { useOnScreen } from '@/base/useOnScreen';
import { apiClient } from '@/net/apiClient';
import { sysAccountModel, sysStudentModel, sysWechatModel } from '@/net/models';
import { useWechatQrAuth } from '@/net/wechat/useWechatQrAuth';
import { toast } from '@/ui/toast';
import { WechatBinding } from './WechatBinding';

/** While the page is on screen and a WeChat is wanted, there is a code to scan. */
export function useWechatBinding() {
  const [binding] = useState(
    () =>
      new WechatBinding({
        client: apiClient,
        account: sysAccountModel,
        student: sysStudentModel,
        wechat: sysWechatModel,
        toast,
        visits: appVisits,
      }),
  );
  const state = useStore(binding);
  const isOnScreen = useOnScreen();
  const { startQrCodeAuth, stopQrCodeAuth, ...code } = useWechatQrAuth({ onAuthorized: binding.authorize });

  useEffect(() => {
    if (isOnScreen) void binding.load();
  }, [binding, isOnScreen]);

  const start = useEffectEvent(() => void startQrCodeAuth());
  const stop = useEffectEvent(() => void stopQrCodeAuth());
  const wantsCode = isOnScreen && !state.loading && !state.busy && !state.bound && !state.conflict;
  useEffect(() => {
    if (!wantsCode) return;
    start();
    return () => stop();
  }, [wantsCode]);

  return { ...state, code, renewCode: startQrCodeAuth, settle: binding.settle };
}
