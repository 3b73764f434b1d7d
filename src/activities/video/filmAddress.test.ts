import { normalizeVideoUri } from './filmAddress';

it.each([
  { text: ' www.example.test/v/1 ', address: 'https://www.example.test/v/1' },
  { text: 'HTTP://example.test', address: 'HTTP://example.test' },
  { text: 'file:///data/app.db', address: 'https://file:///data/app.db' },
  { text: '   ', address: '' },
  { text: undefined, address: '' },
])('shows "$text" from "$address"', ({ text, address }) => {
  expect(normalizeVideoUri(text)).toBe(address);
});
