import { decodedRecord } from '@/base/routeParams';
import type { RouteParams } from '@/base/router';
import { isWechatAnswer, normalizeIncomingAppPath } from '@/net/appLinks';
import { withoutSharedSource } from '@/practice/source';
import { readTrustedAddress } from '@/ui/trustedAddresses';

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

/** What pages tell each other and no link may: the words that a pet speaks by, and the name that a pupil has entered. */
const OWN: Record<string, string | undefined> = { '/game/chat': 'card', '/studyGuide/2': 'nickname' };

/** The parameter that names what a page shows: a film, the picture of a book, a web page. */
const SHOWN: Record<string, string | undefined> = { '/video': 'url', '/course': 'image', '/webview': 'url' };

/** Every account may put files of its own into these folders of the file storage. */
const PUPILS_FOLDER = /(^|[/\\])(stu|photobook)[/\\]/;

/** Whether a film, a picture or a web page is none of the maker's. */
function isForeign(address: string): boolean {
  // Whoever fetches it may drop line breaks and tabs, wherever they stand.
  if (/[\t\n\f\r]/.test(address) || PUPILS_FOLDER.test(address)) return true;
  return address.includes('://') && !readTrustedAddress(address);
}

/** Escapes of letters and signs undone one by one, as a storage does it, also beside some that can't be read. */
const unescaped = (text: string) =>
  text.replace(/%([0-7][\da-f])/gi, (_, code: string) => String.fromCharCode(Number.parseInt(code, 16)));

/** Anybody can send a link: what it may not say is taken out of its parameters. */
function withoutForeign(path: string, params: RouteParams): RouteParams {
  const kept = Object.entries(params).filter(([name, value]) => {
    if (name === OWN[path]) return false;
    if (name !== SHOWN[path] || typeof value !== 'string') return true;
    // The page may undo its escapes once more, and then the storage does.
    const once = unescaped(value);
    return ![value, once, unescaped(once)].some(isForeign);
  });
  return Object.fromEntries(kept);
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
