import type { PronunciationResult } from '@/speech/scoring';

export interface WordAccuracy {
  Word: string;
  /** 0 to 100, or -1 without a score. */
  PronAccuracy: number;
  PronFluency: number;
  /** 0 when the word was heard, 2 when it wasn't. */
  MatchTag: number;
}

type ScoredWord = PronunciationResult['Words'][number];

const HEARD = 0;
const MISSED = 2;

/** One score for each reference word, in the order of speaking: the service may cut a word into several. */
export function formatEvaluation({ Words }: Pick<PronunciationResult, 'Words'>): WordAccuracy[] {
  const references: string[] = [];
  for (const { Word, ReferenceWord = '' } of Words) {
    const last = references.at(-1);
    if (Word !== '*' && (!last || last !== ReferenceWord)) references.push(ReferenceWord);
  }
  return references.map((reference) =>
    merge(
      reference,
      Words.filter(({ ReferenceWord = '' }) => ReferenceWord === reference),
    ),
  );
}

function merge(reference: string, parts: ScoredWord[]): WordAccuracy {
  const Word = reference.split('_', 1)[0] ?? '';
  const [only] = parts;
  if (only && parts.length === 1) {
    const { PronAccuracy = -1, PronFluency = -1, MatchTag = MISSED } = only;
    return { Word, PronAccuracy, PronFluency, MatchTag };
  }
  const accuracy = meanScore(parts.map((part) => part.PronAccuracy));
  const heard = parts.filter(({ MatchTag }) => MatchTag === HEARD).length / parts.length;
  const fluency = meanScore(parts.map((part) => part.PronFluency));
  return {
    Word,
    PronAccuracy: accuracy > 0 ? Math.round(round(accuracy, 2) * heard * (2 - heard)) : -1,
    PronFluency: fluency > 0 ? round(fluency, 7) : -1,
    MatchTag: heard > 0 ? HEARD : MISSED,
  };
}

/** The mean of the parts that have a score; 0 without one. */
export function meanScore(scores: (number | undefined)[]): number {
  const known = scores.filter((score): score is number => score !== undefined && score > -1);
  return known.reduce((sum, score) => sum + score, 0) / (known.length || 1);
}

const round = (value: number, digits: number) => Number(value.toFixed(digits));
