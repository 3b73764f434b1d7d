import type { ScoringParams } from '../scoring/params';
import type { PronunciationResult } from '../scoring/result';
import type { SpeechEngine } from './engine';

/** Has the scoring service hear an answer while it is said, for its words alone. */
export class FreeSpeech implements SpeechEngine<undefined, string> {
  constructor(
    private scoring: SpeechEngine<ScoringParams, PronunciationResult>,
    private task: ScoringParams,
  ) {}

  close = () => this.scoring.close?.();

  record = async (_task: undefined, signal: AbortSignal) => {
    const take = await this.scoring.record(this.task, signal);
    if (!take) return undefined;
    return {
      ended: take.ended,
      stop: take.stop,
      async listen(later: AbortSignal) {
        const result = await take.listen(later);
        return (result && formatVoiceData(result)) || undefined;
      },
    };
  };
}

/** The words that were heard as a sentence. */
export function formatVoiceData({ Words }: PronunciationResult): string {
  const heard = Words.flatMap(({ Word }) => (Word && Word !== '*' ? Word : []));
  const sentence = heard.join(' ');
  return sentence.charAt(0).toUpperCase() + sentence.slice(1);
}
