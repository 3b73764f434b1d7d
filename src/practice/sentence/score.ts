import { englishWordPattern, lettersAndNumbers } from '@/base/english/words';
import type { PronunciationResult } from '@/speech/scoring';
import type { SentenceScore, SentenceWord } from '../results';
import { formatEvaluation, meanScore, type WordAccuracy } from '../scoredWords';

interface WordToken {
  word: string;
  /** Where it begins in the sentence. */
  start: number;
}

/** A part of a scored sentence. What stands between the words has neither accuracy nor level. */
export interface ScoredSegment {
  text: string;
  /** The whole printed word, such as "T-shirt" for "shirt". */
  word?: string;
  accuracy?: number;
  level: 'good' | 'mid' | 'low' | '';
}

/** From this accuracy on a word counts as matched. */
const MATCHED = 70;

/** The words of a sentence as they are scored: "o'clock" is one, "twenty-one" are two. */
export const wordTokens = (text = ''): WordToken[] =>
  [...text.matchAll(/\w+(?:'\w+)?/g)].map(({ 0: word, index }) => ({ word, start: index }));

/** By which a printed word and the service's are the same: "T-shirt" and "tshirt", "café" and "cafe". */
const spelling = (word: string) => lettersAndNumbers(word.normalize('NFKD').toLowerCase()).join('');

/** The service writes and cuts some words in its own way: here they are those of the sentence. */
function asPrinted(heard: readonly WordAccuracy[], sentence: string): WordAccuracy[] {
  const printed = sentence.split(/\s+/);
  return heard.flatMap((score) => {
    const at = printed.findIndex((word) => spelling(word) === spelling(score.Word));
    const [text = score.Word] = at < 0 ? [] : printed.splice(at, 1);
    return wordTokens(text).map(({ word }) => ({ ...score, Word: word }));
  });
}

/** Gives each word of the sentence its score. Of words that occur twice, the first takes the first score. */
export function scoreWords(sentence: string, heard: readonly WordAccuracy[] = []): SentenceScore {
  const left = asPrinted(heard, sentence);
  const tokens = wordTokens(sentence).map(({ word }) => {
    const at = left.findIndex(({ Word }) => Word.toLowerCase() === word.toLowerCase());
    return { word, scores: at < 0 ? [] : left.splice(at, 1) };
  });
  const words = tokens.map(({ word, scores }): SentenceWord => {
    // Figures may come written out, as "eighty" and "nine": they share what is no other word's.
    const own = scores.length || !/\d/.test(word) ? scores : left;
    return {
      word,
      PronAccuracy: Math.round(meanScore(own.map(({ PronAccuracy }) => PronAccuracy))),
      PronFluency: Math.round(100 * meanScore(own.map(({ PronFluency }) => PronFluency))),
    };
  });
  return { sentence, words };
}

/** The score with its totals, which are 0 in a sentence without words. */
export function sentenceScore(scored: SentenceScore) {
  const { words } = scored;
  const mean = (figure: (word: SentenceWord) => number) =>
    Math.round(words.reduce((sum, word) => sum + figure(word), 0) / (words.length || 1));
  const share = (holds: (word: SentenceWord) => boolean) => mean((word) => (holds(word) ? 100 : 0));
  return {
    ...scored,
    PronAccuracy: mean((word) => word.PronAccuracy),
    PronFluency: mean((word) => word.PronFluency),
    PronCompletion: share((word) => word.PronAccuracy > 0 || word.PronFluency > 0),
    MatchingDegree: share((word) => word.PronAccuracy >= MATCHED),
  };
}

/** The score of a sentence that was never heard. */
export const zeroScore = (sentence: string) => sentenceScore({ sentence, words: [] });

/** What the scoring service has heard of a sentence; nothing when it can't be scored. */
export function scoreReading(
  sentence: string,
  { Words, SuggestedScore = 0 }: PronunciationResult,
): SentenceScore | undefined {
  if (Words.length === 0 || SuggestedScore <= 0) return undefined;
  const scored = scoreWords(sentence, formatEvaluation({ Words }));
  return scored.words.length > 0 ? sentenceScore(scored) : scored;
}

/** Cuts a sentence into its words, with what they scored, and what stands between them. */
export function scoredSegments(text: string, words: readonly SentenceWord[]): ScoredSegment[] {
  const segments: ScoredSegment[] = [];
  let end = 0;
  const addRest = (until: number) => {
    if (until > end) segments.push({ text: text.slice(end, until), level: '' });
  };
  const printed = [...text.matchAll(englishWordPattern())];
  for (const [i, { word: token, start }] of wordTokens(text).entries()) {
    addRest(start);
    const accuracy = words[i]?.PronAccuracy ?? 0;
    const [word = token] = printed.findLast(({ index }) => index <= start) ?? [];
    // A letter with an accent looks like those before it.
    const [accents = ''] = /^[\u00c0-\u024f]+/.exec(text.slice(start + token.length)) ?? [];
    const shown = token + accents;
    segments.push({
      text: shown,
      word,
      accuracy,
      level: accuracy >= 80 ? 'good' : accuracy >= 50 ? 'mid' : 'low',
    });
    end = start + shown.length;
  }
  addRest(text.length);
  return segments;
}
