import { createHash, createHmac, timingSafeEqual } from 'node:crypto';

const hash = (algorithm: string, text: string | Buffer) => createHash(algorithm).update(text).digest('hex');
const hmac = (algorithm: string, key: string | Buffer, text: string) =>
  createHmac(algorithm, key).update(text).digest();

/** The clouds' own percent-encoding: everything but letters, digits and "-_.~". */
export function encodeStrictly(text: string): string {
  return encodeURIComponent(text).replace(
    /[!'()*]/g,
    (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`,
  );
}

/** The signature of a socket's address: over host, path and the query's raw values in the order of their keys. */
export function socketSignature(
  host: string,
  path: string,
  query: Record<string, string>,
  secretKey: string,
): string {
  const pairs = Object.keys(query)
    .filter((key) => key !== 'signature')
    .sort()
    .map((key) => `${key}=${query[key]}`);
  return hmac('sha1', secretKey, `${host}${path}?${pairs.join('&')}`).toString('base64');
}

interface SentenceRequest {
  host: string;
  body: string | Buffer;
  /** Seconds since 1970. */
  timestamp: number;
  secretKey: string;
}

/** The signature of a request that has one sentence recognised. */
export function sentenceSignature({ host, body, timestamp, secretKey }: SentenceRequest): string {
  const request = [
    'POST',
    '/',
    '',
    'content-type:application/json; charset=utf-8',
    `host:${host}`,
    '',
    'content-type;host',
    hash('sha256', body),
  ].join('\n');
  const date = new Date(timestamp * 1000).toISOString().slice(0, 10);
  const text = ['TC3-HMAC-SHA256', timestamp, `${date}/asr/tc3_request`, hash('sha256', request)].join('\n');
  const key = [date, 'asr', 'tc3_request'].reduce<string | Buffer>(
    (previous, part) => hmac('sha256', previous, part),
    `TC3${secretKey}`,
  );
  return hmac('sha256', key, text).toString('hex');
}

interface StorageRequest {
  method: string;
  /** With a leading "/", not encoded. */
  path: string;
  /** The headers that the signature covers. */
  headers: Record<string, string>;
  /** Start and end in seconds since 1970, joined by ";". */
  keyTime: string;
  secretKey: string;
}

/** The signature of a transfer to or from the object storage. */
export function storageSignature({ method, path, headers, keyTime, secretKey }: StorageRequest): string {
  const pairs = Object.entries(headers)
    .map(([name, value]) => [encodeStrictly(name).toLowerCase(), encodeStrictly(value)] as const)
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map((pair) => pair.join('='));
  const request = `${method.toLowerCase()}\n${path}\n\n${pairs.join('&')}\n`;
  const text = `sha1\n${keyTime}\n${hash('sha1', request)}\n`;
  return hmac('sha1', hmac('sha1', secretKey, keyTime).toString('hex'), text).toString('hex');
}

export function matches(given: string, right: string): boolean {
  const [a, b] = [Buffer.from(given), Buffer.from(right)];
  return a.length === b.length && timingSafeEqual(a, b);
}
