import { cryptography } from '@/platform/cryptography';
import type { CloudKeys } from '../credentials';

const { hmacSha256, sha256, toHex } = cryptography;

const ALGORITHM = 'TC3-HMAC-SHA256';

interface SentenceRequest {
  host: string;
  /** Exactly as it is sent. */
  body: string;
  /** Seconds since 1970. */
  timestamp: number;
}

/** The `Authorization` header of a request that recognises one sentence. */
export function authorizeSentence({ host, body, timestamp }: SentenceRequest, keys: CloudKeys): string {
  const request = [
    'POST',
    '/',
    '',
    'content-type:application/json; charset=utf-8',
    `host:${host}`,
    '',
    'content-type;host',
    toHex(sha256(body)),
  ].join('\n');

  const date = new Date(timestamp * 1000).toISOString().slice(0, 10);
  const scope = `${date}/asr/tc3_request`;
  const text = [ALGORITHM, timestamp, scope, toHex(sha256(request))].join('\n');
  const key = scope
    .split('/')
    .reduce<Uint8Array | string>((previous, part) => hmacSha256(previous, part), `TC3${keys.secretKey}`);
  const signature = toHex(hmacSha256(key, text));
  return `${ALGORITHM} Credential=${keys.secretId}/${scope}, SignedHeaders=content-type;host, Signature=${signature}`;
}
