import { cryptography } from '@/platform/cryptography';
import type { CloudKeys } from '../credentials';
import { urlEncode } from './urlEncode';

const { hmacSha1, sha1, toHex } = cryptography;

/** Seconds for which a signature holds. */
const VALIDITY = 3600;

interface Transfer {
  method: 'PUT' | 'GET';
  host: string;
  /** The object's key, without a leading "/". */
  key: string;
  /** Further headers that the signature covers, with lower-case names. */
  headers?: Record<string, string>;
}

/** The `Authorization` header of a transfer to or from the object storage. */
export function authorizeTransfer(
  { method, host, key, headers }: Transfer,
  { secretId, secretKey, token }: CloudKeys,
  now = Date.now(),
): string {
  const signed: Record<string, string> = {
    ...headers,
    host,
    ...(token && { 'x-cos-security-token': token }),
  };
  const names = Object.keys(signed).sort();
  const pairs = names.map((name) => `${name}=${urlEncode(signed[name] ?? '')}`).join('&');

  const start = Math.floor(now / 1000);
  const time = `${start};${start + VALIDITY}`;
  const request = `${method.toLowerCase()}\n/${key}\n\n${pairs}\n`;
  const text = `sha1\n${time}\n${toHex(sha1(request))}\n`;
  // The key of the last step is the text of the first one's digits, not its bytes.
  const signature = toHex(hmacSha1(toHex(hmacSha1(secretKey, time)), text));

  return Object.entries({
    'q-sign-algorithm': 'sha1',
    'q-ak': secretId,
    'q-sign-time': time,
    'q-key-time': time,
    'q-header-list': names.join(';'),
    'q-url-param-list': '',
    'q-signature': signature,
  })
    .map((pair) => pair.join('='))
    .join('&');
}
