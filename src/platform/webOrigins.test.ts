import { opensInside } from './webOrigins';

const originWhitelist = ['https://maker.test', 'https://*.maker.test'];
const site = { source: { uri: 'http://127.0.0.1:8787/site/' }, originWhitelist };
const film = { source: { uri: 'https://film.test/v/1' }, originWhitelist: ['https://*', 'http://*'] };
const text = { source: { html: '<p>条款</p>' } };

it.each([
  { from: site, to: 'http://127.0.0.1:8787/site/news', opens: true },
  { from: site, to: 'https://MAKER.test:8443/?a=1', opens: true },
  { from: site, to: 'https://www.maker.test/', opens: true },
  { from: site, to: 'https://maker.test.evil.test/', opens: false },
  { from: site, to: 'https://notmaker.test/', opens: false },
  { from: site, to: 'https://evil.test/#.maker.test', opens: false },
  { from: site, to: 'http://www.maker.test/', opens: false },
  { from: site, to: 'weixin://pay', opens: false },
  { from: film, to: 'http://player.test/1', opens: true },
  { from: film, to: 'file:///data/app.db', opens: false },
  { from: film, to: 'intent://pay#Intent;end', opens: false },
  { from: text, to: 'about:blank', opens: true },
  { from: text, to: 'https://maker.test/', opens: false },
  { from: text, to: 'mailto:a@maker.test', opens: false },
])('a web view follows $to: $opens', ({ from, to, opens }) => {
  expect(opensInside(to, from)).toBe(opens);
});
