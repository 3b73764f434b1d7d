import { cryptography } from '@/platform/cryptography';
import type { CloudKeys } from '../credentials';
import { urlEncode } from './urlEncode';

/** A socket service of the speech cloud. */
export interface SocketService {
  /** The sandbox speaks plain ws; no signature covers the scheme. */
  secure: boolean;
  host: string;
  path: string;
}

type Query = Record<string, string | number>;

/** Seconds for which a signature holds. */
const VALIDITY = 3600;

/** What every signed address carries: who asks, when, and a number used once. */
export function stamped({ secretId }: CloudKeys, now = Date.now()): Query {
  const timestamp = Math.floor(now / 1000);
  return {
    secretid: secretId,
    timestamp,
    expired: timestamp + VALIDITY,
    nonce: Math.floor(Math.random() * 1e8),
    voice_id: `${now}-${Math.random().toString(36).slice(2)}`,
  };
}

/** The signature covers the values as they are; the address carries them encoded. Never log one: it opens the service. */
export function signSocketAddress(
  { secure, host, path }: SocketService,
  query: Query,
  { secretKey }: CloudKeys,
): string {
  const pairs = Object.keys(query)
    .sort()
    .map((key) => [key, String(query[key])] as const);
  const join = (write: (text: string) => string) =>
    `${host}${path}?${pairs.map(([key, value]) => `${key}=${write(value)}`).join('&')}`;
  const signature = cryptography.toBase64(
    cryptography.hmacSha1(
      secretKey,
      join((text) => text),
    ),
  );
  return `${secure ? 'wss' : 'ws'}://${join(urlEncode)}&signature=${urlEncode(signature)}`;
}
