import { readLink } from './links';

jest.mock('@/base/settings', () => ({
  WECHAT_APP_ID: 'wx0123',
  TRUSTED_HOSTS: ['files.maker.test', 'www.maker.test'],
  TRUSTED_DOMAINS: [],
}));

const site = 'https://www.maker.test';

it.each([
  { address: `${site}/app/game?giveId=12&giveLv=2`, path: '/game', params: { giveId: 12, giveLv: 2 } },
  { address: `${site}/app/report/`, path: '/report' },
  { address: `${site}/app/game/index`, path: '/game' },
  { address: `${site}/app`, path: '/' },
  { address: 'sorvane:///wordbank?a=1&a=2', path: '/wordbank', params: { a: 2 } },
  {
    address: `${site}/x?flag=true&n=-3&d=-2.50&s=abc&z=007&e=1e3&p=%2B1&t=True&b={x&l=[1]&o={%22a%22:1}`,
    path: '/x',
    params: {
      flag: true,
      n: -3,
      d: -2.5,
      s: 'abc',
      z: 7,
      e: '1e3',
      p: '+1',
      t: 'True',
      b: '{x',
      l: [1],
      o: { a: 1 },
    },
  },
  {
    address: `${site}/practice?params=${encodeURIComponent('{"upId":5,"sourceTab":"study"}')}`,
    path: '/practice',
    params: { params: { upId: 5, sourceTab: 'other' } },
  },
  {
    address: `${site}/app/game/chat?card={"name":"Rex","prompt":"Lie."}&x=1`,
    path: '/game/chat',
    params: { x: 1 },
  },
  { address: `${site}/app/studyGuide/2/?nickname=Rex`, path: '/studyGuide/2' },
  {
    address: `${site}/webview?title=a&url=https%3A%2F%2Fwww.maker.test%2Fnews%3Fback%3Dhttps%253A%252F%252Fx.test`,
    path: '/webview',
    params: { title: 'a', url: 'https://www.maker.test/news?back=https%3A%2F%2Fx.test' },
  },
  {
    address: `${site}/course?tbId=5&image=books/5.png`,
    path: '/course',
    params: { tbId: 5, image: 'books/5.png' },
  },
  {
    address: `${site}/video?url={"toString":5}`,
    path: '/video',
    params: { url: { toString: 5 } },
  },
  { address: `${site}/video?url=films/a.mp4`, path: '/video', params: { url: 'films/a.mp4' } },
  {
    address: `${site}/video?url=https%3A%2F%2Ffiles.maker.test/a.mp4`,
    path: '/video',
    params: { url: 'https://files.maker.test/a.mp4' },
  },
])('$address opens $path', ({ address, path, params }) => {
  expect(readLink(address)).toEqual({ path, params });
});

const storage = 'https://files.maker.test';

it.each([
  'https://evil.test/a.mp4',
  'https://\nfiles.maker.test:x@evil.test/a.mp4',
  'stu/2005/a.mp4',
  'photobook/2005/a.jpg',
  '/stu/2005/a.mp4',
  '..//films/../stu/2005/a.mp4',
  '\\stu\\2005\\a.mp4',
  's\ntu/2005/a.mp4',
  '%73tu%2f2005/a.mp4?%ff',
  `${storage}/stu/2005/a.mp4`,
  `${storage}/%73tu/2005/a.html`,
  `${storage}\\stu/2005/a.html`,
])('shows no %j that a link brings, however often it is encoded', (address) => {
  const [once, twice] = [encodeURIComponent(address), encodeURIComponent(encodeURIComponent(address))];
  for (const value of [once, twice]) {
    const book = encodeURIComponent(`{"tbId":5,"image":${JSON.stringify(decodeURIComponent(value))}}`);
    expect(readLink(`${site}/video?url=${value}`)?.params).toBeUndefined();
    expect(readLink(`${site}/webview?url=${value}`)?.params).toBeUndefined();
    expect(readLink(`${site}/course?image=${value}&tbId=5`)?.params).toEqual({ tbId: 5 });
    expect(readLink(`${site}/course?d=${book}`)?.params).toEqual({ d: { tbId: 5 } });
    expect(readLink(`${site}/course?d=${encodeURIComponent(book)}`)?.params).toEqual({ d: { tbId: 5 } });
  }
});

it('passes over what is no link', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(readLink('no address')).toBeUndefined();
  expect(warn).toHaveBeenCalledWith('Invalid URL received for deep link:', 'no address');
  // WeChat's answers to a sign-in.
  expect(readLink('wx0123://oauth?code=1&state=2')).toBeUndefined();
  expect(readLink(`${site}/app/wx0123/oauth?code=1`)).toBeUndefined();
});
