/** Plain rules run in Node, screens and phone halves as on an iPhone, browser halves in a browser's DOM. */
const alias = {
  '^@/(.*)$': '<rootDir>/src/$1',
  '^lucide/dist/esm/icons/.*$': '<rootDir>/tools/jest/icon.ts',
};
/** The native projects of `npm test` lie there, with a package.json of the same name. */
const modulePathIgnorePatterns = ['<rootDir>/.cache/'];
const setUp = ['<rootDir>/tools/jest/timers.ts', '<rootDir>/tools/jest/engine.ts'];
const ignore = ['/node_modules/', '/e2e/', '/android/', '/ios/', '/dist/', '/.cache/'];

/** Packages that come as ES modules only are turned into what Jest reads. */
const { transformIgnorePatterns } = require('jest-expo/ios/jest-preset');
const withNoble = transformIgnorePatterns.map((pattern) => pattern.replace('(?!(', '(?!(@noble|'));

module.exports = {
  // A screen's first test also loads its modules, which takes long on a busy machine.
  testTimeout: 30_000,
  projects: [
    {
      displayName: 'rules',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{src,sandbox,tools}/**/*.test.ts'],
      testPathIgnorePatterns: [...ignore, '\\.(native|web)\\.test\\.ts$'],
      transform: {
        '\\.[jt]sx?$': [
          'babel-jest',
          {
            presets: ['expo/internal/babel-preset'],
            caller: { name: 'metro', bundler: 'metro', platform: 'web' },
          },
        ],
      },
      // These come as ES modules only.
      transformIgnorePatterns: ['/node_modules/(?!@noble/)'],
      modulePathIgnorePatterns,
      moduleNameMapper: alias,
      setupFilesAfterEnv: setUp,
    },
    {
      displayName: 'screens',
      preset: 'jest-expo/ios',
      testMatch: ['<rootDir>/src/**/*.test.tsx', '<rootDir>/src/**/*.native.test.ts'],
      testPathIgnorePatterns: [...ignore, '\\.web\\.test\\.tsx?$'],
      transformIgnorePatterns: withNoble,
      modulePathIgnorePatterns,
      moduleNameMapper: { ...alias, '^@shopify/flash-list$': '<rootDir>/tools/jest/FlashList.tsx' },
      setupFilesAfterEnv: [...setUp, '<rootDir>/tools/jest/screens.ts'],
    },
    {
      displayName: 'browser',
      preset: 'jest-expo/web',
      testMatch: ['<rootDir>/src/**/*.web.test.{ts,tsx}'],
      testPathIgnorePatterns: ignore,
      modulePathIgnorePatterns,
      moduleNameMapper: alias,
    },
  ],
};
