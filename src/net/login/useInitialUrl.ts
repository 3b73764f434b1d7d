import { useEffect, useState } from 'react';
import { WECHAT_APP_ID } from '@/base/settings';
import { appState } from '@/platform/appState';

/** The latest link that opened or reached the app. */
export function useInitialUrl(): string | null {
  const [url, setUrl] = useState<string | null>(null);
  useEffect(() => {
    let open = true;
    appState.initialUrl().then(
      (opening) => open && setUrl((latest) => latest ?? opening),
      () => {},
    );
    const unsubscribe = appState.onUrl((link) => {
      // WeChat's answer to a sign-in comes as a link too, and invites nobody.
      if (!WECHAT_APP_ID || !link.includes(WECHAT_APP_ID)) setUrl(link);
    });
    return () => {
      open = false;
      unsubscribe();
    };
  }, []);
  return url;
}
