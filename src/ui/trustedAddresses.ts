import { TRUSTED_DOMAINS, TRUSTED_HOSTS, WEBVIEW_FALLBACK_URL } from '@/base/settings';

/** What the web view may open, as origin patterns. */
export const WEBVIEW_ORIGIN_WHITELIST = [
  ...TRUSTED_DOMAINS.flatMap((domain) => [`https://${domain}`, `https://*.${domain}`]),
  ...TRUSTED_HOSTS.map((host) => `https://${host}`),
];

/** The host of an https address, or "". */
export function extractHost(address: string): string {
  const authority = /^https:\/\/([^/?#]*)/i.exec(address)?.[1] ?? '';
  return authority.replace(/^.*@/, '').replace(/:.*$/, '').toLowerCase();
}

export function isAllowedHost(host: string): boolean {
  return (
    TRUSTED_HOSTS.includes(host) ||
    TRUSTED_DOMAINS.some((domain) => host === domain || host.endsWith(`.${domain}`))
  );
}

/** Strict: for the address that an update is fetched from. */
export function isTrustedAppUrl(address?: string | null): boolean {
  const text = address?.trim() ?? '';
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is refused
  if (/[\\@\s\u0000-\u001f\u007f]/.test(text)) return false;
  return isAllowedHost(extractHost(text));
}

/** Forgiving: mends an address where that is safe, and answers the maker's web site where it isn't. */
export function resolveWebviewUrl(address?: string | null): string {
  let text = address?.trim() ?? '';
  if (!text) return WEBVIEW_FALLBACK_URL;
  if (/^https?%3A%2F%2F/i.test(text)) {
    try {
      text = decodeURIComponent(text);
    } catch {
      // An address that can't be read gets the fallback below.
    }
  }
  text = text.replaceAll('\\', '/');
  if (text.startsWith('//')) text = `https:${text}`;
  else if (!/^[a-z][a-z\d+.-]*:\/\//i.test(text)) text = `https://${text}`;
  return isAllowedHost(extractHost(text)) ? text : WEBVIEW_FALLBACK_URL;
}
