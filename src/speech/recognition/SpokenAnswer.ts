import type { SpeechEngine, TakeOptions } from '../engine';
import { recordingName, type VoiceRecorder } from '../voice/VoiceRecorder';
import type { SentenceRecognizer } from './SentenceRecognizer';

interface AnswerParts {
  recorder: Pick<VoiceRecorder, 'ask' | 'open'>;
  recognizer: Pick<SentenceRecognizer, 'recognize'>;
}

/** Records an answer and has it written down afterwards. */
export class SpokenAnswer implements SpeechEngine<undefined, string> {
  constructor(private parts: AnswerParts) {}

  record = async (_task: undefined, { signal, onBreak }: TakeOptions) => {
    const { recorder, recognizer } = this.parts;
    if (!(await recorder.ask(signal, '需要访问麦克风进行录音以完成识别'))) return undefined;
    const recording = await recorder.open({ fileName: recordingName(), onInterrupted: onBreak }, signal);
    return {
      stop: recording.stop,
      listen: async (later: AbortSignal) => {
        const path = await recording.stop();
        return (path && (await recognizer.recognize(path, later))) || undefined;
      },
    };
  };
}
