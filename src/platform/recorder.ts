import type { Files } from './files.types';
import type { Microphone, RecordingOptions } from './microphone.types';
import { toWav } from './wav';

export const SAMPLE_RATE = 16_000;

/** One opening of the device's microphone. */
export interface Capture {
  open(onSamples: (samples: Uint8Array) => void, onLost: (reason: Error) => void): Promise<void>;
  /** Closes the microphone. An opening that is under way ends too, and resolves. */
  close(): void;
}

/** Lets one recording run at a time, and keeps what it hears for the file. */
export class Recorder implements Pick<Microphone, 'start' | 'stop'> {
  private current?: { capture: Capture; fileName?: string; chunks: Uint8Array[] };

  constructor(
    private newCapture: () => Capture,
    private files: Pick<Files, 'documents' | 'writeBytes'>,
  ) {}

  start = async ({ fileName, onChunk, onInterrupted }: RecordingOptions) => {
    if (this.current) throw new Error('The microphone is recording already');
    const recording = { capture: this.newCapture(), fileName, chunks: [] as Uint8Array[] };
    const isCurrent = () => this.current === recording;
    this.current = recording;
    try {
      await recording.capture.open(
        (samples) => {
          if (!isCurrent()) return;
          if (fileName) recording.chunks.push(samples);
          onChunk?.(samples);
        },
        (reason) => {
          if (isCurrent()) onInterrupted?.(reason);
        },
      );
    } catch (error) {
      if (!isCurrent()) return;
      this.current = undefined;
      recording.capture.close();
      throw error;
    }
  };

  stop = async () => {
    const recording = this.current;
    if (!recording) return null;
    this.current = undefined;
    recording.capture.close();
    if (!recording.fileName || !recording.chunks.length) return null;
    const path = `${this.files.documents}/${recording.fileName}`;
    await this.files.writeBytes(path, toWav(recording.chunks, SAMPLE_RATE));
    return path;
  };
}
