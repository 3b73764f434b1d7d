import { files } from './files';
import type { Microphone } from './microphone.types';
import { type Capture, Recorder, SAMPLE_RATE } from './recorder';
import { recorderWorklet } from './recorderWorklet';

/** The resonances, in decibels, of the four parts that make a Butterworth filter of the eighth order. */
const RESONANCES = [-5.85, -4.42, -0.91, 8.17];

// The browser's cleaning of the sound would also wipe out what tells a good "s" from a poor one.
const AS_HEARD = { channelCount: 1, echoCancellation: false, noiseSuppression: false };

const openStream = () => navigator.mediaDevices.getUserMedia({ audio: AS_HEARD });

function closeStream(stream?: MediaStream) {
  for (const track of stream?.getTracks() ?? []) track.stop();
}

class BrowserCapture implements Capture {
  private stream?: MediaStream;
  private release?: () => void;
  private closed = false;

  async open(onSamples: (samples: Uint8Array) => void, onLost: (reason: Error) => void) {
    const [stream, context] = await Promise.allSettled([openStream(), openContext()]);
    if (stream.status === 'fulfilled') this.stream = stream.value;
    if (this.closed) return closeStream(this.stream);
    if (stream.status === 'rejected') throw stream.reason;
    if (context.status === 'rejected') throw context.reason;

    for (const track of stream.value.getTracks()) {
      track.onended = () => onLost(new Error('The microphone went away'));
    }
    this.release = connect(context.value, stream.value, onSamples);
  }

  close() {
    this.closed = true;
    closeStream(this.stream);
    this.release?.();
  }
}

/** Hands the microphone's sound on as samples. Returns how to end it. */
function connect(context: AudioContext, stream: MediaStream, onSamples: (samples: Uint8Array) => void) {
  const source = context.createMediaStreamSource(stream);
  const recorder = new AudioWorkletNode(context, 'recorder', { numberOfOutputs: 0 });
  recorder.port.onmessage = ({ data }: MessageEvent<ArrayBuffer>) => onSamples(new Uint8Array(data));
  // Tones above half the sample rate would come back as false lower ones.
  const lowPass = RESONANCES.map(
    (Q) => new BiquadFilterNode(context, { type: 'lowpass', frequency: SAMPLE_RATE * 0.45, Q }),
  );
  [...lowPass, recorder].reduce<AudioNode>((before, node) => before.connect(node), source);
  void context.resume();
  return () => {
    source.disconnect();
    recorder.port.postMessage('end');
    // An open port would keep all that hears it in memory.
    recorder.port.close();
    void context.suspend();
  };
}

let opened: Promise<AudioContext> | undefined;

/** One for all recordings: a closed context that has recorded stays in memory, with all that belongs to it. */
function openContext(): Promise<AudioContext> {
  opened ??= loadContext().catch((error) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

async function loadContext() {
  const context = new AudioContext();
  const script = URL.createObjectURL(new Blob([recorderWorklet(SAMPLE_RATE)], { type: 'text/javascript' }));
  try {
    await context.audioWorklet.addModule(script);
    return context;
  } finally {
    URL.revokeObjectURL(script);
  }
}

const { start, stop } = new Recorder(() => new BrowserCapture(), files);

export const microphone: Microphone = {
  async requestPermission() {
    // Not every browser tells beforehand.
    const known = await navigator.permissions.query({ name: 'microphone' }).catch(() => undefined);
    if (known && known.state !== 'prompt') return known.state === 'granted';
    try {
      closeStream(await openStream());
      return true;
    } catch (error) {
      if (error instanceof DOMException && error.name === 'NotAllowedError') return false;
      throw error;
    }
  },
  start,
  stop,
};
