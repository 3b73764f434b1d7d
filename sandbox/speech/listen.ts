import type { World } from '../world.ts';
import { gradeReading, NOTHING_HEARD, type PronunciationResult, uniformReading } from './grade.ts';
import { guessSpeech } from './guess.ts';
import { readReference } from './reference.ts';
import type { SpeechScript } from './script.ts';
import { findVoice, samplesOf } from './voice.ts';

interface Heard {
  /** Whose credentials signed the request. */
  accId: number;
  audio: Buffer;
  script: SpeechScript;
}

/** What a recognition answers. */
export function recognize(world: World, { accId, audio, script }: Heard): string {
  return script.text ?? guessSpeech(world, accId, findVoice(samplesOf(audio)));
}

/** What a scoring answers. Free speech has no reference text: the words are those that were recognised. */
export function score(world: World, heard: Heard, refText: string, isFree: boolean): PronunciationResult {
  const { audio, script } = heard;
  const free = isFree || script.text !== undefined;
  const reference = readReference(free ? recognize(world, heard) : refText, (word) => {
    const definition = world.catalogue.content.words[word];
    return (JSON.parse(definition?.base.pronunciation || '{}') as { us?: string }).us;
  });
  const voice = findVoice(samplesOf(audio));
  const scripted = script.score ?? (script.text === undefined || voice ? undefined : SCRIPTED_SCORE);
  let result = NOTHING_HEARD;
  if (scripted !== undefined) result = uniformReading(reference, scripted);
  else if (voice && reference.length) result = gradeReading(voice, reference);
  if (free) result = { ...result, Words: result.Words.map((word) => ({ ...word, ReferenceWord: '' })) };
  return script.words ? { ...result, Words: scriptedWords(script) } : result;
}

const SCRIPTED_SCORE = 80;

function scriptedWords({ words = [], score: accuracy = SCRIPTED_SCORE }: SpeechScript) {
  const plain = { MatchTag: 0, PronAccuracy: accuracy, PronFluency: accuracy / 100, PhoneInfos: [] };
  return words.map((word) => {
    const texts = typeof word === 'string' ? { Word: word, ReferenceWord: word } : word;
    return { Word: '', ReferenceWord: '', ...plain, ...texts };
  });
}
