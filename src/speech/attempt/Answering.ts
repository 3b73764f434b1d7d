import { deferred } from '@/base/deferred';
import type { OneSentenceRecognizer } from '../recognition/OneSentenceRecognizer';
import { recordingName, type VoiceRecorder } from '../voice/VoiceRecorder';
import type { SpeechEngine } from './engine';

interface AnsweringParts {
  recorder: Pick<VoiceRecorder, 'ask' | 'open'>;
  recognizer: Pick<OneSentenceRecognizer, 'recognizeWithParams'>;
}

/** Records an answer and has it written down afterwards. */
export class Answering implements SpeechEngine<undefined, string> {
  constructor(private parts: AnsweringParts) {}

  record = async (_task: undefined, signal: AbortSignal) => {
    const { recorder, recognizer } = this.parts;
    if (!(await recorder.ask(signal, '需要访问麦克风进行录音以完成识别'))) return undefined;
    const interrupted = deferred();
    const onInterrupted = () => interrupted.resolve();
    const { stop } = await recorder.open({ fileName: recordingName(), onInterrupted }, signal);
    return {
      ended: interrupted.promise,
      stop,
      listen: async (later: AbortSignal) => {
        const audioFilePath = await stop();
        const recognized = audioFilePath && (await recognizer.recognizeWithParams({ audioFilePath }, later));
        return recognized ? recognized.text || undefined : undefined;
      },
    };
  };
}
