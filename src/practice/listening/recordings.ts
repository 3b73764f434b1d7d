import type { ListenTrackMeta } from './player';

/** One sound of a queue, with the sentences or the word that are heard in it. */
export interface Recording {
  track: ListenTrackMeta;
  /** How long each of its sentences is, in ms; 0 while unknown. */
  sentences: readonly number[];
  /** How long the whole is, in ms, where that is known apart from its sentences. */
  length?: number;
  /** How often it is heard before the next one: once unless told. */
  times?: number;
  /** Where it begins when it is heard again, in ms. */
  anew?: number;
}

/** As much of a text as a phone's lock screen has room for. */
export const lockScreenLine = (text: string) => text.trim().slice(0, 48);

/** The first tone of a sentence comes a little after its beginning, in ms. */
const LEAD = 100;

const sum = (numbers: readonly number[]) => numbers.reduce((total, each) => total + each, 0);

/** How long a recording is, as far as that is known before it loads. */
export const lengthOf = ({ length = 0, sentences }: Recording) => Math.max(length, sum(sentences));

/** How long so many recordings of a queue last, from its beginning. */
export const lengthOfAll = (queue: readonly Recording[], lengths: readonly number[], count = queue.length) =>
  sum(queue.slice(0, count).map(({ times = 1 }, i) => times * (lengths[i] ?? 0)));

/** The number of the sentence, among all of the queue, that is heard at a place of a recording. */
export function sentenceAt(queue: readonly Recording[], recording: number, position: number) {
  const first = sum(queue.slice(0, recording).map(({ sentences }) => sentences.length));
  const { sentences = [] } = queue[recording] ?? {};
  if (sentences.length === 1) return first;
  let end = 0;
  const inside = sentences.findIndex((length) => {
    end += length;
    return position < end;
  });
  return inside < 0 ? undefined : first + inside;
}

/** The recording in which a sentence of the queue is heard, and where it begins there. */
export function placeOf(queue: readonly Recording[], sentence: number) {
  let before = sentence;
  for (const [recording, { sentences }] of queue.entries()) {
    if (before < sentences.length) {
      const isAlone = sentences.length === 1;
      return { recording, position: isAlone ? 0 : LEAD + sum(sentences.slice(0, before)) };
    }
    before -= sentences.length;
  }
}
