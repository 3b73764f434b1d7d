// The browser of the journeys: a setting, one on PATH, or Debian's own package.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, statSync } from 'node:fs';
import path from 'node:path';
import { run } from './setup.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const PACKAGES = ['chromium', 'fonts-noto-cjk'];

/**
 * The setting wins and is returned without looking at the disk. After it, folder order beats name
 * order: google-chrome in an earlier PATH folder is taken before chromium in a later one.
 */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const folder of (process.env.PATH ?? '').split(path.delimiter)) {
    for (const name of NAMES) {
      const file = path.join(folder, name);
      try {
        accessSync(file, constants.X_OK);
        // Folders can pass the X_OK test too, so the entry must also be a regular file. A missing
        // entry throws in accessSync and the search goes on.
        if (statSync(file).isFile()) return file;
      } catch {
        // Not here.
      }
    }
  }
  const mac = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';
  return existsSync(mac) ? mac : undefined;
}

/** Gives the browser's path, or the one command that brings it. */
export async function ensureChromium() {
  const found = findChromium();
  if (found) return { path: found };
  const command = `apt-get install -y ${PACKAGES.join(' ')}`;
  // Without apt-get, spawnSync doesn't throw but gives a null status, which counts as not Debian.
  const debian = spawnSync('apt-get', ['--version']).status === 0;
  if (!debian) return { advice: 'install Chromium, or name it with CHROMIUM=/path/to/chromium npm test' };
  // Where getuid doesn't exist the result is undefined, which also leads to advice and not to an
  // installation.
  if (process.getuid?.() !== 0) return { advice: `install Chromium with: sudo ${command}` };
  console.log('Installing Chromium (once) …');
  const env = { DEBIAN_FRONTEND: 'noninteractive' };
  await run('apt-get', ['update'], { env });
  // A new machine may still be installing something itself.
  const patiently = ['-o', 'DPkg::Lock::Timeout=300'];
  const { ok, output } = await run(
    'apt-get',
    ['install', '-y', '--no-install-recommends', ...patiently, ...PACKAGES],
    { env },
  );
  if (!ok) console.log(output.trim().split('\n').slice(-5).join('\n'));
  // A second search decides the outcome, not the exit state of apt-get.
  const path_ = findChromium();
  return path_ ? { path: path_ } : { advice: `Chromium did not install; try: ${command}` };
}
