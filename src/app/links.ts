import { decodedRecord, decodedText } from '@/base/routeParams';
import type { RouteParams } from '@/base/router';
import { isWechatAnswer, normalizeIncomingAppPath } from '@/net/appLinks';
import { withoutSharedSource } from '@/practice/source';
import { isTrustedAppUrl } from '@/ui/trustedAddresses';

export interface Link {
  path: string;
  params?: RouteParams;
}

/** A query holds texts only; flags, numbers and JSON get their types back. */
function typedValue(text: string): unknown {
  if (text === 'true' || text === 'false') return text === 'true';
  if (/^-?\d+(\.\d+)?$/.test(text)) return Number(text);
  if (!/^(\{.*\}|\[.*\])$/s.test(text)) return text;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** The parameter that names what a page shows: a film, or the picture of a book. */
const SHOWN: Record<string, string | undefined> = { '/video': 'url', '/course': 'image' };

/**
 * Anybody can send a link: it neither gives a pet its words nor brings films and pictures from elsewhere into the app.
 */
function withoutForeign(path: string, params: RouteParams): RouteParams {
  const isForeign = (name: string, value: unknown) => {
    if (path === '/game/chat') return name === 'card';
    if (name !== SHOWN[path] || typeof value !== 'string') return false;
    // The page may decode the address once more.
    const address = decodedText(value);
    return address.includes('://') && !isTrustedAppUrl(address);
  };
  return Object.fromEntries(Object.entries(params).filter(([name, value]) => !isForeign(name, value)));
}

/** The page that an address names, with its parameters; undefined for one that can't be read. */
export function readLink(address: string): Link | undefined {
  let url: URL;
  try {
    url = new URL(address);
  } catch {
    console.warn('Invalid URL received for deep link:', address);
    return undefined;
  }
  // WeChat's answer must not take the place of the link that waits for the sign-in.
  if (isWechatAnswer(address)) return undefined;
  const path = normalizeIncomingAppPath(`/${url.pathname.replace(/^\/|\/$/g, '')}`);
  const given = Object.fromEntries([...url.searchParams].map(([name, value]) => [name, typedValue(value)]));
  const params = withoutForeign(path, given);
  if (path === '/course' && params.d) params.d = withoutForeign(path, decodedRecord(params.d));
  if (path === '/practice' && typeof params.params === 'object' && params.params) {
    params.params = withoutSharedSource(params.params);
  }
  return { path, params: Object.keys(params).length > 0 ? params : undefined };
}
