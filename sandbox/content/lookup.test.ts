/*
 * Runs the look-ups on the sample content itself, so a changed meaning or a missing audio file
 * fails here.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { words } from './index.ts';
import { meaningOf, recordingOf } from './lookup.ts';

it.each([
  ['Apple', '苹果'],
  ['like', '喜欢；像'],
  ['xyzzy', ''],
])('%s means "%s"', (word, meaning) => {
  expect(meaningOf(word, words)).toBe(meaning);
});

it('has words and sentences spoken', () => {
  for (const text of ["Can't", 'I like apples.']) {
    // `'none'` gives `join` a string for a text without a recording, as it throws on undefined.
    expect(existsSync(join(__dirname, '../static', recordingOf(text) ?? 'none'))).toBe(true);
  }
  expect(recordingOf('xyzzy')).toBeUndefined();
});
