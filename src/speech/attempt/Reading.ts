import { deferred } from '@/base/deferred';
import type { ScoringParams } from '../scoring/params';
import { type PronunciationResult, readPronunciation } from '../scoring/result';
import type { TencentSOE } from '../scoring/TencentSOE';
import type { SpeechEngine } from './engine';

/** Has a text scored while it is read. */
export class Reading implements SpeechEngine<ScoringParams, PronunciationResult> {
  constructor(private client: TencentSOE) {}

  prepare = (task: ScoringParams) => void this.client.connectOnly(task);
  close = () => this.client.destroy();

  record = async (task: ScoringParams, signal: AbortSignal) => {
    const { client } = this;
    const heard = deferred<PronunciationResult | undefined>();
    const stopped = deferred();
    const ended = Promise.race([heard.promise, stopped.promise]);
    // Before the microphone records, nobody waits for it.
    ended.catch(() => {});
    let isRecording = false;
    let recording = '';
    let failure: Error | undefined;
    client.setEvents({
      onStart() {
        isRecording = true;
      },
      onStop(path = '') {
        recording = path;
        stopped.resolve();
      },
      onError(error) {
        failure = error;
        heard.reject(error);
      },
      onSuccess: ({ result }) => heard.resolve(readPronunciation(result)),
    });

    await client.startRecording(task, signal);
    if (failure) throw failure;
    if (!isRecording) return undefined;
    return {
      ended,
      async stop() {
        await client.stopRecording();
        return recording;
      },
      listen: () => heard.promise,
    };
  };
}
