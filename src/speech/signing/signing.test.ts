import { buildTC3Authorization } from './recognitionRequest';
import { buildSignedUrl, generateWebSocketSign } from './socketAddress';
import { generateAuthorization } from './storageRequest';
import { urlEncode } from './urlEncode';

const keys = { secretId: 'AKIDexample', secretKey: 'secretkeyexample', token: 'tok+en/=' };
const now = 1_700_000_000_000;

beforeEach(() => {
  jest.useFakeTimers({ now });
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
});
afterEach(() => jest.useRealTimers());

it('encodes all but letters, digits and four signs', () => {
  expect(urlEncode("~a-_.9 /!'()*é")).toBe('~a-_.9%20%2F%21%27%28%29%2A%C3%A9');
});

// These two agree with the services' own libraries.
it('signs a sentence to recognise', () => {
  const payload =
    '{"EngSerViceType":"16k_en","VoiceFormat":"wav","SourceType":1,"Data":"UklGRg==","DataLen":4}';
  const request = { service: 'asr', host: 'asrapi.test', payload, timestamp: now / 1000 };
  expect(buildTC3Authorization({ ...keys, ...request })).toBe(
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
    credentials: {
      tmpSecretId: keys.secretId,
      tmpSecretKey: keys.secretKey,
      sessionToken: keys.token,
      startTime: now / 1000,
    },
  };
  expect(generateAuthorization(upload)).toBe(
    'q-sign-algorithm=sha1&q-ak=AKIDexample&q-sign-time=1700000000;1700003600&q-key-time=1700000000;1700003600' +
      '&q-header-list=content-type;host;x-cos-security-token&q-url-param-list=' +
      '&q-signature=f8feb13465fc41414ae86f738948daae26be6d33',
  );
});

// Both signatures are HMAC-SHA1 over the plain values, made by Python's own library.
describe('the address of a socket carries its values encoded and sorted by name', () => {
  const service = (host: string, path: string) => ({ secure: true, host, path });

  it('for a scoring, with all that it leaves out', () => {
    const params = { refText: 'an apple', voiceId: 'v', ...keys };
    expect(generateWebSocketSign(params, service('soe.test', '/soe/api/1')).url).toBe(
      'wss://soe.test/soe/api/1?eval_mode=0&expired=1700003600&nonce=50000000&ref_text=an%20apple' +
        '&score_coeff=1.5&secretid=AKIDexample&sentence_info_enabled=1&server_engine_type=16k_zh&text_mode=0&timestamp=1700000000' +
        '&token=tok%2Ben%2F%3D&voice_format=0&voice_id=v&signature=uommLjl9wo3sIaIGxa0aiLohD%2B0%3D',
    );
  });

  it('for a real-time recognition, without what is blank', () => {
    const options = { needvad: 1, filterPunc: 0, convertNumMode: 1, hotwordId: '' };
    expect(buildSignedUrl(keys, options, service('asr.test', '/asr/v2/1')).url).toBe(
      'wss://asr.test/asr/v2/1?convert_num_mode=1&engine_model_type=16k_en&expired=1700003600&filter_punc=0' +
        '&needvad=1&nonce=50000000&secretid=AKIDexample&timestamp=1700000000&token=tok%2Ben%2F%3D&voice_format=1' +
        '&voice_id=1700000000000-i&signature=Ly7j%2FXrJ9SxQoTuCw7a3b2h435k%3D',
    );
  });

  it('for nobody without credentials', () => {
    expect(() => generateWebSocketSign({ refText: 'a' }, service('soe.test', '/'))).toThrow(
      'secretId 和 secretKey 是必需的',
    );
  });
});
