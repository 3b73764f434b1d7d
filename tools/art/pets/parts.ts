// What all pets share: faces, limbs and eggs. Heads are about 184×152 around (0, 0); whole pets stand on (0, 0).
import {
  BLUSH,
  blob,
  dot,
  fill,
  form,
  INK,
  line,
  oval,
  type Points,
  put,
  type Tone,
  within,
} from '../kit.ts';
import { lids, swing } from './motion.ts';

export const pair = (draw: (side: number) => string) => draw(-1) + draw(1);

export const SKULL = '0 -74 52 -66 90 -18 86 32 52 66 0 74 -52 66 -86 32 -90 -18 -52 -66';

/** Large shining eyes that blink. */
export function eyes(
  moment: number,
  { gap = 38, y = 6, r = 16, iris = '#7A4A21' }: { gap?: number; y?: number; r?: number; iris?: string } = {},
): string {
  const open = lids(moment);
  return pair((side) => {
    const x = side * gap;
    if (open < 0.3) return line(`M${x - r} ${y + 2}Q${x} ${y + r * 0.9} ${x + r} ${y + 2}`, INK, 5);
    const ball = oval(x, y, r, r * 1.16 * open);
    return (
      fill(ball, INK) +
      within(ball, fill(oval(x, y + r * 0.98, r * 0.84, r * 0.66), iris)) +
      dot(x - r * 0.3, y - r * 0.42 * open, r * 0.4 * open, '#FFFFFF') +
      dot(x + r * 0.38, y + r * 0.4 * open, r * 0.2 * open, '#FFFFFF', 0.85)
    );
  });
}

export const cheeks = (gap = 64, y = 34) => pair((side) => fill(oval(side * gap, y, 14, 9), BLUSH, 0.55));

export type Mouth = 'smile' | 'laugh' | 'proud';

/** A mouth under a nose whose tip is at (0, y). */
export function mouth(kind: Mouth, y: number): string {
  if (kind === 'smile') return line(`M-14 ${y + 8}Q-7 ${y + 17} 0 ${y + 8}Q7 ${y + 17} 14 ${y + 8}`, INK, 4);
  if (kind === 'proud') return line(`M-18 ${y + 9}Q0 ${y + 22} 20 ${y + 6}`, INK, 4.4);
  const open = `M-17 ${y + 7}Q0 ${y + 13} 17 ${y + 7}Q17 ${y + 30} 0 ${y + 30}Q-17 ${y + 30} -17 ${y + 7}Z`;
  return fill(open, '#8F3B3B') + within(open, fill(oval(0, y + 30, 12, 9), BLUSH));
}

export const nose = (y: number, color = INK, size = 1) =>
  put(
    fill('M-12 -5Q-12 -9 0 -9Q12 -9 12 -5Q11 3 0 8Q-11 3 -12 -5Z', color) +
      fill(oval(-4, -5, 4, 2), '#FFFFFF', 0.55),
    { y, scale: size },
  );

/** A head of fur: ears behind it, `marks` painted on it. */
export function head(
  fur: Tone,
  { skull = SKULL, ears = '', marks = '' }: { skull?: Points; ears?: string; marks?: string } = {},
): string {
  return ears + form(blob(skull), fur, { shade: 9, light: 5, inner: marks });
}

/** An ear that turns around its root at (x, y) on the right; the left one is its mirror. */
export function ears(draw: string, x: number, y: number, turn: number, wiggle = 0): string {
  return (
    put(put(draw, { turn: turn + wiggle }), { x, y }) +
    put(put(draw, { turn: turn - wiggle }), { x: -x, y, flip: true })
  );
}

export interface Limbs {
  fur: Tone;
  /** Of the feet, where they differ. */
  paw?: Tone;
  /** Of the hands, where they differ from the feet. */
  hand?: Tone;
  belly: string;
}

/** Where the hand of the arm on this side is, for a body that stands on (0, 0). Angle 0 hangs down, 180 points up. */
export function handAt(side: number, angle: number, length = 62): readonly [x: number, y: number] {
  const turn = (angle * Math.PI) / 180;
  return [side * (42 + Math.sin(turn) * (length - 14)), -112 + Math.cos(turn) * (length - 14)];
}

/** The arm on this side. */
export function arm({ fur, paw = fur, hand = paw }: Limbs, side: number, angle: number, length = 62): string {
  return put(
    line(`M0 4V${length - 16}`, fur[1], 30) +
      line(`M-1 0V${length - 19}`, fur[0], 27) +
      form(oval(0, length - 14, 17, 16), hand, { shade: 4, light: 0 }),
    { x: side * 42, y: -112, turn: -side * angle },
  );
}

/** Body, legs and belly of a pet that stands on (0, 0); its head is at (0, -196). */
export function body({ fur, paw = fur, belly }: Limbs, marks = ''): string {
  return [
    pair((side) => form(oval(side * 32, -12, 30, 16), paw, { shade: 5, light: 0 })),
    form(blob('0 -146 42 -130 62 -78 58 -30 0 -10 -58 -30 -62 -78 -42 -130'), fur, {
      shade: 9,
      light: 5,
      inner: marks + fill(oval(0, -66, 40, 50), belly),
    }),
  ].join('');
}

const EDGE = '-118 0 -92 26 -66 2 -40 28 -12 4 14 28 42 2 68 26 94 0 118 10';

/** The lower half of a broken egg with a painted band; its edge is at y 0, its foot at y 150. */
export function shell(tone: Tone): string {
  const points = EDGE.split(' ');
  const edge = points.flatMap((x, i) => (i % 2 ? [] : [`${x} ${points[i + 1]}`])).join('L');
  const spots = [
    [-70, 78, 15],
    [-18, 104, 19],
    [44, 74, 14],
    [82, 100, 10],
    [-46, 128, 9],
  ].map(([x = 0, y = 0, r = 0]) => dot(x, y, r, tone[0]));
  return form(`M${edge}C122 92 74 150 0 150C-74 150 -122 92 -118 0Z`, ['#FFF6E5', '#F1DBB6', '#FFFFFF'], {
    shade: 14,
    light: 0,
    inner: spots.join('') + line('M-130 44Q0 74 130 44', tone[2], 9),
  });
}

/** The other half, which lies on the pet's head like a hat. */
export const shellHat = (tone: Tone) =>
  form(
    'M-50 0L-34 12L-18 0L0 13L18 0L34 12L50 0C50 -42 24 -62 0 -62C-24 -62 -50 -42 -50 0Z',
    ['#FFF6E5', '#F1DBB6', '#FFFFFF'],
    { shade: 8, light: 0, inner: dot(-14, -30, 9, tone[0]) + dot(20, -20, 7, tone[0]) },
  );

/** A cape that hangs from the shoulders and moves in the wind. */
export function cape(moment: number, tone: Tone): string {
  const wind = swing(moment) * 10;
  const low = swing(moment, 1, 0.2) * 8;
  return form(
    `M-46 -128C-84 -92 ${-112 + wind} -50 ${-116 + wind} ${-6 + low}Q${-58 + wind} ${8 - low} 0 ${-4 + low}Q${58 + wind} ${10 - low} ${116 + wind} ${-8 + low}C${110 + wind} -54 84 -92 46 -128Z`,
    tone,
    { shade: 12, light: 6 },
  );
}
