// The mouths of the phoneme guide: the lips from the front, and below them the same mouth cut open from the side.
import {
  blob,
  fill,
  form,
  line,
  oval,
  type Picture,
  type Point,
  put,
  soft,
  svg,
  type Tone,
  tones,
  within,
} from '../kit.ts';

const SIZE = 560;
const SKIN: Tone = ['#FFDCBE', '#F6C39D', '#FFEAD8'];
const LIP: Tone = ['#F0817C', '#DB625F', '#FFA9A2'];
const TONGUE: Tone = ['#FF9E97', '#F07F79', '#FFC4BE'];
const TOOTH = '#FFFFFF';
const HOLLOW = '#7A2F3B';

/** How a mouth stands, in numbers only: what lies between two mouths is their mean. */
interface Shape {
  /** Half the width and half the height of the opening between the lips. */
  wide: number;
  open: number;
  /** How far the lips push forward, 0 to 1. */
  pout: number;
  /** How high the tongue lies at five places: 0 on the floor of the mouth, 1 at its roof. */
  tip: number;
  blade: number;
  middle: number;
  back: number;
  root: number;
  /** How far the tip comes out between the teeth, 0 to 1. */
  out: number;
  /** How far the lower lip lies under the upper teeth, 0 to 1. */
  bite: number;
  /** How much can be seen of the throat's humming, and of the air from mouth and nose, 0 to 1. */
  voice: number;
  air: number;
  nose: number;
}

const rest: Shape = {
  ...{ wide: 70, open: 0, pout: 0 },
  ...{ tip: 0.35, blade: 0.45, middle: 0.5, back: 0.45, root: 0.4 },
  ...{ out: 0, bite: 0, voice: 0, air: 0, nose: 0 },
};

function between(a: Shape, b: Shape): Shape {
  const names = Object.keys(a) as (keyof Shape)[];
  return Object.fromEntries(names.map((name) => [name, (a[name] + b[name]) / 2])) as unknown as Shape;
}

// ---- from the front, around the middle of the mouth ----

function frontView({ wide, open, pout, tip, out, bite }: Shape): string {
  const [up, down] = [open * 0.9, open * 1.1 * (1 - 0.5 * bite)];
  const full = 20 + 6 * pout;
  const w = wide + 14 + 10 * pout;
  const top = up + full;
  const bottom = down + full * (1.25 - 0.25 * pout);
  const lips = `M${-w} 0C${-w * 0.7} ${-top * 0.7} ${-w * 0.34} ${-top * 1.12} ${-w * 0.16} ${-top}Q0 ${-top * 0.8} ${w * 0.16} ${-top}C${w * 0.34} ${-top * 1.12} ${w * 0.7} ${-top * 0.7} ${w} 0C${w * 0.66} ${bottom * 1.3} ${-w * 0.66} ${bottom * 1.3} ${-w} 0Z`;
  const gap = `M${-wide} 0C${-wide * 0.62} ${-up * 1.32} ${wide * 0.62} ${-up * 1.32} ${wide} 0C${wide * 0.62} ${down * 1.32} ${-wide * 0.62} ${down * 1.32} ${-wide} 0Z`;
  const teeth = (y: number, height: number, size: number) =>
    [-2.5, -1.5, -0.5, 0.5, 1.5, 2.5]
      .map((at) => {
        const [left, right] = [at * size - size / 2 + 1, at * size + size / 2 - 1];
        return fill(
          soft(`${left} ${y} ${right} ${y} ${right - 1} ${y + height} ${left + 1} ${y + height}`, 7),
          TOOTH,
        );
      })
      .join('');
  // The tip rises behind the upper teeth; what is seen then is the underside.
  const lift = Math.max(0, tip - 0.5) * 2;
  const tongueTop = down * 0.5 - lift * (open * 1.2 + 4);
  const tongueWidth = wide * (0.74 - 0.3 * lift);
  const tongue = [
    form(oval(0, tongueTop + 44, tongueWidth, 46), TONGUE, { shade: 0, light: 5 }),
    lift > 0.5 ? line(`M0 ${tongueTop + 16}V${tongueTop + 60}`, TONGUE[1], 4) : '',
  ].join('');
  const hasTeeth = pout < 0.6;
  const inner = [
    tongue,
    hasTeeth ? teeth(-up - 14, 12 + Math.min(26, open * 0.8 + 8) + 8 * bite, Math.max(20, wide * 0.34)) : '',
    hasTeeth && open > 10 && !bite && lift < 0.5
      ? teeth(down - Math.min(12, open * 0.3), 40, Math.max(18, wide * 0.3))
      : '',
  ];
  const seam = line(`M${-wide - 4} 0Q${-wide * 0.4} 5 0 1Q${wide * 0.4} 5 ${wide + 4} 0`, LIP[1], 5);
  const tipOut = [
    fill(
      blob([
        [-wide * 0.5, -3],
        [0, -6],
        [wide * 0.5, -3],
        [wide * 0.46, down + 10 * out],
        [0, down + 22 * out],
        [-wide * 0.46, down + 10 * out],
      ]),
      TONGUE[1],
    ),
    fill(
      blob([
        [-wide * 0.46, -5],
        [0, -8],
        [wide * 0.46, -5],
        [wide * 0.41, down + 6 * out],
        [0, down + 17 * out],
        [-wide * 0.41, down + 6 * out],
      ]),
      TONGUE[2],
    ),
    line(`M0 4V${down + 4}`, TONGUE[0], 5),
    within(gap, teeth(-up - 14, 18 + up, Math.max(20, wide * 0.34))),
  ].join('');
  return [
    form(lips, LIP, { shade: 5, light: 5 }),
    open < 3 ? seam : fill(gap, HOLLOW) + within(gap, inner.join('')),
    out > 0.4 ? tipOut : '',
  ].join('');
}

// ---- from the side, looking to the left; about 330 wide and 250 high ----

/** The roof of the mouth above the five places of the tongue, and its floor with a closed jaw. */
const places = [
  { x: 132, roof: 96, floor: 150 },
  { x: 156, roof: 78, floor: 152 },
  { x: 192, roof: 66, floor: 156 },
  { x: 236, roof: 70, floor: 166 },
  { x: 276, roof: 92, floor: 190 },
] as const;

function sideView(shape: Shape): string {
  const { open, pout, out, bite, voice, air, nose } = shape;
  const drop = open * 0.85;
  const forward = pout * 14;
  const lipLine = 116;
  const lower = lipLine + drop * (1 - 0.7 * bite);
  const face = `M70 -40L66 0C60 22 40 34 38 46C38 58 56 60 74 60C74 72 78 80 84 88L104 112L104 ${lower + 4}C92 ${lower + 30} 86 ${lower + 40} 88 ${lower + 56}C92 ${lower + 84} 130 ${lower + 92} 176 ${lower + 96}C210 ${lower + 104} 222 230 224 300L480 300L480 -40Z`;
  // The soft palate closes the way to the nose for all but the nasal sounds.
  const isOpenAbove = nose > 0.4;
  const mouth = `M98 ${lipLine - 2}L112 ${lipLine - 8}L120 98C140 74 166 64 196 64C240 64 270 74 288 98L304 122${isOpenAbove ? 'C308 100 306 70 302 40L330 40' : 'C304 84 312 66 322 70Q332 74 334 100'}C338 150 336 200 336 300L270 300L250 ${210 + drop * 0.4}L130 ${172 + drop}L112 ${lower + 16}L98 ${lower + 2}Z`;
  const noseWay =
    'M64 54C70 30 110 10 180 8C250 6 318 10 330 60L302 66C290 44 250 40 190 42C130 44 96 50 84 58Z';
  const heights = [shape.tip, shape.blade, shape.middle, shape.back, shape.root];
  const surface = places.map(({ x, roof, floor }, i): Point => {
    const low = floor + drop * (1 - i * 0.18);
    const high = low + (roof + 4 - low) * heights[i]!;
    // Between the teeth the tip lies on the lower ones.
    return i ? [x, high] : [x - out * 46, high + (120 + drop / 2 - high) * out];
  });
  const [tipX, tipY] = surface[0]!;
  const tongue = blob([
    [tipX - 3, tipY + 8],
    ...surface,
    [300, 232],
    [292, 300],
    [220, 300],
    [176, 196 + drop * 0.7],
    [142, 172 + drop * 0.9],
  ]);
  const upperTooth = soft('108 88 124 94 119 123 108 121', 5);
  const lowerTooth = soft(`110 ${127 + drop} 120 ${127 + drop} 127 ${157 + drop} 110 ${155 + drop}`, 5);
  const upperLip = blob(`${72 - forward} 98 92 84 110 96 106 114 ${86 - forward} 117 ${70 - forward} 110`);
  const tuck = bite * 12;
  const lowerLip = blob(
    `${80 - forward + tuck} ${lower + 1} ${104 + tuck / 2} ${lower - 1} ${112 + tuck / 2} ${lower + 16} 98 ${lower + 32} ${80 - forward} ${lower + 26} ${70 - forward + tuck} ${lower + 12}`,
  );
  const hum = [12, 27, 42].map((r) =>
    line(`M${206 - r} ${250 - r * 0.8}Q${206 - r * 1.7} 250 ${206 - r} ${250 + r * 0.8}`, tones.green[0], 7),
  );
  const breath = [-14, 4, 22].map((y) =>
    line(`M${56 - forward} ${lipLine + drop / 2 + y}h-36`, tones.sky[1], 7),
  );
  const sniff = [0, 18].map((x) => line(`M${44 + x} 70l-10 28`, tones.sky[1], 7));
  const seen = (marks: string[], share: number) =>
    share ? `<g opacity="${share}">${marks.join('')}</g>` : '';
  return [
    form(face, SKIN, { shade: 0, light: 5 }),
    fill(noseWay, isOpenAbove ? HOLLOW : SKIN[1]),
    fill(mouth, HOLLOW),
    fill(lowerTooth, TOOTH),
    form(tongue, TONGUE, { shade: 6, light: 5 }),
    fill(upperTooth, TOOTH),
    form(upperLip, LIP, { shade: 3, light: 3 }),
    form(lowerLip, LIP, { shade: 3, light: 3 }),
    seen(hum, voice),
    seen(breath, air),
    seen(sniff, nose),
  ].join('');
}

function draw(shape: Shape): string {
  return svg(
    SIZE,
    SIZE,
    fill('M0 0H560V262H0Z', SKIN[0]),
    line('M258 34Q264 46 280 42Q296 46 302 34', SKIN[1], 6),
    put(frontView(shape), { x: 280, y: 150, scale: 1.3 }),
    fill('M0 262H560V560H0Z', tones.ice[2]),
    within('M0 262H560V560H0Z', put(sideView(shape), { x: 104, y: 290 })),
    fill('M0 258H560V266H0Z', '#FFFFFF'),
  );
}

const picture = (name: string, shape: Shape): Picture => ({
  file: `sandbox/static/assets/ipa/mouth/${name}.webp`,
  width: SIZE,
  height: SIZE,
  svg: draw(shape),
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
  t: { ...ridge, tip: 0.5, blade: 0.6, air: 1 },
  'd-0': { ...ridge, voice: 1 },
  d: { ...ridge, tip: 0.5, blade: 0.6, voice: 1 },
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
  k: { ...velum, middle: 0.6, back: 0.7, air: 1 },
  'g-0': { ...velum, voice: 1 },
  g: { ...velum, middle: 0.6, back: 0.7, voice: 1 },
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

const shapeOf = (name = ''): Shape => ({ ...rest, ...shapes[name] });

export const mouths: Picture[] = [
  picture('rest', rest),
  ...Object.keys(shapes).map((name) => picture(name, shapeOf(name))),
  // On the way to a sound that doesn't burst out, and between the two halves of a gliding one.
  ...Object.keys(shapes)
    .filter((name) => !name.endsWith('-0') && !(`${name}-0` in shapes))
    .map((name) => picture(`${name}-1`, between(rest, shapeOf(name)))),
  ...Object.entries(glides).map(([name, halves]) => {
    const [from, to] = halves.split(' ');
    return picture(`${name}-1`, between(shapeOf(from), shapeOf(to)));
  }),
];
