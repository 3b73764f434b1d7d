import { Frames } from './Frames';
import type { VoiceRecorder, VoiceRecording } from './VoiceRecorder';

interface Stream {
  recorder: Pick<VoiceRecorder, 'open'>;
  socket: { send(frame: Uint8Array): void; finish(): void };
  /** Without one no file is written. */
  fileName?: string;
  /** Bytes of sound in one message. */
  frame: number;
  /** Whether the service also takes a shorter last one. */
  sendsRest?: boolean;
  onChunk?(samples: Uint8Array): void;
  /** The device has ended the recording, which still waits for its `stop`. */
  onInterrupted(): void;
}

/** Sends the pupil's voice to a service while it is recorded; the stop tells the service too. */
export async function streamVoice(
  { recorder, socket, fileName, frame, sendsRest, onChunk, onInterrupted }: Stream,
  signal: AbortSignal,
): Promise<VoiceRecording> {
  const frames = new Frames(frame, socket.send);
  const hear = (samples: Uint8Array) => {
    onChunk?.(samples);
    frames.push(samples);
  };
  const recording = await recorder.open({ fileName, onChunk: hear, onInterrupted }, signal);
  return {
    stop() {
      const saving = recording.stop();
      if (sendsRest) frames.flush();
      socket.finish();
      return saving;
    },
  };
}
