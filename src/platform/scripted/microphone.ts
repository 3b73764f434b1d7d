import type { Microphone, RecordingOptions } from '../microphone.types';

/** A microphone that hears what the test says. */
export class ScriptedMicrophone implements Microphone {
  /** The recording that runs, or nothing while the microphone is closed. */
  recording?: RecordingOptions;
  allowed = true;
  /** Makes the next start fail. */
  fault?: Error;

  requestPermission = async () => this.allowed;
  start = async (options: RecordingOptions) => {
    if (this.recording) throw new Error('The microphone is recording already');
    if (this.fault) throw this.fault;
    this.recording = options;
  };
  stop = async () => {
    const fileName = this.recording?.fileName;
    this.recording = undefined;
    return fileName ? `/Documents/${fileName}` : null;
  };

  hear(samples: Uint8Array) {
    this.recording?.onChunk?.(samples);
  }

  interrupt(reason = new Error('The microphone went away')) {
    this.recording?.onInterrupted?.(reason);
  }
}

export const microphone = new ScriptedMicrophone();
