import type { WordDefinition } from '../content/types.ts';
import { phonesOf } from '../speech/phones.ts';

/** What an activity saves with an answered word, so that a finished lesson can be looked at. */
export function sampleResult(
  action: string,
  word: string,
  definition: WordDefinition,
  score: number,
): string {
  switch (action) {
    case 'study':
    case 'kidStudy':
      return JSON.stringify({
        recognitionResult: { SuggestedScore: score, Words: scored(definition, score) },
      });
    case 'review':
    case 'kidReview':
      return JSON.stringify({ recognitionResult: { SuggestedScore: score, Words: [] }, listenTime: 2.5 });
    case 'spell':
    case 'kidSpell': {
      const once = { successTimes: 1, totalTimes: 1, wrongTimes: 0, firstAttemptCorrect: true };
      return JSON.stringify({ answer: [...word], correct: true, ...once });
    }
    default:
      return '';
  }
}

function scored({ word, base }: WordDefinition, score: number) {
  const { us } = JSON.parse(base.pronunciation || '{}') as { us?: string };
  const PhoneInfos = phonesOf(us ?? '').map(({ phone, stressed }) => ({
    Phone: phone,
    PronAccuracy: score,
    Stress: stressed,
    DetectedStress: stressed,
  }));
  return [{ Word: word, PhoneInfos }];
}
