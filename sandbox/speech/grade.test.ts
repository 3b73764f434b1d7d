import { readFileSync } from 'node:fs';
import { gradeReading } from './grade.ts';
import { readReference } from './reference.ts';
import { findVoice, samplesOf } from './voice.ts';

const fixture = (name: string) => samplesOf(readFileSync(`e2e/fixtures/${name}.wav`));

function grade(samples: Int16Array, refText: string) {
  const voice = findVoice(samples);
  return (
    voice &&
    gradeReading(
      voice,
      readReference(refText, () => undefined),
    )
  );
}

it('hears nothing in silence', () => {
  expect(grade(fixture('silence'), 'apple')).toBeUndefined();
});

it('scores a spoken word phone by phone', () => {
  const result = grade(fixture('apple'), '{::cmd{F_IPA=true}}ˈæpəl');
  expect(result?.SuggestedScore).toBeGreaterThan(80);
  expect(result?.Words[0]?.PhoneInfos.map(({ Phone, Stress }) => [Phone, Stress])).toEqual([
    ['æ', true],
    ['p', false],
    ['ə', false],
    ['l', false],
  ]);
});

it('leaves out the words that the sound is too short for', () => {
  const result = grade(fixture('apple'), 'The cat and the dog are in the garden.');
  expect(result?.Words.map(({ MatchTag }) => MatchTag)).toEqual([0, 0, 0, 0, 2, 2, 2, 2, 2]);
  expect(result?.Words.map(({ ReferenceWord }) => ReferenceWord)).toContain('the_1');
  expect(result?.SuggestedScore).toBeLessThan(75);
});

it('gives a whisper less than a clear voice', () => {
  const whisper = fixture('apple').map((sample) => sample / 12);
  expect(grade(whisper, 'apple')?.SuggestedScore).toBeLessThan(
    (grade(fixture('apple'), 'apple')?.SuggestedScore ?? 0) - 10,
  );
});
