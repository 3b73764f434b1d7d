import { URL as PhoneUrl } from 'whatwg-url-minimum';
import {
  isTrustedAppUrl,
  readTrustedAddress,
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
  ['https://files.cloud.test/新版.apk', true],
  ['http://www.maker.test/', false],
  ['https://notmaker.test/', false],
  ['https://x.files.cloud.test/', false],
  ['https://ai.cloud.test/', false],
  ['https://www.maker.test/@a', false],
  ['https://www.maker.test/a b', false],
  ['https://www.maker.test\\a', false],
  [undefined, false],
])('an update comes from %s: %s', (address, trusted) => {
  expect(isTrustedAppUrl(address)).toBe(trusted);
});

// Phones bring a class of their own to read addresses.
describe.each([
  { place: 'a browser', reader: URL },
  { place: 'a phone', reader: PhoneUrl },
])('in $place', ({ reader }) => {
  beforeAll(() => {
    globalThis.URL = reader as typeof URL;
  });

  it.each([
    { address: 'https://www.maker.test/news', shown: 'https://www.maker.test/news' },
    { address: 'https%3A%2F%2Fwww.maker.test%2Fnews%3Fa%3D1', shown: 'https://www.maker.test/news?a=1' },
    { address: 'www.maker.test/新 闻?@', shown: 'https://www.maker.test/%E6%96%B0%20%E9%97%BB?@' },
    { address: '//www.maker.test/news', shown: 'https://www.maker.test/news' },
    { address: 'https:\\\\www.maker.test\\news', shown: 'https://www.maker.test/news' },
    { address: 'https://www。maker．test/', shown: home },
    { address: 'https%3A%2F%2Fwww.maker.test%2', shown: home },
    { address: 'http://www.maker.test/news', shown: home },
    { address: 'javascript://www.maker.test/%0aalert(1)', shown: home },
    { address: '5', shown: home },
    { address: '', shown: home },
  ])('the web page for "$address" is $shown', ({ address, shown }) => {
    expect(resolveWebviewUrl(address)).toBe(shown);
  });

  it.each([
    'https://\nwww.maker.test:x@evil.test/',
    'https://\twww.maker.test\t:x@evil.test/',
    'ht\ntps://evil.test/.maker.test',
    'https://evil.test\n/.maker.test/',
    'https://www.maker.test@evil.test/',
    'https://a:b@www.maker.test/',
    'https://evil.test\\@www.maker.test/',
    'https://evil.test\\.maker.test/',
    'https:/evil.test/.maker.test/',
    'https:evil.test#.maker.test',
    'https:///evil.test?.maker.test',
    'https://evil.test%2F.maker.test/',
    'https://evil.test／.maker.test/',
    'https://evil。test/.maker.test/',
    'https://evil.test℀.maker.test/',
    'https://evil.test:80.maker.test/',
    'https%3A%2F%2F%0Awww.maker.test%3Ax%40evil.test%2F',
    'https%253A%252F%252Fevil.test%252F.maker.test',
  ])('refuses %j', (address) => {
    expect(readTrustedAddress(address)).toBe('');
    expect(resolveWebviewUrl(address)).toBe(home);
  });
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
