import { useEffect, useState } from 'react';
import { isIos } from '@/base/device';
import { wechat } from '@/platform/wechat';
import { registerWithWeChat } from '../wechat';

/** Apple accepts no button that sends the pupil to install another app; elsewhere a code to scan takes the app's place. */
export function useWechatOffered(): boolean {
  const [offered, setOffered] = useState(!isIos);
  useEffect(() => {
    if (!isIos) return;
    let open = true;
    registerWithWeChat()
      .then(wechat.isWXAppInstalled)
      .then(
        (installed) => open && setOffered(installed),
        () => {},
      );
    return () => {
      open = false;
    };
  }, []);
  return offered;
}
