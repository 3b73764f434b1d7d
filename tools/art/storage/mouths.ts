// The mouths of the phoneme guide.
import { type Picture, svg } from '../kit.ts';
import { between, rest, type Shape, SIZE, speakingMouth } from '../mouth.ts';

const picture = (name: string, shape: Shape): Picture => ({
  file: `sandbox/static/assets/ipa/mouth/${name}.webp`,
  width: SIZE,
  height: SIZE,
  svg: svg(SIZE, SIZE, speakingMouth(shape)),
});

const vowel = { voice: 1 };
const ridge = { wide: 82, open: 24, tip: 1, blade: 0.8 };
const velum = { wide: 78, open: 28, tip: 0.1, middle: 0.74, back: 1 };
const hiss = { wide: 92, open: 12, tip: 0.72, blade: 0.8, middle: 0.6 };
const hush = { wide: 52, open: 20, pout: 0.55, tip: 0.6, blade: 0.86, middle: 0.76 };
const curled = { wide: 50, open: 20, pout: 0.55, tip: 0.78, blade: 0.56, middle: 0.4, back: 0.6 };

/** Each sound by the name of its files; "-0" is the moment before it bursts out. */
const shapes: Record<string, Partial<Shape>> = {
  // Vowels with spread or open lips, then those with round lips.
  iy: { ...vowel, wide: 100, open: 14, tip: 0.3, blade: 0.8, middle: 0.96, back: 0.7 },
  ih: { ...vowel, wide: 88, open: 20, tip: 0.3, blade: 0.7, middle: 0.82, back: 0.62 },
  eh: { ...vowel, wide: 88, open: 32, tip: 0.25, blade: 0.6, middle: 0.68, back: 0.5 },
  ae: { ...vowel, wide: 92, open: 46, tip: 0.15, blade: 0.42, middle: 0.46, back: 0.32 },
  ax: { ...vowel, wide: 74, open: 20, tip: 0.3, blade: 0.5, middle: 0.58, back: 0.55 },
  er: { ...vowel, wide: 68, open: 22, pout: 0.3, tip: 0.4, blade: 0.6, middle: 0.66, back: 0.62 },
  ah: { ...vowel, wide: 76, open: 36, tip: 0.15, blade: 0.36, middle: 0.46, back: 0.5 },
  aa: { ...vowel, wide: 74, open: 52, tip: 0.1, blade: 0.2, middle: 0.3, back: 0.5, root: 0.55 },
  oh: { ...vowel, wide: 54, open: 42, pout: 0.5, tip: 0.1, blade: 0.2, middle: 0.36, back: 0.6, root: 0.6 },
  ao: { ...vowel, wide: 44, open: 32, pout: 0.8, tip: 0.1, blade: 0.22, middle: 0.45, back: 0.7, root: 0.6 },
  uh: { ...vowel, wide: 40, open: 20, pout: 0.8, tip: 0.15, blade: 0.35, middle: 0.6, back: 0.82, root: 0.6 },
  uw: { ...vowel, wide: 28, open: 15, pout: 1, tip: 0.15, blade: 0.35, middle: 0.66, back: 0.95, root: 0.65 },
  // Lips.
  'p-0': {},
  p: { wide: 74, open: 18, air: 1 },
  'b-0': { voice: 1 },
  b: { wide: 74, open: 18, voice: 1 },
  m: { voice: 1, nose: 1 },
  f: { wide: 80, open: 16, bite: 1, air: 1 },
  v: { wide: 80, open: 16, bite: 1, air: 1, voice: 1 },
  w: { ...vowel, wide: 26, open: 12, pout: 1, tip: 0.15, blade: 0.35, middle: 0.66, back: 0.95, root: 0.65 },
  // The tip of the tongue.
  th: { wide: 78, open: 18, tip: 0.5, blade: 0.55, out: 1, air: 1 },
  dh: { wide: 78, open: 18, tip: 0.5, blade: 0.55, out: 1, air: 1, voice: 1 },
  't-0': ridge,
  t: { ...ridge, tip: 0.82, blade: 0.72, air: 1 },
  'd-0': { ...ridge, voice: 1 },
  d: { ...ridge, tip: 0.82, blade: 0.72, voice: 1 },
  n: { ...ridge, voice: 1, nose: 1 },
  l: { ...ridge, blade: 0.5, voice: 1 },
  s: { ...hiss, air: 1 },
  z: { ...hiss, air: 1, voice: 1 },
  r: { ...curled, voice: 1 },
  'tr-0': { ...curled, tip: 1, blade: 0.8 },
  tr: { ...curled, air: 1 },
  'dr-0': { ...curled, tip: 1, blade: 0.8, voice: 1 },
  dr: { ...curled, air: 1, voice: 1 },
  // The middle and the back of the tongue.
  sh: { ...hush, air: 1 },
  zh: { ...hush, air: 1, voice: 1 },
  'ch-0': { ...hush, tip: 1, blade: 1 },
  'jh-0': { ...hush, tip: 1, blade: 1, voice: 1 },
  y: { ...vowel, wide: 94, open: 13, tip: 0.3, blade: 0.85, middle: 1, back: 0.7 },
  'k-0': velum,
  k: { ...velum, middle: 0.68, back: 0.86, air: 1 },
  'g-0': { ...velum, voice: 1 },
  g: { ...velum, middle: 0.68, back: 0.86, voice: 1 },
  ng: { ...velum, voice: 1, nose: 1 },
  hh: { wide: 78, open: 30, air: 1 },
};

/** Vowels that glide from one mouth to another. */
const glides = {
  ey: 'eh ih',
  ay: 'aa ih',
  oy: 'ao ih',
  aw: 'aa uh',
  ow: 'ax uh',
  ia: 'ih ax',
  ea: 'eh ax',
  ua: 'uh ax',
};

export const shapeOf = (name = ''): Shape => ({ ...rest, ...shapes[name] });

export const mouths: Picture[] = [
  picture('rest', rest),
  ...Object.keys(shapes).map((name) => picture(name, shapeOf(name))),
  // On the way to a sound that doesn't burst out, and between the two halves of a gliding one.
  ...Object.keys(shapes)
    .filter((name) => !name.endsWith('-0') && !(`${name}-0` in shapes))
    .map((name) => picture(`${name}-1`, between(rest, shapeOf(name), 0.5))),
  ...Object.entries(glides).map(([name, halves]) => {
    const [from, to] = halves.split(' ');
    return picture(`${name}-1`, between(shapeOf(from), shapeOf(to), 0.5));
  }),
];
