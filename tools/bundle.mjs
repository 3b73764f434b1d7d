// Builds of the app with the sandbox's settings, each in dist/PLATFORM.
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { sandboxSettings } from './env.mjs';
import { root, run } from './setup.mjs';

export const buildFolder = (platform) => path.join(root, 'dist', platform);

export const exportBuild = (platform) =>
  run('expo', ['export', '--platform', platform, '--output-dir', buildFolder(platform)], {
    env: { ...sandboxSettings(8787), EXPO_NO_DOTENV: '1' },
  });

/** What the phones' engine lacks. Tests do without it, too (tools/jest/engine.ts), but no test runs every line. */
const LACKING =
  /fromAsync|toSorted|withResolvers|PluralRules|RelativeTimeFormat|DisplayNames|ListFormat|Segmenter/g;

/** Names of built-ins in a phone's build on which it would crash. */
export function lackingNames(platform) {
  const folder = path.join(buildFolder(platform), '_expo/static/js', platform);
  const bytecode = readdirSync(folder).map((name) => readFileSync(path.join(folder, name), 'latin1'));
  return [...new Set(bytecode.join().match(LACKING))].join(', ');
}
