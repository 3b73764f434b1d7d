// A mouth that speaks: the lips from the front, and below them the same mouth cut open from the side.
import { blob, fill, form, line, oval, type Point, put, soft, type Tone, tones, within } from './kit.ts';

/** Of the square that it is drawn in. */
export const SIZE = 560;
const SKIN: Tone = ['#FFDCBE', '#F6C39D', '#FFEAD8'];
const LIP: Tone = ['#F0817C', '#DB625F', '#FFA9A2'];
const TONGUE: Tone = ['#FF9E97', '#F07F79', '#FFC4BE'];
const TOOTH = '#FFFFFF';
const HOLLOW = '#7A2F3B';

/** How a mouth stands, in numbers only: what lies between two mouths can be reckoned. */
export interface Shape {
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

export const rest: Shape = {
  wide: 70,
  open: 0,
  pout: 0,
  tip: 0.35,
  blade: 0.45,
  middle: 0.5,
  back: 0.45,
  root: 0.4,
  out: 0,
  bite: 0,
  voice: 0,
  air: 0,
  nose: 0,
};

/** On the way from one mouth to another, from 0 to 1. */
export function between(a: Shape, b: Shape, share: number): Shape {
  const names = Object.keys(a) as (keyof Shape)[];
  const mixed = names.map((name) => [name, a[name] + (b[name] - a[name]) * share]);
  return Object.fromEntries(mixed) as unknown as Shape;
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

export function speakingMouth(shape: Shape): string {
  return [
    fill('M0 0H560V262H0Z', SKIN[0]),
    line('M258 34Q264 46 280 42Q296 46 302 34', SKIN[1], 6),
    put(frontView(shape), { x: 280, y: 150, scale: 1.3 }),
    fill('M0 262H560V560H0Z', tones.ice[2]),
    within('M0 262H560V560H0Z', put(sideView(shape), { x: 104, y: 290 })),
    fill('M0 258H560V266H0Z', '#FFFFFF'),
  ].join('');
}
