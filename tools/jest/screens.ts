// What every screen test starts from: scripted ports, and no error that passes unseen.
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { format } from 'node:util';

const platform = path.join(__dirname, '../../src/platform');

// Tests of the ports themselves want the real halves.
if (!expect.getState().testPath?.startsWith(platform + path.sep)) {
  for (const file of readdirSync(path.join(platform, 'scripted'))) {
    const port = path.parse(file).name;
    if (port.includes('.')) continue;
    jest.doMock(`@/platform/${port}`, () => jest.requireActual(`@/platform/scripted/${port}`));
  }
}

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

let errors: string[] = [];

beforeEach(() => {
  errors = [];
  // A test that expects an error puts its own spy in place of this one.
  jest.spyOn(console, 'error').mockImplementation((...args) => {
    errors.push(format(...args));
  });
});

afterEach(() => {
  expect(errors).toEqual([]);
});
