import { files } from './files';
import type { Microphone, RecordingOptions } from './microphone.types';
import { recorderWorklet } from './recorderWorklet';
import { toWav } from './wav';

const SAMPLE_RATE = 16_000;
/** Of the four parts, in decibels, that make a Butterworth filter of the eighth order. */
const RESONANCES = [-5.85, -4.42, -0.91, 8.17];

const openStream = () => navigator.mediaDevices.getUserMedia({ audio: { channelCount: 1 } });

function closeStream(stream?: MediaStream) {
  for (const track of stream?.getTracks() ?? []) track.stop();
}

async function loadWorklet(context: AudioContext) {
  const script = URL.createObjectURL(new Blob([recorderWorklet(SAMPLE_RATE)], { type: 'text/javascript' }));
  try {
    await context.audioWorklet.addModule(script);
  } finally {
    URL.revokeObjectURL(script);
  }
}

class Recording {
  private context = new AudioContext();
  private stream?: MediaStream;
  private chunks: Uint8Array[] = [];
  private closed = false;

  constructor(private options: RecordingOptions) {}

  async open() {
    const [stream, worklet] = await Promise.allSettled([openStream(), loadWorklet(this.context)]);
    if (stream.status === 'fulfilled') this.stream = stream.value;
    if (this.closed) return closeStream(this.stream);
    if (stream.status === 'rejected') throw stream.reason;
    if (worklet.status === 'rejected') throw worklet.reason;
    this.listen(stream.value);
  }

  private listen(stream: MediaStream) {
    const recorder = new AudioWorkletNode(this.context, 'recorder', { numberOfOutputs: 0 });
    recorder.port.onmessage = ({ data }: MessageEvent<ArrayBuffer>) => {
      if (this.closed) return;
      const samples = new Uint8Array(data);
      if (this.options.fileName) this.chunks.push(samples);
      this.options.onChunk?.(samples);
    };
    // Tones above half the sample rate would come back as false lower ones.
    const lowPass = RESONANCES.map(
      (Q) => new BiquadFilterNode(this.context, { type: 'lowpass', frequency: SAMPLE_RATE * 0.45, Q }),
    );
    [...lowPass, recorder].reduce<AudioNode>(
      (source, node) => source.connect(node),
      this.context.createMediaStreamSource(stream),
    );
    for (const track of stream.getTracks()) {
      track.onended = () => this.options.onInterrupted?.(new Error('The microphone went away'));
    }
  }

  close() {
    this.closed = true;
    closeStream(this.stream);
    void this.context.close();
  }

  async save() {
    if (!this.options.fileName || !this.stream) return null;
    const path = `${files.documents}/${this.options.fileName}`;
    await files.writeBytes(path, toWav(this.chunks, SAMPLE_RATE));
    return path;
  }
}

let current: Recording | undefined;

export const microphone: Microphone = {
  async requestPermission() {
    const { state } = await navigator.permissions.query({ name: 'microphone' });
    if (state !== 'prompt') return state === 'granted';
    try {
      closeStream(await openStream());
      return true;
    } catch (error) {
      if (error instanceof DOMException && error.name === 'NotAllowedError') return false;
      throw error;
    }
  },
  async start(options) {
    if (current) throw new Error('The microphone is recording already');
    const recording = new Recording(options);
    current = recording;
    try {
      await recording.open();
    } catch (error) {
      recording.close();
      if (current === recording) current = undefined;
      throw error;
    }
  },
  async stop() {
    const recording = current;
    current = undefined;
    recording?.close();
    return (await recording?.save()) ?? null;
  },
};
