import { useEffect, useState } from 'react';
import { consumeLoginRedirectRoute } from '@/net/auth';
import { appState } from '@/platform/appState';
import { type Link, readLink } from './links';
import { openRedirectRoute } from './openRedirectRoute';

/** Opens links, and after a sign-in the page that was on top when the session expired. Both wait for the sign-in. */
export function useLinks(signedIn: boolean) {
  const [pending, setPending] = useState<Link>();

  useEffect(() => {
    const take = (address: string | null) => {
      const link = address ? readLink(address) : undefined;
      if (link) setPending(link);
    };
    appState.initialUrl().then(take, () => {});
    return appState.onUrl(take);
  }, []);

  useEffect(() => {
    if (!signedIn) return;
    if (pending) {
      openRedirectRoute(pending);
      setPending(undefined);
      return;
    }
    const remembered = consumeLoginRedirectRoute();
    if (remembered) openRedirectRoute({ ...remembered, params: { ...remembered.params, isReturn: true } });
  }, [signedIn, pending]);
}
