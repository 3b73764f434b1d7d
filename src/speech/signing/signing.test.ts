import { authorizeSentence } from './sentenceRequest';
import { signSocketAddress } from './socketAddress';
import { authorizeTransfer } from './transfer';
import { urlEncode } from './urlEncode';

const keys = { secretId: 'AKIDexample', secretKey: 'secretkeyexample', token: 'tok+en/=' };
const now = 1_700_000_000_000;

it('encodes all but letters, digits and four signs', () => {
  expect(urlEncode("~a-_.9 /!'()*é")).toBe('~a-_.9%20%2F%21%27%28%29%2A%C3%A9');
});

// These two agree with the services' own libraries.
it('signs a sentence to recognise', () => {
  const body = '{"EngSerViceType":"16k_en","VoiceFormat":"wav","SourceType":1,"Data":"UklGRg==","DataLen":4}';
  expect(authorizeSentence({ host: 'asrapi.test', body, timestamp: now / 1000 }, keys)).toBe(
    'TC3-HMAC-SHA256 Credential=AKIDexample/2023-11-14/asr/tc3_request, SignedHeaders=content-type;host, ' +
      'Signature=e96bfdc827f7784a88a009472558400d1bc0c51b6d3c6f79a531c5226e873a0c',
  );
});

it('signs an upload', () => {
  const upload = {
    method: 'PUT' as const,
    host: 'bucket.storage.test',
    key: 'stu/42/r/0-7-study-3-900.wav',
    headers: { 'content-type': 'application/octet-stream' },
  };
  expect(authorizeTransfer(upload, keys, now)).toBe(
    'q-sign-algorithm=sha1&q-ak=AKIDexample&q-sign-time=1700000000;1700003600&q-key-time=1700000000;1700003600' +
      '&q-header-list=content-type;host;x-cos-security-token&q-url-param-list=' +
      '&q-signature=f8feb13465fc41414ae86f738948daae26be6d33',
  );
});

it('signs the plain values of a socket address and sends them encoded, sorted by name', () => {
  const service = { secure: true, host: 'soe.test', path: '/soe/api/1' };
  const address = signSocketAddress(service, { token: keys.token, ref_text: 'an apple', eval_mode: 1 }, keys);
  // HMAC-SHA1 of "soe.test/soe/api/1?eval_mode=1&ref_text=an apple&token=tok+en/=" by openssl.
  expect(address).toBe(
    'wss://soe.test/soe/api/1?eval_mode=1&ref_text=an%20apple&token=tok%2Ben%2F%3D&signature=mdARwAJ7ykltSKAkK39vM1EsWqE%3D',
  );
});
