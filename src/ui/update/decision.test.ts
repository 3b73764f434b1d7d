import { decideUpdate, parseManifest, resolveUpdateDecision } from './decision';

jest.mock('@/base/settings', () => ({ TRUSTED_DOMAINS: ['maker.test'], TRUSTED_HOSTS: [] }));

const url = 'https://www.maker.test/app';
const manifest = (android: object) => parseManifest({ android: { latestVersionCode: 105, url, ...android } });
const facts = { platform: 'android' as const, currentVersionCode: 100 };

it.each([
  { name: 'a newer build', mode: 'suggest' },
  { name: 'a build that is too old', android: { minVersionCode: 101 }, mode: 'force' },
  {
    name: 'too old, and silenced before',
    android: { minVersionCode: 101 },
    dismissedVersionCode: 105,
    mode: 'force',
  },
  {
    name: 'too old, but from a store',
    android: { minVersionCode: 101 },
    installer: 'com.huawei.appmarket',
    mode: 'none',
  },
  { name: 'from a file manager', installer: 'com.android.packageinstaller', mode: 'suggest' },
  { name: 'the newest build', currentVersionCode: 105, mode: 'none' },
  { name: 'a silenced version', dismissedVersionCode: 105, mode: 'none' },
  { name: 'a version after the silenced one', dismissedVersionCode: 104, mode: 'suggest' },
])('$name: $mode', ({ name: _, android = {}, mode, ...more }) => {
  expect(decideUpdate({ ...facts, manifest: manifest(android), ...more }).mode).toBe(mode);
});

it('knows no stores on iOS', () => {
  const ios = parseManifest({ ios: { latestVersionCode: 105, url } });
  const asked = { ...facts, manifest: ios, installer: 'com.huawei.appmarket' };
  expect(decideUpdate({ ...asked, platform: 'ios' }).mode).toBe('suggest');
  expect(decideUpdate(asked).mode).toBe('none');
});

it('takes only entries that it can trust, with defaults for the rest', () => {
  expect(manifest({ changelog: ['a', 3, 'b'], sizeText: 85 })?.android).toEqual({
    latestVersionCode: 105,
    url,
    minVersionCode: 0,
    versionName: '',
    changelog: ['a', 'b'],
    sizeText: undefined,
  });
  for (const android of [
    { url: 'http://www.maker.test/app' },
    { url: 'https://evil.test/app' },
    { latestVersionCode: '105' },
  ]) {
    expect(manifest(android)).toBeUndefined();
  }
  for (const value of [null, 'text', {}, { android: 1 }]) expect(parseManifest(value)).toBeUndefined();
});

it('runs on when the manifest can not be read', async () => {
  const fetchManifest = () => Promise.reject(new Error('manifest 404'));
  expect(await resolveUpdateDecision({ ...facts, fetchManifest })).toEqual({ mode: 'none' });
});
