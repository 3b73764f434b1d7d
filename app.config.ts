import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: '穗岚书舟',
  slug: 'sorvane-app',
  scheme: 'sorvane',
  version: '1.0.0',
  orientation: 'default',
  userInterfaceStyle: 'light',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'com.sorvane.app', supportsTablet: true, buildNumber: '1' },
  android: { package: 'com.sorvane.app', versionCode: 1 },
  web: { bundler: 'metro', output: 'single' },
  // Code that several pages share comes with the first of them, not with the first download.
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
};

export default config;
