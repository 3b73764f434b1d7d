import { deferred } from '@/base/deferred';
import type { SpeechEngine, TakeOptions } from '../engine';
import type { ScoringParams } from '../scoring/params';
import type { PronunciationResult } from '../scoring/result';
import type { TencentSOE } from '../scoring/TencentSOE';

/** Has a text scored while it is read. */
export class Reading implements SpeechEngine<ScoringParams, PronunciationResult> {
  constructor(private client: TencentSOE) {}

  prepare = (task: ScoringParams) => void this.client.connectOnly(task);
  close = () => this.client.destroy();

  record = async (task: ScoringParams, { signal, onBreak }: TakeOptions) => {
    const { client } = this;
    const heard = deferred<PronunciationResult | undefined>();
    heard.promise.then(onBreak, onBreak);
    let isRecording = false;
    let recording = '';
    let failure: Error | undefined;
    const fail = (error: Error) => {
      failure = error;
      heard.reject(error);
    };
    client.setEvents({
      onStart() {
        isRecording = true;
      },
      onStop(path = '') {
        recording = path;
        onBreak();
      },
      onError: fail,
      onDisconnect: fail,
      onSuccess: ({ result }) => heard.resolve(result?.Words?.length ? result : undefined),
    });

    await client.startRecording(task, signal);
    if (failure) throw failure;
    if (!isRecording) return undefined;
    return {
      async stop() {
        await client.stopRecording();
        return recording;
      },
      listen: () => heard.promise,
    };
  };
}
