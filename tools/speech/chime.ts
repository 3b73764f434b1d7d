/** Three rising bell notes of a major chord (C, E, G), each struck before the last has faded. */
const notes = [
  { frequency: 1046.5, start: 0 },
  { frequency: 1318.5, start: 0.09 },
  { frequency: 1568, start: 0.18 },
];

/** A bell's overtones: their place above the note, their share, and how many times a second they halve. */
const overtones = [
  { ratio: 1, share: 1, fade: 6 },
  { ratio: 2, share: 0.35, fade: 9 },
  { ratio: 3, share: 0.12, fade: 14 },
];

const SECONDS = 0.95;
const ATTACK = 0.006;
const VOLUME = 0.22;

export function chime(rate: number): Float32Array {
  return Float32Array.from({ length: Math.round(SECONDS * rate) }, (_, at) => {
    const time = at / rate;
    const ending = Math.min(1, (SECONDS - time) / 0.1);
    return (
      notes.reduce((sum, { frequency, start }) => sum + bell(frequency, time - start), 0) * VOLUME * ending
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
