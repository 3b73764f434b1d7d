import { readJson } from '@/base/json';
import { randomSort } from '@/base/lists';
import type { KidMatchOption, MatchOption, PictureOption } from '@/practice/results';
import {
  matchCorrectOption,
  picturePath,
  type WordDefinition,
  type WordExample,
} from '@/practice/word/definitions';

const shuffled = new WeakMap<WordDefinition, object[]>();

/** Shuffles a word's options once: they stand as they did when the pupil comes back to it. */
function once<Option extends object>(definition: WordDefinition, make: () => Option[]): Option[] {
  const known = shuffled.get(definition) as Option[] | undefined;
  const options = known ?? randomSort(make());
  shuffled.set(definition, options);
  return options;
}

const othersOf = ({ randomWords = [] }: WordDefinition) =>
  randomWords.map(({ word, pic, picExample }) => {
    const { pos = '', zh = '' } = readJson<WordExample>(picExample).picDefinition ?? {};
    return { word, pic, pos, zh };
  });

export const matchOptions = (definition: WordDefinition): MatchOption[] =>
  once(definition, () => [
    { ...matchCorrectOption(definition), word: definition.word },
    ...othersOf(definition).map(({ word, pos, zh }) => ({ unit: pos, meaning: zh, word })),
  ]);

export const kidMatchOptions = (definition: WordDefinition): KidMatchOption[] =>
  once(definition, () => [
    ...othersOf(definition).map(({ word, zh }) => ({ word, chinese: zh, selected: false, isCorrect: false })),
    { word: definition.word, chinese: definition.unitMeaning ?? '', selected: false, isCorrect: true },
  ]);

/** Where the word's own picture lies. */
export const ownPicture = ({ base }: WordDefinition) => picturePath(base?.pic, 1);

/** Two pictures, or none when there is nothing to confuse the word's own with. */
export function pictureOptions(definition: WordDefinition): PictureOption[] {
  const [other] = othersOf(definition);
  if (!other) return [];
  return once(definition, () => [
    { src: ownPicture(definition), zh: definition.unitMeaning ?? '', isErrImg: false },
    { src: picturePath(other.pic, 1), zh: other.zh, isErrImg: false },
  ]);
}
