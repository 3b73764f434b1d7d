import {
  BLUSH,
  blob,
  box,
  dot,
  eye,
  face,
  fill,
  form,
  INK,
  leaf,
  line,
  oval,
  type Picture,
  put,
  shadow,
  shine,
  soft,
  type Tone,
  tones,
  turned,
  within,
} from '../kit.ts';
import { cow } from './animals.ts';
import { basket, lemonSlice, orange, orangeHalf } from './fruit.ts';
import { balloon, drink, fence, fork, knife, palm, plate } from './props.ts';
import { gingham, meadow, paint, plain, scene, sea, stand, table, word } from './scenes.ts';

const PASTEL = '#FFEFC9';
const CRUST: Tone = ['#D58F4C', '#B97035', '#E9AE72'];
const CRUMB: Tone = ['#FFE3B0', '#F6CD8B', '#FFF1D2'];
const MILKY: Tone = ['#FFFFFF', '#DCE6F1', '#FFFFFF'];

const toast = (x: number, y: number, s: number) =>
  `M${x - 40 * s} ${y - 10 * s}C${x - 64 * s} ${y - 16 * s} ${x - 62 * s} ${y - 58 * s} ${x - 26 * s} ${y - 60 * s}C${x - 10 * s} ${y - 66 * s} ${x + 10 * s} ${y - 66 * s} ${x + 26 * s} ${y - 60 * s}C${x + 62 * s} ${y - 58 * s} ${x + 64 * s} ${y - 16 * s} ${x + 40 * s} ${y - 10 * s}V${y + 48 * s}Q${x + 40 * s} ${y + 60 * s} ${x + 28 * s} ${y + 60 * s}H${x - 28 * s}Q${x - 40 * s} ${y + 60 * s} ${x - 40 * s} ${y + 48 * s}Z`;

/** A slice of toast, standing on y = 84 at full size. */
export function bread({ smiling = false } = {}): string {
  return [
    form(toast(14, 6, 1.26), CRUST, { shade: 7, light: 0 }),
    form(toast(-8, 8, 1.26), CRUST, { shade: 7, light: 4 }),
    form(toast(-8, 9, 1.08), CRUMB, { shade: 6, light: 4 }),
    smiling
      ? face(-8, 10, { scale: 1.2 })
      : [
          [-34, -26],
          [8, -36],
          [20, 0],
          [-26, 14],
          [2, 30],
          [-2, -8],
          [24, 44],
          [-38, 46],
        ]
          .map(([x, y], i) => fill(oval(x!, y!, i % 2 ? 4 : 3, 2.4), '#F0C27C'))
          .join(''),
  ].join('');
}

function loaf(): string {
  const d = 'M-86 30C-92 -34 -50 -48 0 -48C50 -48 92 -34 86 30Q86 44 70 44H-70Q-86 44 -86 30Z';
  return form(d, CRUST, {
    shade: 11,
    light: 5,
    inner: line('M-46 -30L-34 0M-14 -38L-2 -6M20 -38L32 -6M52 -28L62 0', '#FFE3B0', 10),
  });
}

/** A gabled milk carton with the patches of a cow. */
export function milk(): string {
  return [
    form(soft('-46 -40 -28 -74 34 -74 50 -40', 4), MILKY, { shade: 6, light: 0 }),
    form(box(-30, -90, 66, 20, 5), tones.sky, { shade: 4, light: 3 }),
    form(soft('-48 -42 50 -42 50 84 -48 84', 7), MILKY, {
      shade: 0,
      light: 0,
      inner:
        fill('M24 -50H60V90H24Z', '#E3ECF5') +
        fill(blob('-52 -30 -24 -36 -16 -16 -32 0 -54 -4'), '#56657A') +
        fill(blob('30 0 56 -12 58 26 34 22'), '#3D495B') +
        fill('M-60 50Q-30 36 0 50T60 50V90H-60Z', '#6CC5FF') +
        fill('M24 46Q40 40 60 50V90H24Z', '#3FA5E8'),
    }),
    face(-12, 16, { scale: 1 }),
  ].join('');
}

export function glass(drink: Tone, level = -34): string {
  const cup = soft('-40 -60 40 -60 30 84 -30 84', 9);
  return [
    fill(cup, '#BFE0F5', 0.8),
    within(
      soft('-34 -60 34 -60 25 78 -25 78', 7),
      fill(`M-50 ${level}H50V90H-50Z`, drink[0]) +
        fill(`M10 ${level}H50V90H4Z`, drink[1], 0.7) +
        fill(oval(0, level, 36, 6), drink[2]),
    ),
    line('M-27 -44L-21 50', '#FFFFFF', 5),
  ].join('');
}

export function egg({ smiling = false, tone = ['#FFDDBB', '#F3BE8F', '#FFEDDA'] as Tone } = {}): string {
  return (
    form('M0 -72C34 -72 62 -14 62 24C62 62 34 84 0 84C-34 84 -62 62 -62 24C-62 -14 -34 -72 0 -72Z', tone, {
      shade: 12,
      light: 6,
    }) +
    shine(-30, -16, 8, 20, 24, 0.8) +
    (smiling ? face(0, 26, { scale: 1.3 }) : '')
  );
}

/** Half a boiled egg. */
export function eggHalf(): string {
  return (
    form('M0 -56C28 -56 50 -12 50 18C50 48 28 64 0 64C-28 64 -50 48 -50 18C-50 -12 -28 -56 0 -56Z', MILKY, {
      shade: 6,
      light: 0,
    }) +
    form(oval(0, 18, 27), tones.gold, { shade: 5, light: 3 }) +
    shine(-10, 8, 5, 7, 40, 0.6)
  );
}

function friedEgg(): string {
  return (
    form(blob('-60 -20 -26 -52 20 -44 58 -26 66 16 36 44 0 40 -36 52 -64 22'), MILKY, {
      shade: 5,
      light: 0,
    }) +
    form(oval(-2, -2, 26), tones.gold, { shade: 6, light: 3 }) +
    shine(-11, -11, 5, 7, 40, 0.7)
  );
}

/** A bowl whose rim lies at y = 0 and whose foot stands on y = 84. */
export function bowl(tone: Tone = tones.red, inside = ''): string {
  const d = 'M-82 0H82C82 44 54 74 26 74H-26C-54 74 -82 44 -82 0Z';
  const waves = line(`M-90 26${'q11 -12 22 0t22 0'.repeat(5)}`, '#FFFFFF', 5);
  return [
    form(box(-30, 68, 60, 16, 5), [tone[1], tone[1], tone[0]], { shade: 0, light: 0 }),
    fill(oval(0, 0, 82, 16), tone[1]),
    inside,
    form(d, tone, { shade: 11, light: 0, inner: waves }),
    fill('M-84 -3Q0 18 84 -3V6Q0 26 -84 6Z', tone[2]),
  ].join('');
}

const chopsticks = (x: number, y: number, turn: number) =>
  put(line('M-5 -70L-3 60M9 -70L4 60', '#B97A4B', 7) + line('M-5 -70V-58M9 -70L8 -58', '#F0605D', 7), {
    x,
    y,
    turn,
  });

export function rice(tone: Tone = tones.sky): string {
  const heap =
    'M-72 4C-72 -30 -50 -38 -44 -46C-30 -70 -8 -62 0 -68C14 -74 34 -60 40 -50C56 -42 72 -26 72 4Q0 26 -72 4Z';
  const grains = [
    [-50, -20, 30],
    [-30, -42, -30],
    [-28, -8, 10],
    [-8, -30, 60],
    [-4, -54, 20],
    [14, -12, -20],
    [22, -44, 40],
    [40, -24, -40],
    [54, -4, 20],
    [-10, -6, -50],
    [34, -2, 70],
    [-56, -2, -20],
  ];
  return bowl(
    tone,
    form(heap, MILKY, { shade: 8, light: 0 }) +
      grains.map(([x, y, a]) => turned(fill(oval(x!, y!, 7, 3.2), '#DCE6F1'), a!, x!, y!)).join(''),
  );
}

export function fish(tone: Tone = tones.sky, belly = '#E3F5FF'): string {
  const body = 'M-88 4C-66 -44 -10 -54 34 -20C44 -12 48 -8 52 -4C48 6 44 14 34 24C-10 58 -66 50 -88 4Z';
  const scales = [
    [-8, -14],
    [12, -12],
    [2, 2],
    [22, 4],
    [-8, 18],
    [12, 20],
  ]
    .map(([x, y]) => line(`M${x! + 6} ${y! - 8}q-10 8 0 16`, tone[1], 3.4))
    .join('');
  return [
    form(soft('40 0 84 -44 78 0 86 46', 12), [tone[1], tone[1], tone[0]], { shade: 0, light: 4 }),
    form('M-30 -34C-20 -66 18 -68 30 -22Z', [tone[1], tone[1], tone[0]], { shade: 0, light: 4 }),
    form(body, tone, { shade: 9, light: 5, inner: fill(oval(-36, 48, 70, 26), belly) + scales }),
    fill('M-14 22C2 16 16 28 16 44C2 46 -12 40 -14 22Z', tone[1]),
    line('M-34 -26Q-20 2 -34 30', tone[1], 4),
    fill(oval(-46, 16, 8, 5.5), BLUSH, 0.6),
    eye(-56, -8, 8.5),
    line('M-84 10Q-78 18 -70 14', INK, 3.4),
  ].join('');
}

export function cake(): string {
  const cream = `M-72 -12C-72 -26 72 -26 72 -12V6${'q-9 16 -18 0'.repeat(8)}Z`;
  const strawberry = (x: number, y: number) =>
    put(
      form('M0 -11C16 -13 16 2 0 14C-16 2 -16 -13 0 -11Z', tones.red, { shade: 4, light: 2 }) +
        fill('M-9 -11L0 -7L9 -11L0 -16Z', '#1F9D63'),
      { x, y },
    );
  return [
    form(oval(0, 74, 92, 11), MILKY, { shade: 4, light: 0 }),
    form(box(-72, -14, 144, 88, 10), ['#FFD9A0', '#F5BE78', '#FFE8C4'], {
      shade: 11,
      light: 0,
      inner: fill('M-80 32H80V44H-80Z', '#FF8684'),
    }),
    fill(oval(0, -14, 72, 17), '#FFFFFF'),
    form(cream, tones.pink, { shade: 5, light: 0 }),
    fill(oval(0, -16, 66, 12), '#FFE0E1'),
    strawberry(-48, -22),
    strawberry(48, -22),
    strawberry(-24, -14),
    strawberry(24, -14),
    form(box(-6, -62, 12, 48, 4), tones.sky, {
      shade: 3,
      light: 0,
      inner: line('M-10 -44L10 -54M-10 -28L10 -38M-10 -12L10 -22', '#FFFFFF', 4),
    }),
    fill('M0 -92C10 -80 11 -66 0 -66C-11 -66 -10 -80 0 -92Z', '#FD9700') +
      fill('M0 -81C5 -74 5 -67 0 -67C-5 -67 -5 -74 0 -81Z', '#FFE873'),
  ].join('');
}

function cakeSlice(): string {
  return [
    form(soft('-70 0 64 -24 64 50 -70 56', 8), ['#FFD9A0', '#F5BE78', '#FFE8C4'], {
      shade: 5,
      light: 0,
      inner: fill('M-80 26L80 8V22L-80 38Z', '#FF8684'),
    }),
    form(soft('-74 2 30 -46 68 -24 66 -8 -70 16', 8), tones.pink, { shade: 4, light: 3 }),
    put(
      form('M0 -13C20 -16 20 2 0 18C-20 2 -20 -16 0 -13Z', tones.red, { shade: 5, light: 2 }) +
        fill('M-10 -13L0 -8L10 -13L0 -20Z', '#1F9D63'),
      { x: 26, y: -42 },
    ),
  ].join('');
}

export function juice(drink: Tone = tones.orange, rim = orangeHalf()): string {
  return [
    line('M6 20L26 -78L46 -86', tones.red[0], 8) + line('M12 -8L14 -18M19 -42L21 -52', '#FFFFFF', 8),
    put(glass(drink, -30), { scale: 1.1, y: -8 }),
    put(rim, { x: -42, y: -66, scale: 0.74 }),
  ].join('');
}

export function noodles(tone: Tone = tones.red): string {
  const strand = (d: string) => line(d, '#F2B544', 9) + line(d, '#FFDC85', 5);
  const inside = [
    fill(oval(0, 0, 74, 13), '#F7B65C'),
    [
      'M-62 2C-50 -20 -22 -18 -14 4',
      'M-44 6C-34 -26 2 -26 10 6',
      'M-18 6C-8 -20 26 -22 34 6',
      'M14 4C24 -18 52 -16 60 4',
    ]
      .map(strand)
      .join(''),
    put(eggHalf(), { x: -42, y: -16, scale: 0.42, turn: -24 }),
    leaf(-14, -2, 28, -12) + leaf(-10, -2, 26, 22, tones.darkGreen),
    ['M20 4V-58', 'M30 4V-62', 'M40 4V-62', 'M50 4V-58'].map(strand).join(''),
  ].join('');
  return put(
    bowl(tone, inside) +
      line('M-24 -84L72 -52M-30 -70L70 -44', '#B97A4B', 7) +
      fill(box(14, -66, 44, 14, 7), '#FFDC85'),
    { y: 2 },
  );
}

const steam = (x: number, y: number) =>
  line(
    `M${x} ${y}q-8 -10 0 -20t0 -20M${x + 22} ${y + 4}q-8 -10 0 -20t0 -20M${x + 44} ${y}q-8 -10 0 -20t0 -20`,
    '#FFFFFF',
    5,
  );

/** A rice ball with its strip of seaweed. */
function riceBall(smiling = true): string {
  const d = soft('0 -70 78 66 -78 66', 44);
  return (
    form(d, MILKY, { shade: 9, light: 0, inner: fill('M-26 30H26V80H-26Z', tones.ink[0]) }) +
    (smiling ? face(0, 2, { scale: 1.2 }) : '')
  );
}

/** A bowl of noodles seen from above. */
function noodleSoup(): string {
  const swirl = (x: number, y: number, turn: number) =>
    put(
      [34, 25, 16, 7]
        .map((r) =>
          line(
            `M${-r} 0A${r} ${r * 0.8} 0 0 1 ${r} 0A${r} ${r * 0.8} 0 0 1 ${-r * 0.4} ${r * 0.7}`,
            '#FFDC85',
            6,
          ),
        )
        .join(''),
      { x, y, turn },
    );
  return [
    fill(oval(3, 7, 92, 92), '#11181C', 0.08),
    form(oval(0, 0, 92), tones.red, { shade: 8, light: 5 }),
    dot(0, 0, 78, '#F2A24A'),
    dot(0, 0, 74, '#F7B65C'),
    swirl(-30, -22, 0) + swirl(26, -34, 80) + swirl(-12, 30, 190) + swirl(36, 20, 260),
    put(eggHalf(), { x: -36, y: 26, scale: 0.5, turn: -60 }),
    put(eggHalf(), { x: -12, y: 46, scale: 0.5, turn: -30 }),
    leaf(20, 44, 34, 70) + leaf(20, 44, 34, 20, tones.darkGreen) + leaf(20, 44, 28, 120),
    [
      [28, -30],
      [48, -16],
    ]
      .map(([x, y]) => form(oval(x!, y!, 15), tones.pink, { shade: 3, light: 0 }) + dot(x!, y!, 6, '#FF8684'))
      .join(''),
  ].join('');
}

/** Two strings of small flags along the upper edge; the middle stays free. */
const bunting =
  line('M-10 14Q90 66 216 -8Q342 66 442 14', '#9995FF', 3) +
  [
    [30, 30, 8],
    [74, 37, 0],
    [118, 33, -14],
    [160, 19, -24],
  ]
    .flatMap(([x, y, turn], i) => {
      const flag = (left: number, slant: number, color: string) =>
        put(fill(soft('-13 0 13 0 0 28', 3), color), { x: left, y: y!, turn: slant });
      const colors = ['#FF8684', '#FFCE7A', '#6CC5FF', '#3BC97C'];
      return [flag(x!, turn!, colors[i]!), flag(432 - x!, -turn!, colors[3 - i]!)];
    })
    .join('');

export const pictures: Picture[] = [
  ...word(
    'bread',
    plain(PASTEL, bread()),
    scene(
      table('#D6F0FF'),
      shadow(176, 196, 112),
      put(loaf(), { x: 172, y: 140, scale: 1.26 }),
      stand(bread({ smiling: true }), 320, 142, 0.82),
    ),
    scene(
      gingham('#FFCE7A'),
      plate(212, 122, 128, '#FFB3AE', 106),
      put(bread(), { x: 172, y: 116, scale: 0.76, turn: -12 }),
      put(bread({ smiling: true }), { x: 250, y: 124, scale: 0.8, turn: 8 }),
      knife(372, 122, 4),
      drink(56, 92, '#8A5A3B', tones.sky, 26),
    ),
  ),
  ...word(
    'milk',
    plain(PASTEL, put(milk(), { x: -22 }) + put(glass(MILKY, -26), { x: 56, y: 26, scale: 0.68 }), 82),
    scene(
      table('#E3F6EA'),
      stand(glass(MILKY, -30), 110, 136, 0.88, 40),
      stand(glass(MILKY, -30), 322, 136, 0.88, 40),
      stand(milk(), 216, 124, 1.06, 56),
    ),
    scene(meadow(), fence(-6, 440, 168), stand(milk(), 134, 126, 0.92, 50), stand(cow(), 290, 130, 1)),
  ),
  ...word(
    'egg',
    plain(
      PASTEL,
      put(egg(), { x: -24, scale: 0.98, y: 1 }) + put(eggHalf(), { x: 50, y: 36, scale: 0.76 }),
      78,
    ),
    scene(
      table('#FFE1DC'),
      put(egg({ smiling: true }), { x: 156, y: 84, scale: 0.62 }),
      put(egg({ smiling: true }), { x: 276, y: 84, scale: 0.62 }),
      put(egg({ tone: MILKY, smiling: true }), { x: 216, y: 74, scale: 0.68 }),
      stand(basket(), 216, 130, 1.04),
      stand(egg(), 358, 166, 0.5),
    ),
    scene(
      gingham('#BFE6FF'),
      fill(box(300, 106, 150, 28, 14), '#8A5A3B'),
      dot(208, 122, 106, '#3D495B'),
      dot(208, 120, 94, '#56657A'),
      put(friedEgg(), { x: 208, y: 120, scale: 1.24 }),
      put(egg(), { x: 62, y: 72, scale: 0.44, turn: -24 }) +
        put(egg({ tone: MILKY }), { x: 62, y: 168, scale: 0.44, turn: 30 }),
    ),
  ),
  ...word(
    'rice',
    plain(PASTEL, rice() + chopsticks(64, -50, 40), 60),
    scene(
      table('#FFE1DC'),
      steam(108, 66) + steam(280, 62),
      stand(rice(tones.red), 130, 130, 0.92, 60),
      stand(rice(tones.green), 302, 132, 0.96, 60),
    ),
    scene(
      gingham('#BFEBD3'),
      plate(216, 122, 168, '#FF8684', 104),
      fill(oval(216, 122, 149, 85), '#BFE6FF'),
      put(riceBall(), { x: 144, y: 128, scale: 0.68 }),
      put(riceBall(), { x: 288, y: 128, scale: 0.68 }),
      put(riceBall(), { x: 216, y: 120, scale: 0.9 }),
    ),
  ),
  ...word(
    'fish',
    plain(PASTEL, put(fish(), { y: 4 }), 60),
    scene(
      paint('#BFE6FF') + fill('M0 60H432V240H0Z', '#A5DCFF') + fill('M0 150H432V240H0Z', '#8FD3FF'),
      line('M40 250Q22 220 40 190T36 140M64 250Q78 226 64 204', '#3BC97C', 10),
      line('M394 250Q412 224 394 198T400 150M370 250Q358 230 370 210', '#3BC97C', 10),
      fill(oval(216, 256, 290, 34), '#FFE2AE'),
      put(fish(tones.orange, '#FFE2AE'), { x: 158, y: 86, scale: 0.98 }),
      put(fish(tones.coral, '#FFE0E1'), { x: 290, y: 166, scale: 0.8 }),
      ...[
        [50, 66, 6],
        [60, 44, 8],
        [204, 150, 5],
        [194, 170, 7],
        [340, 44, 9],
        [356, 70, 6],
      ].map(([x, y, r]) => dot(x!, y!, r!, '#FFFFFF', 0.6)),
    ),
    scene(
      gingham('#FFCE7A'),
      plate(216, 122, 164, '#BFE6FF', 104),
      put(fish(['#9FB6CC', '#7C96B0', '#C4D5E5']), { x: 204, y: 116, scale: 1.22 }),
      put(lemonSlice(), { x: 316, y: 172, scale: 0.62 }),
      leaf(118, 180, 44, -60),
      leaf(118, 180, 40, -16, tones.darkGreen),
    ),
  ),
  ...word(
    'cake',
    plain(PASTEL, cake(), 0),
    scene(
      paint('#E4E2FF'),
      bunting,
      balloon(78, 112, tones.coral) + balloon(116, 136, tones.gold, 0.84),
      balloon(356, 112, tones.sky) + balloon(322, 138, tones.mint, 0.84),
      fill('M0 196H432V240H0Z', '#C9C6FF'),
      shadow(218, 212, 106),
      put(cake(), { x: 216, y: 130, scale: 1.04 }),
    ),
    scene(
      gingham('#FFB3AE'),
      plate(216, 122, 106, '#9995FF'),
      put(cakeSlice(), { x: 216, y: 124, scale: 1.16 }),
      fork(76, 120, -4),
      drink(362, 84, '#F7B65C', tones.mint, 30),
    ),
  ),
  ...word(
    'juice',
    plain(PASTEL, juice(), 44),
    scene(
      table('#E3F6EA'),
      stand(juice(), 196, 130, 1, 44),
      stand(orange(), 310, 152, 0.66),
      put(orangeHalf(), { x: 98, y: 176, scale: 0.8 }),
    ),
    scene(
      sea('#FFEFD0'),
      fill(oval(216, 262, 330, 74), '#FFE2AE'),
      palm(42, 204, 1.1),
      stand(juice(tones.red, lemonSlice()), 188, 130, 0.96, 40),
      stand(juice(tones.green, lemonSlice()), 308, 134, 0.96, 40),
    ),
  ),
  ...word(
    'noodles',
    plain(PASTEL, noodles(), 60),
    scene(
      gingham('#BFE6FF'),
      put(noodleSoup(), { x: 212, y: 120, scale: 1.14 }),
      put(chopsticks(0, 0, 0), { x: 362, y: 124, scale: 1.4, turn: 6 }),
      drink(68, 96, '#C7DB4E', tones.white, 32),
    ),
    scene(
      table('#D6F0FF'),
      stand(noodles(tones.purple), 134, 130, 0.9, 60),
      stand(noodles(tones.green), 296, 136, 0.96, 60),
    ),
  ),
];
