import type { TakeOptions } from '../engine';
import { Frames } from './Frames';
import type { SpeechSocket } from './SpeechSocket';
import { recordingName, type VoiceRecorder, type VoiceRecording } from './VoiceRecorder';

interface Stream {
  recorder: Pick<VoiceRecorder, 'open'>;
  socket: SpeechSocket;
  /** Bytes of sound in one message. */
  frame: number;
  /** Whether the service also takes a shorter last one. */
  sendsRest?: boolean;
  onChunk?(samples: Uint8Array): void;
}

/** Sends the pupil's voice to a service while it is recorded; the stop tells the service too. */
export async function streamVoice(
  { recorder, socket, frame, sendsRest, onChunk }: Stream,
  { signal, onBreak }: TakeOptions,
): Promise<VoiceRecording> {
  const frames = new Frames(frame, socket.send);
  const hear = (samples: Uint8Array) => {
    onChunk?.(samples);
    frames.push(samples);
  };
  const options = { fileName: recordingName(), onChunk: hear, onInterrupted: onBreak };
  const recording = await recorder.open(options, signal).catch((error) => {
    socket.close();
    throw error;
  });
  return {
    stop() {
      const saving = recording.stop();
      if (sendsRest) frames.flush();
      socket.finish();
      return saving;
    },
  };
}
