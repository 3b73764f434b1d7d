import type { ReferenceWord } from './reference.ts';
import { meanLevel, type Voice } from './voice.ts';

interface PhoneInfo {
  Phone: string;
  PronAccuracy: number;
  Stress: boolean;
  DetectedStress: boolean;
}

export interface WordResult {
  Word: string;
  /** Tells two equal words of a text apart by a number after "_". */
  ReferenceWord: string;
  /** 0 read, 2 left out. */
  MatchTag: number;
  /** 0 to 100, or -1 for a word that was left out. */
  PronAccuracy: number;
  /** 0 to 1, or -1. */
  PronFluency: number;
  PhoneInfos: PhoneInfo[];
}

export interface PronunciationResult {
  SuggestedScore: number;
  PronAccuracy: number;
  PronFluency: number;
  PronCompletion: number;
  Words: WordResult[];
}

export const NOTHING_HEARD: PronunciationResult = {
  SuggestedScore: 0,
  PronAccuracy: -1,
  PronFluency: 0,
  PronCompletion: 0,
  Words: [],
};

/** Nobody reads faster than this; speech that is shorter left words out. */
const FASTEST_SYLLABLE_MS = 110;
const SLOWEST_SYLLABLE_MS = 450;
/** Speech below this is too quiet to be sure of, in decibels relative to full scale. */
const CLEAR_LEVEL = -32;
const BEST = 94;

/**
 * Grades a reading by what the sound tells without knowing the words: whether it is long enough for the text, how
 * loud it is, as a whole and word by word, how steady, and how long its pauses are. The same sound always gets the
 * same scores.
 */
export function gradeReading(voice: Voice, reference: ReferenceWord[]): PronunciationResult {
  const syllables = reference.reduce((sum, word) => sum + word.syllables, 0);
  const pace = voice.spokenMs / syllables;
  const heardSyllables = pace < FASTEST_SYLLABLE_MS ? voice.spokenMs / FASTEST_SYLLABLE_MS : syllables;
  const loudness = Math.min((voice.level - CLEAR_LEVEL) * 2, 0);
  const slowness = Math.max((pace - SLOWEST_SYLLABLE_MS) / 20, 0);
  const fluency = fluencyOf(voice, slowness);

  let reached = 0;
  const words = reference.map(({ text, phones, syllables: own }, at): WordResult => {
    const name = referenceName(reference, at);
    const [start, end] = [reached / heardSyllables, (reached + own) / heardSyllables];
    reached += own;
    // Half a syllable of grace: estimates are never exact.
    if (reached > heardSyllables + 0.5) return leftOut(text, name);
    const accuracy = clamp(BEST + loudness - slowness + emphasis(voice, start, end));
    return {
      Word: text,
      ReferenceWord: name,
      MatchTag: 0,
      PronAccuracy: accuracy,
      PronFluency: fluency,
      PhoneInfos: phones.map(({ phone, stressed }, place) => {
        const step = (end - start) / phones.length;
        const offset = emphasis(voice, start + place * step, start + (place + 1) * step);
        return {
          Phone: phone,
          PronAccuracy: clamp(accuracy + offset / 2),
          Stress: stressed,
          DetectedStress: stressed && offset > -6,
        };
      }),
    };
  });
  return summarize(words, fluency);
}

/** The result of a whole reading in which every sound got the same score. */
export function uniformReading(reference: ReferenceWord[], score: number): PronunciationResult {
  const words = reference.map(({ text, phones }, at) => ({
    Word: text,
    ReferenceWord: referenceName(reference, at),
    MatchTag: 0,
    PronAccuracy: score,
    PronFluency: score / 100,
    PhoneInfos: phones.map(({ phone, stressed }) => ({
      Phone: phone,
      PronAccuracy: score,
      Stress: stressed,
      DetectedStress: stressed,
    })),
  }));
  return summarize(words, score / 100);
}

function summarize(words: WordResult[], fluency: number): PronunciationResult {
  const read = words.filter(({ MatchTag }) => MatchTag === 0);
  if (!read.length) return NOTHING_HEARD;
  const accuracy = read.reduce((sum, word) => sum + word.PronAccuracy, 0) / read.length;
  const completion = read.length / words.length;
  return {
    SuggestedScore: round(accuracy * completion * (2 - completion)),
    PronAccuracy: round(accuracy),
    PronFluency: fluency,
    PronCompletion: round(completion),
    Words: words,
  };
}

function leftOut(Word: string, ReferenceWord: string): WordResult {
  return { Word, ReferenceWord, MatchTag: 2, PronAccuracy: -1, PronFluency: -1, PhoneInfos: [] };
}

function referenceName(reference: ReferenceWord[], at: number): string {
  const text = reference[at]?.text ?? '';
  const earlier = reference.slice(0, at).filter((word) => word.text === text).length;
  return earlier ? `${text}_${earlier}` : text;
}

/** How much louder or quieter a part is than the whole, in points; parts run from 0 to 1. */
function emphasis({ levels, level }: Voice, start: number, end: number): number {
  const first = Math.min(Math.floor(start * levels.length), levels.length - 1);
  const part = levels.slice(first, Math.max(Math.ceil(end * levels.length), first + 1));
  return Math.max(-12, Math.min(4, (meanLevel(part) - level) * 1.5));
}

function fluencyOf({ pauses, spokenMs }: Voice, slowness: number): number {
  const silent = pauses.reduce((sum, pause) => sum + pause, 0);
  return round(Math.max(0.97 - silent / (silent + spokenMs) - slowness / 100, 0.1));
}

const clamp = (score: number) => Math.round(Math.max(0, Math.min(100, score)));
const round = (value: number) => Math.round(value * 100) / 100;
