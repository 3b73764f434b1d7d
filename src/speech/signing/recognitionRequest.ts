import { cryptography } from '@/platform/cryptography';
import type { TemporaryCredentials } from '../credentials';

const { hmacSha256, sha256, toHex } = cryptography;

const ALGORITHM = 'TC3-HMAC-SHA256';

interface TC3Request extends Pick<TemporaryCredentials, 'secretId' | 'secretKey'> {
  /** Seconds since 1970. */
  timestamp: number;
  service: string;
  host: string;
  /** The body, exactly as it is sent. */
  payload: string;
}

/** The `Authorization` header of one request to the cloud's API. */
export function buildTC3Authorization({
  secretId,
  secretKey,
  timestamp,
  service,
  host,
  payload,
}: TC3Request): string {
  const request = [
    'POST',
    '/',
    '',
    'content-type:application/json; charset=utf-8',
    `host:${host}`,
    '',
    'content-type;host',
    toHex(sha256(payload)),
  ].join('\n');

  const date = new Date(timestamp * 1000).toISOString().slice(0, 10);
  const scope = `${date}/${service}/tc3_request`;
  const text = [ALGORITHM, timestamp, scope, toHex(sha256(request))].join('\n');
  const key = scope
    .split('/')
    .reduce<Uint8Array | string>((previous, part) => hmacSha256(previous, part), `TC3${secretKey}`);
  const signature = toHex(hmacSha256(key, text));
  return `${ALGORITHM} Credential=${secretId}/${scope}, SignedHeaders=content-type;host, Signature=${signature}`;
}
