import { readFileSync } from 'node:fs';
import path from 'node:path';

jest.mock('expo/metro-config', () => ({ getDefaultConfig: () => ({ transformer: {}, resolver: {} }) }));
jest.mock('./patch.mjs', () => ({ hasPatched: false }));

const example = readFileSync(path.join(__dirname, '../settings.example.env'), 'utf8');
const filledIn = [...example.matchAll(/^(EXPO_PUBLIC_\w+)=(.*)$/gm)].map(([, name, value]) => [
  name,
  value || 'x',
]);

function build(changed: Record<string, string>) {
  jest.replaceProperty(process, 'env', {
    ...process.env,
    NODE_ENV: 'production',
    ...Object.fromEntries(filledIn),
    ...changed,
  });
  jest.isolateModules(() => require('../metro.config'));
}

afterEach(() => jest.restoreAllMocks());

it.each([
  { API_BASE: '' },
  { API_BASE: 'http://api.example.com/' },
  { AI_BASE: 'https://ai.example.com' },
  { TRUSTED_HOSTS: 'files.example.com, api.example.com' },
  { STORAGE_HOST: 'https://files.example.com' },
])('stops a production build with %j', (wrong) => {
  const [[name, value] = ['', '']] = Object.entries(wrong);
  expect(() => build({ [`EXPO_PUBLIC_${name}`]: value })).toThrow(`EXPO_PUBLIC_${name} must`);
});

it('builds with settings like those of the example, and with the sandbox', () => {
  build({});
  build({ EXPO_PUBLIC_API_BASE: 'http://127.0.0.1:8787/' });
});
