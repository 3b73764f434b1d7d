import { decodedText } from '@/base/routeParams';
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

/** Anybody can send a link: it neither gives a pet its words nor brings films from elsewhere into the app. */
function isForeign(path: string, name: string, value: string): boolean {
  if (path === '/game/chat') return name === 'card';
  if (path !== '/video' || name !== 'url') return false;
  // The page decodes the address once more.
  const film = decodedText(value);
  return film.includes('://') && !isTrustedAppUrl(film);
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
  const allowed = [...url.searchParams].filter(([name, value]) => !isForeign(path, name, value));
  const params = Object.fromEntries(allowed.map(([name, value]) => [name, typedValue(value)]));
  if (path === '/practice' && typeof params.params === 'object' && params.params) {
    params.params = withoutSharedSource(params.params);
  }
  return { path, params: Object.keys(params).length > 0 ? params : undefined };
}
