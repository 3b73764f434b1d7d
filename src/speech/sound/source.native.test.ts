import { getFileUrl } from '@/base/files';
import type * as source from './source';

const stored = 'stu/42/r/x.wav';

function resolveOn(os: 'ios' | 'android') {
  let resolve: typeof source.resolveRecordingSoundSource | undefined;
  jest.isolateModules(() => {
    require('@/platform/device').device.os = os;
    resolve = require('./source').resolveRecordingSoundSource;
  });
  return resolve!;
}

it.each<{ os?: 'ios' | 'android'; recording: string; url: string; basePath: string }>([
  { recording: '', url: '', basePath: '' },
  { recording: stored, url: getFileUrl(stored), basePath: '' },
  { recording: 'https://files.test/x.wav', url: 'https://files.test/x.wav', basePath: '' },
  { recording: 'file:///a/x.wav', url: 'file:///a/x.wav', basePath: '' },
  { recording: 'recording_1700_ab.wav', url: 'recording_1700_ab.wav', basePath: '/Documents' },
  { recording: '/data/files/x.wav', url: '/data/files/x.wav', basePath: '' },
  { os: 'ios', recording: '/app/7F/Documents/a/x.wav', url: 'a/x.wav', basePath: '/Documents' },
  { os: 'ios', recording: '/tmp/x.wav', url: 'x.wav', basePath: '/Documents' },
])('plays "$recording" from where it lies', ({ os = 'android', recording, url, basePath }) => {
  expect(resolveOn(os)(recording)).toEqual({ url, basePath });
});

it('asks a given storage for a fresh copy', () => {
  jest.useFakeTimers({ now: 1700 });
  expect(resolveOn('android')('a/x.wav', { cloudBaseUrl: 'https://files.test' }).url).toBe(
    'https://files.test/a/x.wav?t=1700',
  );
});
