/**
 * Writes down which characters are letters and which are numbers, so that every phone agrees on what a word is:
 *
 *   npx node tools/unicode.ts
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

const VERSION = '17.0';
if (process.versions.unicode !== VERSION) {
  throw new Error(`This Node knows Unicode ${process.versions.unicode}; the app counts by ${VERSION}.`);
}

/** Ranges of code points, in hexadecimal: "41-5a 61-7a aa". */
function rangesOf(category: RegExp): string {
  const ranges: number[][] = [];
  for (let code = 0; code <= 0x10ffff; code++) {
    if (!category.test(String.fromCodePoint(code))) continue;
    const last = ranges.at(-1);
    if (last?.at(-1) === code - 1) last[1] = code;
    else ranges.push([code]);
  }
  return ranges.map((range) => range.map((code) => code.toString(16)).join('-')).join(' ');
}

const lines = [
  `// Written by tools/unicode.ts from Unicode ${VERSION}: ranges of code points, in hexadecimal.`,
  `export const letterRanges =\n  '${rangesOf(/\p{L}/u)}';`,
  `export const numberRanges =\n  '${rangesOf(/\p{N}/u)}';`,
];
writeFileSync(join(import.meta.dirname, '../src/base/english/unicode.ts'), `${lines.join('\n')}\n`);
