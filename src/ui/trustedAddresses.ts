import { TRUSTED_DOMAINS, TRUSTED_HOSTS, WEBVIEW_FALLBACK_URL } from '@/base/settings';

/** What the web view may open, as origin patterns. */
export const WEBVIEW_ORIGIN_WHITELIST = [
  ...TRUSTED_DOMAINS.flatMap((domain) => [`https://${domain}`, `https://*.${domain}`]),
  ...TRUSTED_HOSTS.map((host) => `https://${host}`),
];

/** The host of an https address, or "" for one that names a user or holds signs that browsers may read otherwise. */
export const extractHost = (address: string): string =>
  /^https:\/\/([\w.-]+)(:\d+)?([/?#]|$)/i.exec(address)?.[1]?.toLowerCase() ?? '';

export function isAllowedHost(host: string): boolean {
  return (
    TRUSTED_HOSTS.includes(host) ||
    TRUSTED_DOMAINS.some((domain) => host === domain || host.endsWith(`.${domain}`))
  );
}

/**
 * An https address on a trusted host, spelt as browsers understand it; "" for any other. Open what this answers and not
 * what it was given: browsers drop line breaks, turn backslashes around and take foreign letters for dots.
 */
export function readTrustedAddress(address: string): string {
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is refused
  if (/[\u0000-\u001f\u007f]/.test(address) || !URL.canParse(address)) return '';
  const { href } = new URL(address);
  return isAllowedHost(extractHost(href)) ? href : '';
}

/** Strict: for the address that an update is fetched from. */
export function isTrustedAppUrl(address?: string | null): boolean {
  const text = address?.trim() ?? '';
  return /^https:\/\/[^\\@\s]+$/i.test(text) && readTrustedAddress(text) !== '';
}

/** Forgiving: mends an address where that is safe, and answers the maker's web site where it isn't. */
export function resolveWebviewUrl(address?: string | null): string {
  let text = address?.trim() ?? '';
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
  return readTrustedAddress(text) || WEBVIEW_FALLBACK_URL;
}
