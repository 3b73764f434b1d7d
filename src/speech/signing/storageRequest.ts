import { cryptography } from '@/platform/cryptography';
import type { StorageCredentials } from '../credentials';
import { urlEncode } from './urlEncode';

const { hmacSha1, sha1, toHex } = cryptography;

type Pairs = Record<string, string | undefined>;

/** Seconds for which a signature holds. */
const VALIDITY = 3600;

const compareNames = (a: string, b: string) => (a.toLowerCase() < b.toLowerCase() ? -1 : 1);

function encodeName(name: string, inLowerCase: boolean) {
  const encoded = urlEncode(name);
  return inLowerCase ? encoded.toLowerCase() : encoded;
}

/** Writes names and values as the storage signs them. */
const obj2str = (pairs: Pairs, inLowerCase: boolean): string =>
  Object.keys(pairs)
    .sort(compareNames)
    .map((name) => `${encodeName(name, inLowerCase)}=${urlEncode(pairs[name] ?? '')}`)
    .join('&');

const listNames = (pairs: Pairs) =>
  Object.keys(pairs)
    .map((name) => encodeName(name, true))
    .sort()
    .join(';');

interface SignedParts {
  method: 'PUT' | 'GET';
  /** With a leading "/", not encoded. */
  path: string;
  headers: Pairs;
  params: Pairs;
  signKey: string;
  /** First and last second, joined by ";". */
  keyTime: string;
}

function generateCOSSignature({ method, path, headers, params, signKey, keyTime }: SignedParts): string {
  const request = [method.toLowerCase(), path, obj2str(params, true), obj2str(headers, true), ''].join('\n');
  return toHex(hmacSha1(signKey, `sha1\n${keyTime}\n${toHex(sha1(request))}\n`));
}

interface StorageRequest {
  method: SignedParts['method'];
  /** The bucket's own host. */
  host: string;
  /** The object's key, without a leading "/". */
  key: string;
  credentials: StorageCredentials;
  /** Further headers for the signature to cover. */
  headers?: Pairs;
  params?: Pairs;
}

/** The `Authorization` header of a transfer to or from the object storage. */
export function generateAuthorization({
  method,
  host,
  key,
  credentials: { tmpSecretId, tmpSecretKey, sessionToken },
  headers = {},
  params = {},
}: StorageRequest): string {
  const signed = { ...headers, host, ...(sessionToken && { 'x-cos-security-token': sessionToken }) };
  const start = Math.floor(Date.now() / 1000);
  const keyTime = `${start};${start + VALIDITY}`;
  // The text of the digits is the next key, not their bytes.
  const signKey = toHex(hmacSha1(tmpSecretKey, keyTime));
  const parts = { method, path: `/${key}`, headers: signed, params, signKey, keyTime };

  return Object.entries({
    'q-sign-algorithm': 'sha1',
    'q-ak': tmpSecretId,
    'q-sign-time': keyTime,
    'q-key-time': keyTime,
    'q-header-list': listNames(signed),
    'q-url-param-list': listNames(params),
    'q-signature': generateCOSSignature(parts),
  })
    .map((pair) => pair.join('='))
    .join('&');
}
