import { evaluationGreetingAnswers } from '../content/texts/calls.ts';
import type { World } from '../world.ts';
import type { SpeechScript } from './script.ts';
import { findVoice, SAMPLE_RATE, samplesOf } from './voice.ts';

/** Silence after which a sentence is finished, in ms. */
const PAUSE_MS = 700;
const PAUSE_BYTES = (PAUSE_MS / 1000) * SAMPLE_RATE * 2;
const GUESS = 1;

/**
 * What a pupil on the phone says, told while the pupil speaks: guesses, then the sentences at each pause. The last
 * ones come after the end of the recording.
 */
export class PhoneSpeech {
  private sound = Buffer.alloc(0);
  private script?: SpeechScript;
  private answer: () => string;
  private takeScript: () => SpeechScript;
  private say: (text?: string, kind?: number) => void;

  constructor(
    answer: () => string,
    takeScript: () => SpeechScript,
    say: (text?: string, kind?: number) => void,
  ) {
    this.answer = answer;
    this.takeScript = takeScript;
    this.say = say;
  }

  hear = (frame: Buffer) => {
    this.sound = Buffer.concat([this.sound, frame]);
    if (!hasVoice(this.sound)) return;
    if (hasVoice(this.sound.subarray(-PAUSE_BYTES))) this.say(this.sentences()[0], GUESS);
    else this.tellSentences();
  };

  finish() {
    if (hasVoice(this.sound)) this.tellSentences();
    this.say(this.script?.late);
  }

  private tellSentences() {
    this.sound = Buffer.alloc(0);
    for (const sentence of this.sentences()) this.say(sentence);
  }

  private sentences(): string[] {
    this.script ??= this.takeScript();
    return (this.script.text ?? this.answer()).match(/[^.!?]+[.!?]*/g) ?? [];
  }
}

const hasVoice = (sound: Buffer) => findVoice(samplesOf(sound)) !== undefined;

interface Story {
  first?: [unknown, { 'Suggestion Response'?: string[] }];
}

/** A fitting answer to what Rilo has said last: one of those that the app suggests. */
export function answerOnPhone({ practising, catalogue }: World, accId: number): string {
  const { tbcId = 0, answers } = practising.get(accId) ?? {};
  const [story] = catalogue.elements(tbcId) as Story[];
  const [answer = ''] = answers ?? story?.first?.[1]['Suggestion Response'] ?? evaluationGreetingAnswers;
  return answer;
}
