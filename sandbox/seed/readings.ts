import type { SentenceScore, WordScore } from '../../src/practice/results.ts';
import type { WordDefinition } from '../content/types.ts';
import { phonesOf } from '../speech/phones.ts';
import { chance } from './chance.ts';

const mean = (numbers: number[]) =>
  Math.round(numbers.reduce((sum, one) => sum + one, 0) / (numbers.length || 1));

/** Around a pupil's usual score: some sounds and words are harder than others. */
const near = (skill: number, ...place: number[]) =>
  Math.round(Math.max(20, Math.min(skill + 26 * (chance(skill, ...place) - 0.5), 100)));

/** How a word was said, sound by sound. Its score is the mean of them. */
export function wordScore({ word, base }: WordDefinition, skill: number): WordScore {
  const { us = '' } = JSON.parse(base.pronunciation || '{}') as { us?: string };
  const names = word.split(' ');
  const Words = us.split(' ').map((part, at) => ({
    Word: names[at] ?? '',
    PhoneInfos: phonesOf(part).map(({ written, stressed }, place) => ({
      Phone: written,
      PronAccuracy: near(skill, at, place, written.charCodeAt(0)),
      Stress: stressed,
      DetectedStress: stressed,
    })),
  }));
  const sounds = Words.flatMap(({ PhoneInfos }) => PhoneInfos.map(({ PronAccuracy }) => PronAccuracy));
  return { SuggestedScore: mean(sounds), Words };
}

/** How a sentence was read, word by word. Who says it by heart may forget a word. */
export function sentenceScore(sentence: string, skill: number, isRecited = false): SentenceScore {
  const words = [...sentence.matchAll(/\w+(?:'\w+)?/g)].map(([word], at) => {
    const isForgotten = isRecited && at > 0 && chance(sentence.length, skill, at) < 0.08;
    if (isForgotten) return { word, PronAccuracy: 0, PronFluency: 0 };
    return { word, PronAccuracy: near(skill, at, word.length), PronFluency: near(skill, at, word.length, 1) };
  });
  const share = (least: number) => mean(words.map((word) => (word.PronAccuracy >= least ? 100 : 0)));
  return {
    sentence,
    words,
    PronAccuracy: mean(words.map(({ PronAccuracy }) => PronAccuracy)),
    PronFluency: mean(words.map(({ PronFluency }) => PronFluency)),
    PronCompletion: share(1),
    MatchingDegree: share(70),
  };
}
