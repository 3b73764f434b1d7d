/** Quietest level that counts as speech, as a share of the loudest. */
const SPEECH_FLOOR = 0.01;
const MARGIN_MS = 60;
const LOUDNESS = 0.11;
const PEAK = 0.89;

export function silence(ms: number, rate: number): Float32Array {
  return new Float32Array(Math.round((ms / 1000) * rate));
}

/** Leaves 60 ms of quiet before and after the speech, faded so that nothing clicks. */
export function trimmed(sound: Float32Array, rate: number): Float32Array {
  const floor = loudest(sound) * SPEECH_FLOOR;
  const isSpeech = (sample: number) => Math.abs(sample) > floor;
  const margin = Math.round((MARGIN_MS / 1000) * rate);
  const first = sound.findIndex(isSpeech);
  const last = sound.findLastIndex(isSpeech);
  const part = new Float32Array(last - first + 1 + 2 * margin);
  const from = Math.max(0, first - margin);
  part.set(sound.subarray(from, last + 1 + margin), from - (first - margin));
  for (let at = 0; at < margin; at++) {
    const fade = at / margin;
    part[at] = (part[at] ?? 0) * fade;
    part[part.length - 1 - at] = (part[part.length - 1 - at] ?? 0) * fade;
  }
  return part;
}

/** Brings speech to one loudness, and never to where it would distort. */
export function levelled(sound: Float32Array): Float32Array {
  const power = sound.reduce((sum, sample) => sum + sample * sample, 0) / sound.length;
  const gain = Math.min(LOUDNESS / Math.sqrt(power), PEAK / loudest(sound));
  return sound.map((sample) => sample * gain);
}

/** A mono WAV file of 16 bits a sample. */
export function wav(sound: Float32Array, rate: number): Uint8Array {
  const file = Buffer.alloc(44 + sound.length * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(36 + sound.length * 2, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(sound.length * 2, 40);
  sound.forEach((sample, at) => {
    file.writeInt16LE(Math.round(Math.max(-1, Math.min(1, sample)) * 32767), 44 + at * 2);
  });
  return file;
}

function loudest(sound: Float32Array): number {
  return sound.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0);
}
