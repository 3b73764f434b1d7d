/** All speech travels as 16-bit samples of one channel at this rate. */
export const SAMPLE_RATE = 16000;

const FRAME = SAMPLE_RATE / 50;
const FRAME_MS = 20;
/** Below this a voice can't be told from a quiet room, in decibels relative to full scale. */
const QUIETEST = -48;
const ABOVE_NOISE = 12;
const SHORTEST_VOICE_MS = 100;
/** A shorter gap belongs to the word: a "p" or a "t" is silent for a moment. */
const SHORTEST_PAUSE_MS = 260;

export interface Voice {
  /** Milliseconds from the first to the last sound of the voice, pauses left out. */
  spokenMs: number;
  /** The gaps between two stretches of speech, in ms. */
  pauses: number[];
  /** Mean level of the speech, in decibels relative to full scale. */
  level: number;
  /** Levels of the speech, one for each 20 ms. */
  levels: number[];
}

/** Finds the voice in a recording by its loudness; nothing when there is none. */
export function findVoice(samples: Int16Array): Voice | undefined {
  const levels = frameLevels(samples);
  const noise = levels.toSorted((a, b) => a - b)[Math.floor(levels.length / 10)] ?? -100;
  const threshold = Math.max(QUIETEST, Math.min(noise + ABOVE_NOISE, -30));
  const stretches = joinStretches(findStretches(levels, threshold));
  if (!stretches.length) return undefined;
  const spoken = stretches.flatMap(([start, end]) => levels.slice(start, end));
  return {
    spokenMs: spoken.length * FRAME_MS,
    pauses: stretches.slice(1).map(([start], at) => (start - (stretches[at]?.[1] ?? start)) * FRAME_MS),
    level: meanLevel(spoken),
    levels: spoken,
  };
}

type Stretch = [start: number, end: number];

function frameLevels(samples: Int16Array): number[] {
  const levels: number[] = [];
  for (let start = 0; start + FRAME <= samples.length; start += FRAME) {
    let energy = 0;
    for (let at = start; at < start + FRAME; at++) energy += ((samples[at] ?? 0) / 32768) ** 2;
    levels.push(energy ? 10 * Math.log10(energy / FRAME) : -100);
  }
  return levels;
}

function findStretches(levels: number[], threshold: number): Stretch[] {
  const stretches: Stretch[] = [];
  let start = -1;
  for (let at = 0; at <= levels.length; at++) {
    const loud = (levels[at] ?? -100) > threshold;
    if (loud && start < 0) start = at;
    if (!loud && start >= 0) {
      stretches.push([start, at]);
      start = -1;
    }
  }
  return stretches;
}

/** Closes the gaps within words, then drops clicks and knocks. */
function joinStretches(stretches: Stretch[]): Stretch[] {
  const joined: Stretch[] = [];
  for (const [start, end] of stretches) {
    const last = joined.at(-1);
    if (last && (start - last[1]) * FRAME_MS < SHORTEST_PAUSE_MS) last[1] = end;
    else joined.push([start, end]);
  }
  return joined.filter(([start, end]) => (end - start) * FRAME_MS >= SHORTEST_VOICE_MS);
}

export function meanLevel(levels: number[]): number {
  const energy = levels.reduce((sum, level) => sum + 10 ** (level / 10), 0) / levels.length;
  return 10 * Math.log10(energy);
}

/** The samples of raw audio, or of the data part of a WAV file. */
export function samplesOf(bytes: Buffer): Int16Array {
  const data = bytes.toString('latin1', 0, 4) === 'RIFF' ? wavData(bytes) : bytes;
  const samples = new Int16Array(data.length >> 1);
  for (let at = 0; at < samples.length; at++) samples[at] = data.readInt16LE(at * 2);
  return samples;
}

function wavData(bytes: Buffer): Buffer {
  for (let at = 12; at + 8 <= bytes.length; ) {
    const size = bytes.readUInt32LE(at + 4);
    if (bytes.toString('latin1', at, at + 4) === 'data') return bytes.subarray(at + 8, at + 8 + size);
    at += 8 + size + (size % 2);
  }
  return bytes.subarray(44);
}
