import {
  extractHost,
  isTrustedAppUrl,
  resolveWebviewUrl,
  WEBVIEW_ORIGIN_WHITELIST,
} from './trustedAddresses';

const home = 'https://www.maker.test/';

jest.mock('@/base/settings', () => ({
  TRUSTED_DOMAINS: ['maker.test', 'apple.test'],
  TRUSTED_HOSTS: ['files.cloud.test', 'api.cloud.test', 'api-dev.cloud.test'],
  WEBVIEW_FALLBACK_URL: 'https://www.maker.test/',
}));

it.each([
  ['https://www.maker.test/app?v=1', true],
  ['  HTTPS://WWW.MAKER.TEST:8443/a ', true],
  ['https://files.cloud.test/a.apk', true],
  ['http://www.maker.test/', false],
  ['https://notmaker.test/', false],
  ['https://x.files.cloud.test/', false],
  ['https://ai.cloud.test/', false],
  ['https://a@www.maker.test/', false],
  ['https://www.maker.test/a b', false],
  ['https://evil.test\\.maker.test/', false],
  ['https://www.maker.test/\u0007', false],
  [undefined, false],
])('an update comes from %s: %s', (address, trusted) => {
  expect(isTrustedAppUrl(address)).toBe(trusted);
});

it.each([
  { address: 'https://www.maker.test/news', shown: 'https://www.maker.test/news' },
  { address: 'https%3A%2F%2Fwww.maker.test%2Fnews%3Fa%3D1', shown: 'https://www.maker.test/news?a=1' },
  { address: 'https%3A%2F%2Fwww.maker.test%2', shown: home },
  { address: 'www.maker.test/news', shown: 'https://www.maker.test/news' },
  { address: '//www.maker.test/news', shown: 'https://www.maker.test/news' },
  { address: 'https:\\\\www.maker.test\\news', shown: 'https://www.maker.test/news' },
  { address: 'http://www.maker.test/news', shown: home },
  { address: 'javascript://www.maker.test/%0aalert(1)', shown: home },
  { address: 'https://www.maker.test@evil.test/', shown: home },
  { address: 'https://evil.test\\@www.maker.test/', shown: home },
  { address: '5', shown: home },
  { address: '', shown: home },
])('the web page for "$address" is $shown', ({ address, shown }) => {
  expect(resolveWebviewUrl(address)).toBe(shown);
});

it('reads the host behind user names and before ports', () => {
  expect(extractHost('https://a@b@Evil.test:80?x')).toBe('evil.test');
  expect(extractHost('http://maker.test')).toBe('');
});

it('lists what the web view may open', () => {
  expect(WEBVIEW_ORIGIN_WHITELIST).toEqual([
    'https://maker.test',
    'https://*.maker.test',
    'https://apple.test',
    'https://*.apple.test',
    'https://files.cloud.test',
    'https://api.cloud.test',
    'https://api-dev.cloud.test',
  ]);
});
