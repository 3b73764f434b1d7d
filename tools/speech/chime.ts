interface Tune {
  /** Each is struck before the last has faded. */
  notes: { frequency: number; start: number }[];
  seconds: number;
  volume: number;
}

const [G5, C6, E6, G6] = [784, 1046.5, 1318.5, 1568];

/** A rising major chord: well done. */
export const success: Tune = {
  notes: [
    { frequency: C6, start: 0 },
    { frequency: E6, start: 0.09 },
    { frequency: G6, start: 0.18 },
  ],
  seconds: 0.95,
  volume: 0.22,
};

/** Two quick steps up: your turn to speak. */
export const yourTurn: Tune = {
  notes: [
    { frequency: G5, start: 0 },
    { frequency: C6, start: 0.08 },
  ],
  seconds: 0.34,
  volume: 0.16,
};

/** Two quick steps down: it is on its way. */
export const sent: Tune = {
  notes: [
    { frequency: E6, start: 0 },
    { frequency: C6, start: 0.07 },
  ],
  seconds: 0.3,
  volume: 0.1,
};

/** A telephone that rings like a little music box, with a rest before it starts again. */
export const ringing: Tune = {
  notes: [C6, E6, G6, E6, C6, E6, G6, E6].map((frequency, at) => ({
    frequency,
    start: at * 0.16 + (at > 3 ? 0.16 : 0),
  })),
  seconds: 2.6,
  volume: 0.16,
};

/** A bell's overtones: their place above the note, their share, and how many times a second they halve. */
const overtones = [
  { ratio: 1, share: 1, fade: 6 },
  { ratio: 2, share: 0.35, fade: 9 },
  { ratio: 3, share: 0.12, fade: 14 },
];

const ATTACK = 0.006;

export function chime({ notes, seconds, volume }: Tune, rate: number): Float32Array {
  return Float32Array.from({ length: Math.round(seconds * rate) }, (_, at) => {
    const time = at / rate;
    const ending = Math.min(1, (seconds - time) / 0.1);
    return (
      notes.reduce((sum, { frequency, start }) => sum + bell(frequency, time - start), 0) * volume * ending
    );
  });
}

function bell(frequency: number, time: number): number {
  if (time < 0) return 0;
  const attack = Math.min(1, time / ATTACK);
  return overtones.reduce(
    (sum, { ratio, share, fade }) =>
      sum + share * attack * 2 ** (-fade * time) * Math.sin(2 * Math.PI * frequency * ratio * time),
    0,
  );
}
