import { sentenceSignature, storageSignature } from './signatures.ts';

// Both agree with the services' own libraries.
const secretKey = 'secretkeyexample';
const timestamp = 1700000000;

it('signs the recognition of a sentence', () => {
  const body = '{"EngSerViceType":"16k_en","VoiceFormat":"wav","SourceType":1,"Data":"UklGRg==","DataLen":4}';
  expect(sentenceSignature({ host: 'asrapi.test', body, timestamp, secretKey })).toBe(
    'e96bfdc827f7784a88a009472558400d1bc0c51b6d3c6f79a531c5226e873a0c',
  );
});

it('signs an upload', () => {
  const signature = storageSignature({
    method: 'PUT',
    path: '/stu/42/r/0-7-study-3-900.wav',
    headers: {
      host: 'bucket.storage.test',
      'content-type': 'application/octet-stream',
      'x-cos-security-token': 'tok+en/=',
    },
    keyTime: `${timestamp};${timestamp + 3600}`,
    secretKey,
  });
  expect(signature).toBe('f8feb13465fc41414ae86f738948daae26be6d33');
});
