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
import { basket, lemonSlice, orange, orangeHalf } from './fruit.ts';
import { dotted, gingham, meadow, plain, plate, sea, stand, table, tile, word } from './scenes.ts';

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

export const pictures: Picture[] = [
  ...word(
    'bread',
    plain(PASTEL, bread()),
    tile(
      table('#D6F0FF'),
      shadow(108, 186, 84),
      put(loaf(), { x: 104, y: 146, scale: 0.94 }),
      stand(bread({ smiling: true }), 182, 164, 0.46),
    ),
    tile(
      gingham('#FFCE7A'),
      plate(120, 122, 98, '#FFB3AE'),
      put(bread(), { x: 94, y: 112, scale: 0.58, turn: -12 }),
      put(bread({ smiling: true }), { x: 146, y: 130, scale: 0.62, turn: 8 }),
    ),
  ),
  ...word(
    'milk',
    plain(PASTEL, put(milk(), { x: -22 }) + put(glass(MILKY, -26), { x: 56, y: 26, scale: 0.68 }), 82),
    tile(
      table('#E3F6EA'),
      stand(glass(MILKY, -30), 82, 128, 0.92, 40),
      stand(glass(MILKY, -30), 162, 128, 0.92, 40),
    ),
    tile(meadow(), stand(milk(), 72, 130, 0.7, 50), stand(milk(), 168, 142, 0.78, 50)),
  ),
  ...word(
    'egg',
    plain(
      PASTEL,
      put(egg(), { x: -24, scale: 0.98, y: 1 }) + put(eggHalf(), { x: 50, y: 36, scale: 0.76 }),
      78,
    ),
    tile(
      table('#FFE1DC'),
      put(egg({ smiling: true }), { x: 66, y: 92, scale: 0.54 }),
      put(egg({ tone: MILKY }), { x: 120, y: 84, scale: 0.58 }),
      put(egg({ smiling: true }), { x: 174, y: 92, scale: 0.54 }),
      stand(basket(), 120, 130, 0.98),
    ),
    tile(
      gingham('#BFE6FF'),
      fill(box(176, 96, 90, 26, 13), '#8A5A3B'),
      dot(106, 118, 92, '#3D495B'),
      dot(106, 116, 80, '#56657A'),
      put(friedEgg(), { x: 106, y: 116 }),
    ),
  ),
  ...word(
    'rice',
    plain(PASTEL, rice() + chopsticks(64, -50, 40), 60),
    tile(
      table('#FFE1DC'),
      steam(44, 90) + steam(146, 82),
      stand(rice(tones.red), 68, 132, 0.6, 60),
      stand(rice(tones.green), 168, 146, 0.66, 60),
    ),
    tile(
      gingham('#BFEBD3'),
      plate(120, 122, 106, '#FF8684') + dot(120, 122, 86, '#BFE6FF'),
      put(riceBall(), { x: 120, y: 78, scale: 0.62 }),
      put(riceBall(), { x: 76, y: 152, scale: 0.62 }),
      put(riceBall(), { x: 164, y: 152, scale: 0.62 }),
    ),
  ),
  ...word(
    'fish',
    plain(PASTEL, put(fish(), { y: 4 }), 60),
    tile(
      fill('M0 0H240V240H0Z', '#BFE6FF') +
        fill('M0 60H240V240H0Z', '#A5DCFF') +
        fill('M0 150H240V240H0Z', '#8FD3FF'),
      line('M34 250Q20 220 34 196T30 160M212 250Q226 224 210 204T216 176', '#3BC97C', 9),
      fill(oval(120, 252, 160, 26), '#FFE2AE'),
      put(fish(tones.orange, '#FFE2AE'), { x: 96, y: 78, scale: 0.78 }),
      put(fish(tones.coral, '#FFE0E1'), { x: 160, y: 158, scale: 0.64 }),
      ...[
        [18, 60, 5],
        [26, 42, 7],
        [92, 140, 5],
        [84, 122, 7],
        [206, 36, 6],
      ].map(([x, y, r]) => dot(x!, y!, r!, '#FFFFFF', 0.6)),
    ),
    tile(
      gingham('#FFCE7A'),
      fill(oval(122, 132, 112, 76), '#11181C', 0.08),
      fill(oval(120, 126, 112, 76), '#FFFFFF'),
      fill(oval(120, 126, 94, 60), '#EAF1F7'),
      put(fish(['#9FB6CC', '#7C96B0', '#C4D5E5']), { x: 116, y: 122, scale: 0.86 }),
      put(lemonSlice(), { x: 178, y: 160, scale: 0.5 }),
      leaf(60, 168, 34, -60),
      leaf(60, 168, 32, -20, tones.darkGreen),
    ),
  ),
  ...word(
    'cake',
    plain(PASTEL, cake(), 0),
    tile(
      dotted('#E4E2FF'),
      ...[
        [30, 50, '#FD9700'],
        [206, 40, '#3BC97C'],
        [60, 24, '#F0605D'],
        [180, 78, '#6CC5FF'],
        [26, 110, '#7169FF'],
        [214, 122, '#FF8684'],
      ].map(([x, y, c]) =>
        turned(
          fill(box(x as number, y as number, 12, 7, 2), c as string),
          (x as number) * 3,
          x as number,
          y as number,
        ),
      ),
      shadow(122, 204, 92),
      put(cake(), { x: 120, y: 124, scale: 0.94 }),
    ),
    tile(
      gingham('#FFB3AE'),
      plate(120, 122, 98, '#9995FF'),
      put(cakeSlice(), { x: 122, y: 122, scale: 1.05 }),
    ),
  ),
  ...word(
    'juice',
    plain(PASTEL, juice(), 44),
    tile(table('#E3F6EA'), stand(juice(), 88, 128, 0.84, 44), stand(orange(), 178, 162, 0.52)),
    tile(
      sea('#FFEFD0'),
      fill(oval(120, 250, 200, 62), '#FFE2AE'),
      stand(juice(tones.red, put(lemonSlice(), {})), 76, 130, 0.74, 40),
      stand(juice(tones.green, put(lemonSlice(), {})), 168, 138, 0.74, 40),
    ),
  ),
  ...word(
    'noodles',
    plain(PASTEL, noodles(), 60),
    tile(
      gingham('#BFE6FF'),
      put(noodleSoup(), { x: 108, y: 122 }),
      put(chopsticks(0, 0, 0), { x: 222, y: 124, scale: 1.3, turn: 8 }),
    ),
    tile(
      table('#D6F0FF'),
      stand(noodles(tones.purple), 72, 122, 0.6, 60),
      stand(noodles(tones.green), 166, 146, 0.68, 60),
    ),
  ),
];
