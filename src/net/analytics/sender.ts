import type { BehaviorEvent, Identity } from './BehaviorAnalytics';

interface SenderParts {
  baseUrl: string;
  platform: string;
  fetch: typeof fetch;
  getSessionToken(): string | null;
  identity(): Identity | null;
}

const TIMEOUT = 5_000;

/** Posts past the back-end client: an event renews no token, ends no session and reports no failure. */
export function createSender({ baseUrl, platform, fetch, getSessionToken, identity }: SenderParts) {
  const address = `${baseUrl.replace(/\/+$/, '')}/api/analytics/events`;
  return async (event: BehaviorEvent, who: Identity): Promise<void> => {
    const token = getSessionToken();
    if (!token || identity()?.key !== who.key) return;
    const abort = new AbortController();
    const timer = setTimeout(() => abort.abort(), TIMEOUT);
    try {
      await fetch(address, {
        method: 'POST',
        headers: {
          'Content-Type': 'application/json',
          'X-Sorvane-Client': platform,
          Authorization: `Bearer ${token}`,
        },
        body: JSON.stringify(event),
        signal: abort.signal,
      });
    } finally {
      clearTimeout(timer);
    }
  };
}
