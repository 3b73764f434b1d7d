import { readJson } from '@/base/json';
import { randomSort } from '@/base/lists';
import type { KidMatchOption, MatchOption, PictureOption } from '@/practice/results';
import {
  matchCorrectOption,
  picturePath,
  sensesOf,
  splitMeaning,
  type WordDefinition,
  type WordExample,
  wordMeaning,
} from '@/practice/word/definitions';

const shuffled = new WeakMap<WordDefinition, object[]>();

/** Shuffles a word's options once: they stand as they did when the pupil comes back to it. */
function once<Option extends object>(definition: WordDefinition, make: () => Option[]): Option[] {
  const known = shuffled.get(definition) as Option[] | undefined;
  const options = known ?? randomSort(make());
  shuffled.set(definition, options);
  return options;
}

/**
 * "妈妈" and "母亲" of "n. 妈妈；母亲（口语）": what stands in brackets is said of many words. Without its dots "在……里" is one
 * meaning; cut at them it would share "在" with "在……上".
 */
const meaningsIn = (text: string) => text.replace(/[（(].*?[）)]|[….]/g, '').match(/[\u4e00-\u9fff]+/g) ?? [];

/**
 * Words to confuse the asked one with. Units teach "mum" and "mother" together, and "orange" twice: of one meaning, and of
 * one word, only one is shown.
 */
function othersOf(definition: WordDefinition) {
  const senses = sensesOf(definition).flatMap((sense) => sense.definition ?? []);
  const known = [wordMeaning(definition), ...senses.map(({ zh = '' }) => zh)].flatMap(meaningsIn);
  const taken = new Set([definition.word, ...known]);
  return (definition.randomWords ?? []).flatMap(({ word, pic, picExample }) => {
    const { pos = '', zh = '' } = readJson<WordExample>(picExample).picDefinition ?? {};
    const names = [word, ...meaningsIn(zh)];
    if (names.some((name) => taken.has(name))) return [];
    for (const name of names) taken.add(name);
    return [{ word, pic, pos, zh: splitMeaning(zh).meaning }];
  });
}

export const matchOptions = (definition: WordDefinition): MatchOption[] =>
  once(definition, () => [
    { ...matchCorrectOption(definition), word: definition.word },
    // Without an example nothing is known of what a word means.
    ...othersOf(definition).flatMap(({ word, pos, zh }) => (zh ? { unit: pos, meaning: zh, word } : [])),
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
  const others = othersOf(definition);
  const other = others.find(({ pic }) => pic) ?? others[0];
  if (!other) return [];
  return once(definition, () => [
    { src: ownPicture(definition), zh: definition.unitMeaning ?? '', isErrImg: false },
    { src: picturePath(other.pic, 1), zh: other.zh, isErrImg: false },
  ]);
}
