// What a build weighs: the browser's first download compressed, the phones' bytecode as it lies on the phone.
import { readdirSync, readFileSync, statSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';

const KB = 1024;
export const CEILINGS = { web: 350 * KB, android: 10 * KB * KB, ios: 10 * KB * KB };

export function bundleSizes(platform, out) {
  if (platform === 'web') {
    const page = readFileSync(path.join(out, 'index.html'), 'utf8');
    const files = [...page.matchAll(/(?:src|href)="(\/[^"]+\.(?:js|css))"/g)].map((match) =>
      path.join(out, match[1]),
    );
    const bytes = [page, ...files.map((file) => readFileSync(file))].reduce(
      (sum, part) => sum + gzipSync(part).length,
      0,
    );
    return { bytes, what: 'first download, gzip' };
  }
  const folder = path.join(out, '_expo/static/js', platform);
  const bytes = readdirSync(folder).reduce((sum, name) => sum + statSync(path.join(folder, name)).size, 0);
  return { bytes, what: 'bytecode' };
}

export const kilobytes = (bytes) =>
  bytes > 2 * KB * KB ? `${(bytes / KB / KB).toFixed(1)} MB` : `${Math.round(bytes / KB)} KB`;
