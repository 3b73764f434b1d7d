import type { WebViewProps } from './WebView.types';

/** The scheme and host of an address; its port doesn't count. */
const originOf = (address = '') =>
  /^[^:]+:\/\/[^/?#]*/.exec(address)?.[0].replace(/:\d+$/, '').toLowerCase() ?? '';

/** Whether a web view shows an address: one of its source's own site, or of the origins that it names. */
export function opensInside(
  address: string,
  { source, originWhitelist = [] }: Pick<WebViewProps, 'source' | 'originWhitelist'>,
): boolean {
  // iPhones ask for this one before they draw an HTML text.
  if (address === 'about:blank') return true;
  const origin = originOf(address);
  if (!origin) return false;
  if (origin === originOf('uri' in source ? source.uri : source.baseUrl)) return true;
  return originWhitelist.some((pattern) => {
    const [start = '', end] = pattern.split('*');
    return end === undefined ? origin === start : origin.startsWith(start) && origin.endsWith(end);
  });
}
