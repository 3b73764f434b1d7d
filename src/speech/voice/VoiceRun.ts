import type { VoiceRecording } from './VoiceRecorder';

/**
 * One recording of a client, from its start until its last result. However far it has come, `end` closes whatever it
 * has opened, and nothing that still comes of it counts.
 */
export class VoiceRun {
  private control = new AbortController();
  readonly signal = this.control.signal;
  private recording?: VoiceRecording;
  private isOpening = true;

  constructor(owner?: AbortSignal) {
    if (owner?.aborted) this.end();
    owner?.addEventListener('abort', this.end);
  }

  get isStarting() {
    return this.isOpening && !this.signal.aborted;
  }

  get isRecording() {
    return this.recording !== undefined && !this.signal.aborted;
  }

  /** Tells whether it records now. A start that was given up ends quietly; one that fails leaves nothing open. */
  start = async (open: (signal: AbortSignal) => Promise<VoiceRecording | undefined>): Promise<boolean> => {
    try {
      this.signal.throwIfAborted();
      const recording = await open(this.signal);
      this.signal.throwIfAborted();
      if (!recording) this.end();
      this.recording = recording;
      return this.isRecording;
    } catch (error) {
      if (this.signal.aborted) return false;
      this.end();
      throw error;
    } finally {
      this.isOpening = false;
    }
  };

  /** Closes the microphone and gives the file's path, or "". Gives up a start; does nothing when nothing records. */
  stop = (): Promise<string> | undefined => {
    if (this.isStarting) this.end();
    const recording = this.isRecording ? this.recording : undefined;
    this.recording = undefined;
    return recording?.stop();
  };

  end = () => this.control.abort();
}
