import { files } from './files';
import type { Microphone } from './microphone.types';
import { type Capture, Recorder, SAMPLE_RATE } from './recorder';
import { recorderWorklet } from './recorderWorklet';

/** Of the four parts, in decibels, that make a Butterworth filter of the eighth order. */
const RESONANCES = [-5.85, -4.42, -0.91, 8.17];

// The browser's cleaning of the sound would also wipe out what tells a good "s" from a poor one.
const AS_HEARD = { channelCount: 1, echoCancellation: false, noiseSuppression: false };

const openStream = () => navigator.mediaDevices.getUserMedia({ audio: AS_HEARD });

function closeStream(stream?: MediaStream) {
  for (const track of stream?.getTracks() ?? []) track.stop();
}

class BrowserCapture implements Capture {
  private context = new AudioContext();
  private stream?: MediaStream;
  private closed = false;

  async open(onSamples: (samples: Uint8Array) => void, onLost: (reason: Error) => void) {
    const [stream, worklet] = await Promise.allSettled([openStream(), loadWorklet(this.context)]);
    if (stream.status === 'fulfilled') this.stream = stream.value;
    if (this.closed) return closeStream(this.stream);
    if (stream.status === 'rejected') throw stream.reason;
    if (worklet.status === 'rejected') throw worklet.reason;

    for (const track of stream.value.getTracks()) {
      track.onended = () => onLost(new Error('The microphone went away'));
    }
    const recorder = new AudioWorkletNode(this.context, 'recorder', { numberOfOutputs: 0 });
    recorder.port.onmessage = ({ data }: MessageEvent<ArrayBuffer>) => onSamples(new Uint8Array(data));
    this.connect(stream.value, recorder);
  }

  private connect(stream: MediaStream, recorder: AudioNode) {
    // Tones above half the sample rate would come back as false lower ones.
    const lowPass = RESONANCES.map(
      (Q) => new BiquadFilterNode(this.context, { type: 'lowpass', frequency: SAMPLE_RATE * 0.45, Q }),
    );
    [...lowPass, recorder].reduce<AudioNode>(
      (source, node) => source.connect(node),
      this.context.createMediaStreamSource(stream),
    );
  }

  close() {
    this.closed = true;
    closeStream(this.stream);
    void this.context.close();
  }
}

async function loadWorklet(context: AudioContext) {
  const script = URL.createObjectURL(new Blob([recorderWorklet(SAMPLE_RATE)], { type: 'text/javascript' }));
  try {
    await context.audioWorklet.addModule(script);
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
