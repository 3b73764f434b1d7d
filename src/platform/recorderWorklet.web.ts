/** Milliseconds of sound in one chunk. */
const CHUNK = 40;

/**
 * Runs in the browser's audio thread, which loads only whole scripts: hence a text. It brings the sound
 * from the device's rate to the wanted one, drawing a line between neighbouring samples, and posts 16 bit numbers. Any message ends it.
 */
export const recorderWorklet = (rate: number) => `
registerProcessor('recorder', class extends AudioWorkletProcessor {
  step = sampleRate / ${rate};
  position = 0;
  last = 0;
  chunk = [];
  isOn = true;

  constructor() {
    super();
    this.port.onmessage = () => { this.isOn = false; };
  }

  process([[input]]) {
    if (!input) return this.isOn;
    for (; this.position < input.length; this.position += this.step) {
      const at = Math.floor(this.position);
      const before = at ? input[at - 1] : this.last;
      const sample = before + (input[at] - before) * (this.position - at);
      this.chunk.push(Math.max(-1, Math.min(1, sample)) * 32767);
      if (this.chunk.length === ${(rate * CHUNK) / 1000}) {
        this.port.postMessage(Int16Array.from(this.chunk).buffer);
        this.chunk = [];
      }
    }
    this.position -= input.length;
    this.last = input[input.length - 1];
    return this.isOn;
  }
});`;
