// Builds of the app with the sandbox's settings, each in dist/PLATFORM.
import path from 'node:path';
import { sandboxSettings } from './env.mjs';
import { root, run } from './setup.mjs';

export const buildFolder = (platform) => path.join(root, 'dist', platform);

export const exportBuild = (platform) =>
  run('expo', ['export', '--platform', platform, '--output-dir', buildFolder(platform)], {
    env: { ...sandboxSettings(8787), EXPO_NO_DOTENV: '1' },
  });
