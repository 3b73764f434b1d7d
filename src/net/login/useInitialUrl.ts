import { useEffect, useState } from 'react';
import { appState } from '@/platform/appState';
import { isWechatAnswer } from '../appLinks';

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
      if (!isWechatAnswer(link)) setUrl(link);
    });
    return () => {
      open = false;
      unsubscribe();
    };
  }, []);
  return url;
}
