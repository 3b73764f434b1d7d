import { createHash, createHmac } from 'node:crypto';
import { cryptography } from './cryptography';

const text = '听力 listening ✓';
const long = new Uint8Array(100_000).map((_, at) => at * 7);

it.each([
  { name: 'SHA-1', own: cryptography.sha1(text), node: createHash('sha1').update(text) },
  { name: 'SHA-256', own: cryptography.sha256(long), node: createHash('sha256').update(long) },
  { name: 'HMAC-SHA-1', own: cryptography.hmacSha1(text, long), node: createHmac('sha1', text).update(long) },
  {
    name: 'HMAC-SHA-256',
    own: cryptography.hmacSha256(long, text),
    node: createHmac('sha256', long).update(text),
  },
])('$name agrees with Node', ({ own, node }) => {
  expect(cryptography.toHex(own)).toBe(node.digest('hex'));
});

it('spells long recordings in Base64 and back', () => {
  const base64 = cryptography.toBase64(long);
  expect(base64).toBe(Buffer.from(long).toString('base64'));
  expect(cryptography.fromBase64(base64)).toEqual(long);
});
