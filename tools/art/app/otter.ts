// Rilo, the otter who sails the book boat: the friendly face of the app.
import { BLUSH, blob, dot, eye, fill, form, INK, line, oval, put, type Tone, tones } from '../kit.ts';

export type Mood = 'smile' | 'happy' | 'open' | 'speak' | 'wink' | 'think' | 'sleep';

const FUR: Tone = ['#B97A4B', '#9C623A', '#CE9264'];
const BELLY = '#FFEBD0';
const SCARF: Tone = tones.green;

/** The head, about 136×112 around (0, 0). */
export function head(mood: Mood = 'smile'): string {
  const skull = blob([
    [0, -50],
    [36, -44],
    [60, -18],
    [68, 14],
    [46, 42],
    [0, 52],
    [-46, 42],
    [-68, 14],
    [-60, -18],
    [-36, -44],
  ]);
  const earAt = (s: number) => dot(s * 55, -33, 12.5, FUR[1]) + dot(s * 54, -31, 6.5, '#E9A88A');
  const mask = blob([
    [0, -6],
    [22, -4],
    [48, 10],
    [52, 28],
    [34, 42],
    [0, 48],
    [-34, 42],
    [-52, 28],
    [-48, 10],
    [-22, -4],
  ]);
  const shut = (s: number) => line(`M${s * 28 - 9} -4Q${s * 28} -14 ${s * 28 + 9} -4`, INK, 4.5);
  const down = (s: number) => line(`M${s * 28 - 9} -8Q${s * 28} 1 ${s * 28 + 9} -8`, INK, 4.5);
  const open = (s: number) => eye(s * 28, -7, 9);
  const up = (s: number) => dot(s * 28, -7, 9, INK) + dot(s * 28 + 2, -11, 4, '#FFFFFF');
  const eyes = {
    smile: open(-1) + open(1),
    open: open(-1) + open(1),
    speak: open(-1) + open(1),
    happy: shut(-1) + shut(1),
    wink: open(-1) + shut(1),
    think: up(-1) + up(1),
    sleep: down(-1) + down(1),
  }[mood];
  const whiskers = (s: number) =>
    line(`M${s * 34} 20Q${s * 52} 14 ${s * 70} 16M${s * 34} 27Q${s * 52} 26 ${s * 68} 31`, '#8A5A3B', 2);
  const lips = line('M-13 24Q-7 32 0 25Q7 32 13 24', INK, 3.6);
  const mouth =
    mood === 'open' || mood === 'happy'
      ? fill('M-14 24Q0 30 14 24Q14 44 0 44Q-14 44 -14 24Z', '#8F3B3B') +
        fill('M-9 37Q0 30 9 37Q6 44 0 44Q-6 44 -9 37Z', BLUSH)
      : mood === 'speak'
        ? fill('M-10 25Q0 29 10 25Q10 37 0 37Q-10 37 -10 25Z', '#8F3B3B')
        : mood === 'think'
          ? line('M-6 26Q3 32 10 25', INK, 3.6)
          : lips;
  return [
    earAt(-1),
    earAt(1),
    form(skull, FUR, { shade: 7, light: 4 }),
    fill(mask, BELLY),
    `<ellipse cx="-47" cy="7" rx="10" ry="7" fill="${BLUSH}" opacity=".6"/>`,
    `<ellipse cx="47" cy="7" rx="10" ry="7" fill="${BLUSH}" opacity=".6"/>`,
    whiskers(-1),
    whiskers(1),
    eyes,
    mouth,
    fill('M-12 4Q-12 -3 0 -3Q12 -3 12 4Q12 11 0 17Q-12 11 -12 4Z', INK),
    `<ellipse cx="-4" cy="2" rx="4" ry="2.4" fill="#FFFFFF" opacity=".55"/>`,
  ].join('');
}

/** An arm from the shoulder at (0, 0); angle 0 hangs down. */
export function arm(angle = 0, length = 46): string {
  return put(line(`M0 6V${length - 10}`, FUR[1], 22) + line(`M0 0V${length - 13}`, FUR[0], 20), {
    turn: angle,
  });
}

export type Pose = {
  mood?: Mood;
  /** Angles of the arms from hanging straight down, positive outwards and up. */
  left?: number;
  right?: number;
  /** How long the arms are; a raised one needs more to reach past the head. */
  reach?: readonly [left: number, right: number];
  /** Without legs and tail: for an otter who sits in or behind something. */
  bust?: boolean;
  tilt?: number;
  /** Drawn in front of the body, behind the arms. */
  holding?: string;
};

/** The whole otter, standing with the feet at (0, 0), about 150 wide and 232 high. */
export function otter({
  mood = 'smile',
  left = 18,
  right = 18,
  reach = [46, 46],
  bust = false,
  tilt = 0,
  holding = '',
}: Pose = {}): string {
  const body = blob([
    [0, -128],
    [30, -112],
    [44, -70],
    [46, -34],
    [28, -8],
    [0, -4],
    [-28, -8],
    [-46, -34],
    [-44, -70],
    [-30, -112],
  ]);
  const belly = blob([
    [0, -108],
    [22, -92],
    [30, -58],
    [28, -28],
    [0, -12],
    [-28, -28],
    [-30, -58],
    [-22, -92],
  ]);
  const foot = (s: number) => form(oval(s * 24, -7, 20, 10), FUR, { shade: 4, light: 0 });
  const tail = 'M30 -34C62 -26 84 -40 96 -66Q104 -76 109 -64C116 -30 84 2 26 -6Z';
  return [
    bust ? '' : form(tail, [FUR[1], '#86522E', FUR[1]], { shade: 6, light: 0 }),
    form(body, FUR, { shade: 7, light: 4 }),
    fill(belly, BELLY),
    bust ? '' : foot(-1) + foot(1),
    holding,
    put(arm(left, reach[0]), { x: -31, y: -98 }),
    put(arm(-right, reach[1]), { x: 31, y: -98 }),
    fill('M-34 -118Q0 -96 34 -118L38 -106Q0 -80 -38 -106Z', SCARF[0]),
    fill('M-4 -98L14 -64Q18 -56 8 -60L-2 -66L-12 -58Q-20 -54 -17 -64Z', SCARF[1]),
    dot(-2, -96, 8, SCARF[0]),
    put(head(mood), { y: -170, turn: tilt }),
  ].join('');
}
