// npm run measure: what the app costs, against its ceilings.
import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { buildFolder, exportBuild } from './bundle.mjs';
import { ensureChromium } from './chromium.mjs';
import { giveUp, installPackages, root, run } from './setup.mjs';
import { bundleSizes, CEILINGS, kilobytes, practiceSize } from './sizes.mjs';

installPackages();
const chromium = await ensureChromium();
if (!chromium.path) giveUp(chromium.advice);

console.log('Building …');
for (const platform of ['web', 'android', 'ios']) await must(exportBuild(platform));
const bare = await buildBareApp();

const rows = [];
const size = (name, bytes, ceiling, ratio) =>
  rows.push({ name, value: kilobytes(bytes), ceiling: kilobytes(ceiling), ok: bytes <= ceiling, ratio });
const sizeOf = (platform, out = buildFolder(platform)) => bundleSizes(platform, out).bytes;
const web = sizeOf('web');
size('First download of the browser build, gzip', web, CEILINGS.web, web / sizeOf('web', bare));
size(
  'Download of a lesson before its first exercise, gzip',
  practiceSize(buildFolder('web')),
  CEILINGS.practice,
);
size('Bytecode of the Android build', sizeOf('android'), CEILINGS.android);
size('Bytecode of the iOS build', sizeOf('ios'), CEILINGS.ios);

console.log('Measuring in Chromium …');
const results = path.join(root, '.cache', 'measured.json');
await must(run('node', ['tools/measure/browser.ts', bare, results], { env: { CHROMIUM: chromium.path } }));
rows.push(...JSON.parse(readFileSync(results, 'utf8')));

const width = Math.max(...rows.map(({ name }) => name.length));
console.log(
  `\n  ${'What'.padEnd(width)}  ${'Measured'.padStart(10)}  ${'Ceiling'.padStart(9)}  Against a bare app`,
);
for (const { name, value, ceiling, ok, ratio } of rows) {
  const against = ratio ? `${ratio.toFixed(1)} ×` : '';
  console.log(
    `${ok ? '✓' : '✗'} ${name.padEnd(width)}  ${value.padStart(10)}  ${ceiling.padStart(9)}  ${against}`.trimEnd(),
  );
}

/** The same stack without the app: a text, and a list. */
async function buildBareApp() {
  const folder = path.join(root, '.cache', 'bare');
  const out = path.join(root, '.cache', 'bare-web');
  mkdirSync(folder, { recursive: true });
  copyFileSync(path.join(root, 'tools/measure/bare.tsx'), path.join(folder, 'index.tsx'));
  copyFileSync(path.join(root, 'tools/measure/bare.metro.js'), path.join(folder, 'metro.config.js'));
  writeFileSync(
    path.join(folder, 'package.json'),
    '{ "name": "bare", "version": "1.0.0", "main": "index.tsx" }\n',
  );
  const config = {
    name: 'bare',
    slug: 'bare',
    platforms: ['web'],
    web: { bundler: 'metro', output: 'single' },
  };
  writeFileSync(path.join(folder, 'app.json'), JSON.stringify({ expo: config }));
  await must(run('expo', ['export', '--platform', 'web', '--output-dir', out], { cwd: folder }));
  return out;
}

async function must(running) {
  const { ok, output } = await running;
  if (!ok) giveUp(output.trim());
}
