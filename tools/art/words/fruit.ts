import {
  box,
  CREAM,
  dot,
  face,
  fill,
  form,
  leaf,
  line,
  oval,
  type Picture,
  put,
  shadow,
  shine,
  soft,
  tones,
  turned,
  within,
} from '../kit.ts';
import { bush, drink, farTree, fence, fork, plate } from './props.ts';
import { dotted, gingham, meadow, plain, scene, stand, table, word } from './scenes.ts';

const PASTEL = '#FFE9DC';

const APPLE =
  'M0 -40C-18 -60 -80 -58 -80 4C-80 54 -44 86 -22 86C-12 86 -8 81 0 81C8 81 12 86 22 86C44 86 80 54 80 4C80 -58 18 -60 0 -40Z';

export function apple({
  tone = tones.red as typeof tones.red | typeof tones.green,
  smiling = false,
} = {}): string {
  return [
    form(APPLE, tone, { shade: 14, light: 6 }),
    fill(oval(0, -36, 22, 8), tone[1]),
    line('M0 -38Q-1 -60 9 -76', tones.cocoa[0], 8),
    leaf(5, -54, 50, 68),
    shine(-46, -18, 10, 20, 28),
    smiling ? face(-2, 18, { scale: 1.3 }) : '',
  ].join('');
}

function appleHalf(): string {
  const pip = (side: number) => turned(fill(oval(side * 9, 12, 5, 9), tones.cocoa[0]), side * 14, 0, 12);
  return [
    line('M0 -38Q-1 -60 9 -76', tones.cocoa[0], 8),
    form(APPLE, tones.red, { shade: 6, light: 4 }),
    put(fill(APPLE, CREAM), { y: 3, scale: 0.88 }),
    fill('M0 -24C-6 -10 -34 -10 -32 16C-30 42 -8 44 0 56C8 44 30 42 32 16C34 -10 6 -10 0 -24Z', '#F7E3C3'),
    pip(-1) + pip(1),
  ].join('');
}

export function banana(): string {
  const one = (tone: typeof tones.sand | typeof tones.gold) => {
    const d =
      'M56 -78C62 -82 72 -80 74 -74C78 -56 88 -30 76 8C60 60 -10 88 -68 60C-80 54 -80 42 -68 40C-22 36 28 10 50 -44C54 -56 54 -68 56 -78Z';
    return (
      form(d, tone, { shade: 13, light: 5 }) +
      within(d, fill('M46 -90H90V-56H46Z', tones.brown[0]) + dot(-78, 50, 12, tones.cocoa[0]))
    );
  };
  const yellow = ['#FFD24D', '#FDB01F', '#FFE691'] as const;
  const back = ['#FDBE35', '#F59E0B', '#FFD672'] as const;
  return (
    turned(one(back as never), 24, 64, -74) +
    one(yellow as never) +
    line('M-40 46C10 34 48 2 62 -48', '#FDB01F', 4)
  );
}

export function pear({ smiling = false } = {}): string {
  const d =
    'M0 -62C-24 -62 -30 -40 -34 -18C-40 6 -68 16 -68 46C-68 74 -40 86 0 86C40 86 68 74 68 46C68 16 40 6 34 -18C30 -40 24 -62 0 -62Z';
  const tone = ['#C7DB4E', '#9DBB2C', '#E2EF8F'] as const;
  return [
    line('M0 -60Q2 -78 12 -88', tones.cocoa[0], 8),
    form(d, tone, { shade: 13, light: 6 }),
    leaf(4, -68, 44, 76),
    shine(-40, 36, 9, 18, 20),
    [
      [26, 50],
      [34, 30],
      [10, 66],
      [18, 36],
    ]
      .map(([x, y]) => dot(x!, y!, 2.5, '#9DBB2C'))
      .join(''),
    smiling ? face(0, 34, { scale: 1.2 }) : '',
  ].join('');
}

/** A round slice of a citrus fruit. */
export function slice(rind: string, flesh: string, r = 44): string {
  const wedges = Array.from({ length: 8 }, (_, i) =>
    turned(
      fill(
        soft(
          [
            [0, -r * 0.14],
            [r * 0.27, -r * 0.76],
            [-r * 0.27, -r * 0.76],
          ],
          r * 0.12,
        ),
        flesh,
      ),
      i * 45,
      0,
      0,
    ),
  );
  return dot(0, 0, r, rind) + dot(0, 0, r * 0.87, '#FFF6E5') + wedges.join('');
}

export function orange(): string {
  return [
    form(oval(0, 10, 76), tones.orange, { shade: 15, light: 6 }),
    [
      [-20, 34],
      [4, 56],
      [22, 28],
      [-34, 8],
      [34, 52],
      [-8, 12],
      [46, 14],
    ]
      .map(([x, y]) => dot(x!, y!, 2.8, '#E57F00'))
      .join(''),
    fill(oval(2, -54, 14, 6), '#E57F00'),
    leaf(2, -54, 52, 66),
    leaf(2, -54, 38, -52, tones.darkGreen),
    shine(-42, -20, 9, 18, 40),
  ].join('');
}

export function orangeHalf(): string {
  return slice('#FD9700', '#FFB43D', 44);
}

export function grape(tone: typeof tones.purple | typeof tones.green = tones.purple): string {
  const rows: [number, number][] = [
    [-48, -22],
    [-16, -28],
    [16, -28],
    [48, -22],
    [-34, 6],
    [0, 2],
    [34, 6],
    [-18, 34],
    [18, 34],
    [0, 62],
  ];
  return [
    line('M0 -40Q0 -66 12 -84', tones.cocoa[0], 8),
    leaf(0, -52, 56, -72, tones.green),
    leaf(4, -54, 48, 70, tones.darkGreen),
    ...rows.map(
      ([x, y]) => form(oval(x, y, 22), tone, { shade: 7, light: 3 }) + shine(x - 8, y - 8, 4, 6, 40, 0.6),
    ),
  ].join('');
}

const yellow = ['#FFD93B', '#F7B512', '#FFEC94'] as const;

export function lemon(): string {
  const d =
    'M-88 0C-84 -8 -74 -8 -66 -18C-44 -58 44 -58 66 -18C74 -8 84 -8 88 0C84 8 74 8 66 18C44 58 -44 58 -66 18C-74 8 -84 8 -88 0Z';
  return (
    put(form(d, yellow, { shade: 12, light: 6 }) + shine(-30, -24, 18, 8, -14), { y: 4, turn: -24 }) +
    leaf(70, -34, 44, 20)
  );
}

export function lemonSlice(r = 44): string {
  return slice('#FFD93B', '#FFE873', r);
}

export function peach({ smiling = false } = {}): string {
  const d = 'M4 -52C-14 -70 -78 -56 -78 8C-78 56 -34 86 2 88C38 86 78 56 78 8C78 -52 26 -66 4 -52Z';
  const tone = ['#FFA896', '#FA8072', '#FFC9B8'] as const;
  return [
    leaf(-2, -44, 58, -68, tones.green),
    leaf(6, -46, 60, 66, tones.darkGreen),
    line('M4 -48V-66', tones.cocoa[0], 7),
    form(d, tone, { shade: 14, light: 6, inner: fill(oval(34, -6, 50, 56), '#FF8684', 0.55) }),
    line('M4 -50C-14 -28 -18 4 -8 34', '#F2705F', 5),
    shine(-50, -8, 8, 18, 24),
    smiling ? face(6, 24, { scale: 1.2 }) : '',
  ].join('');
}

export function watermelon(): string {
  const d =
    'M-90 -34C-92 34 -46 80 0 80C46 80 92 34 90 -34C90 -42 84 -44 78 -44H-78C-84 -44 -90 -42 -90 -34Z';
  const seeds: [number, number, number][] = [
    [-46, -16, 14],
    [-16, -18, 6],
    [16, -18, -6],
    [46, -16, -14],
    [-30, 10, 14],
    [0, 8, 0],
    [30, 10, -14],
    [-12, 34, 6],
    [14, 34, -6],
  ];
  return turned(
    [
      form(d, tones.green, { shade: 0, light: 0 }),
      within(
        d,
        [
          line('M-92 -50C-92 30 -46 80 0 80C46 80 92 30 92 -50', tones.darkGreen[0], 14),
          fill('M-77 -50C-78 26 -40 66 0 66C40 66 78 26 77 -50Z', '#EAF9D9'),
          fill('M-69 -50C-70 22 -36 58 0 58C36 58 70 22 69 -50Z', '#FF6F6B'),
          fill('M69 -50C70 22 36 58 0 58C-8 58 -16 56 -24 53C26 48 50 8 54 -50Z', '#F0504E'),
          fill('M-69 -50H69V-36H-69Z', '#FF9A95', 0.7),
        ].join(''),
      ),
      ...seeds.map(([x, y, a]) => turned(fill(oval(x, y, 3.8, 6.2), '#4A2A2A'), a, x, y)),
    ].join(''),
    -10,
    0,
    10,
  );
}

/** A wicker basket whose rim lies at y = 0. */
export function basket(): string {
  const d = soft('-86 0 86 0 68 84 -68 84', 14);
  const weave = [16, 34, 52]
    .map((y) => line(`M-90 ${y}${'q9 -8 18 0t18 0'.repeat(5)}`, tones.cocoa[0], 3))
    .join('');
  return (
    form(d, tones.brown, { inner: weave, shade: 10 }) +
    form(box(-92, -8, 184, 18, 9), tones.brown, { shade: 5, light: 3 })
  );
}

/** A fruit tree that stands on (x, y) and is about 200 high. */
function tree(fruit: string, x: number, y: number): string {
  const spots: [number, number][] = [
    [-84, -134],
    [-32, -162],
    [36, -166],
    [86, -128],
    [-42, -106],
    [36, -106],
  ];
  return put(
    [
      shadow(2, 0, 64, 9),
      form('M-16 -98Q-10 -34 -26 0H26Q10 -34 16 -98Z', tones.brown),
      form(oval(-68, -130, 54), tones.green, { shade: 10 }),
      form(oval(70, -126, 51), tones.green, { shade: 10 }),
      form(oval(0, -142, 74, 58), tones.green, { shade: 10 }),
      ...spots.map(([left, top]) => put(fruit, { x: left, y: top, scale: 0.27 })),
    ].join(''),
    { x, y },
  );
}

export const pictures: Picture[] = [
  ...word(
    'apple',
    plain(PASTEL, apple()),
    scene(
      meadow(),
      farTree(36, 158, 0.8) + farTree(398, 152, 0.9),
      tree(apple(), 206, 214),
      put(apple({ smiling: true }), { x: 116, y: 204, scale: 0.28 }),
      put(apple(), { x: 306, y: 180, scale: 0.2 }) + put(apple(), { x: 336, y: 180, scale: 0.2 }),
      put(apple({ tone: tones.green }), { x: 321, y: 176, scale: 0.22 }),
      stand(basket(), 321, 190, 0.44),
    ),
    scene(
      table('#E3F6EA'),
      stand(apple({ tone: tones.green }), 108, 134, 0.68),
      stand(appleHalf(), 326, 142, 0.68),
      stand(apple({ smiling: true }), 216, 132, 0.96),
    ),
  ),
  ...word(
    'banana',
    plain(PASTEL, banana()),
    scene(
      gingham('#7BE0A8'),
      plate(216, 120, 104, '#FFCE7A'),
      put(banana(), { x: 212, y: 116, scale: 0.82 }),
      fork(76, 120, -4),
      drink(352, 92, '#FFF6E5', tones.coral, 36),
    ),
    scene(
      dotted('#BFE6FF'),
      put(banana(), { x: 142, y: 114, scale: 0.84, turn: -8 }),
      put(banana(), { x: 308, y: 128, scale: 0.84, turn: 6 }),
    ),
  ),
  ...word(
    'pear',
    plain(PASTEL, pear()),
    scene(
      table('#FFE1DC'),
      stand(pear(), 112, 124, 0.76),
      stand(pear(), 322, 124, 0.76),
      stand(pear({ smiling: true }), 216, 128, 1),
    ),
    scene(
      put(meadow({ flowers: false }), { x: 432, flip: true }),
      fence(-6, 440, 172),
      tree(pear(), 226, 214),
      put(pear(), { x: 106, y: 204, scale: 0.3, turn: -70 }),
      put(pear({ smiling: true }), { x: 340, y: 198, scale: 0.32 }),
    ),
  ),
  ...word(
    'orange',
    plain(PASTEL, orange()),
    scene(
      table('#D6F0FF'),
      stand(orange(), 92, 134, 0.62),
      stand(orange(), 190, 124, 0.98),
      put(orangeHalf(), { x: 306, y: 162, scale: 1.12 }),
    ),
    scene(
      dotted('#C9F2DC'),
      put(orange(), { x: 106, y: 110, scale: 0.72 }),
      put(orange(), { x: 326, y: 110, scale: 0.72 }),
      put(orangeHalf(), { x: 216, y: 146, scale: 1.28 }),
    ),
  ),
  ...word(
    'grape',
    plain(PASTEL, grape(), 30),
    scene(
      gingham('#C3C0FF'),
      plate(216, 122, 164, '#C3C0FF', 106),
      put(grape(tones.green), { x: 140, y: 122, scale: 0.82, turn: -14 }),
      put(grape(), { x: 276, y: 122, scale: 0.92, turn: 14 }),
    ),
    scene(
      meadow({ sky: '#FFF1D6' }),
      line('M-10 34Q216 4 442 38', tones.cocoa[0], 11),
      leaf(40, 32, 48, 150),
      leaf(164, 24, 40, 180, tones.darkGreen),
      leaf(268, 24, 42, 170),
      leaf(396, 36, 48, 210, tones.darkGreen),
      put(grape(), { x: 106, y: 104, scale: 0.72 }),
      put(grape(tones.green), { x: 216, y: 110, scale: 0.88 }),
      put(grape(), { x: 326, y: 106, scale: 0.72 }),
    ),
  ),
  ...word(
    'lemon',
    plain(PASTEL, lemon(), 54),
    scene(
      table('#DDF3FF'),
      shadow(172, 196, 74),
      put(lemon(), { x: 168, y: 126, scale: 1.14 }),
      put(lemonSlice(), { x: 296, y: 168, scale: 1.12 }),
    ),
    scene(
      dotted('#BFEBD3'),
      put(lemonSlice(), { x: 98, y: 74, scale: 1.12 }),
      put(lemon(), { x: 218, y: 70, scale: 0.72 }),
      put(lemonSlice(), { x: 338, y: 74, scale: 1.12 }),
      put(lemon(), { x: 140, y: 180, scale: 0.72 }),
      put(lemon(), { x: 292, y: 180, scale: 0.72 }),
    ),
  ),
  ...word(
    'peach',
    plain(PASTEL, peach()),
    scene(
      table('#E3F6EA'),
      put(peach(), { x: 166, y: 92, scale: 0.54 }),
      put(peach(), { x: 266, y: 92, scale: 0.54 }),
      put(peach({ smiling: true }), { x: 217, y: 78, scale: 0.62 }),
      stand(basket(), 216, 130, 1.04),
      stand(peach(), 358, 170, 0.48),
      stand(peach(), 76, 158, 0.42),
    ),
    scene(
      meadow({ sky: '#FFEFF0' }),
      farTree(54, 150, 0.74) + farTree(386, 156, 0.96),
      tree(peach(), 216, 214),
      put(peach({ smiling: true }), { x: 322, y: 200, scale: 0.32 }),
      put(peach(), { x: 118, y: 202, scale: 0.28 }),
    ),
  ),
  ...word(
    'watermelon',
    plain(PASTEL, watermelon(), 50),
    scene(
      gingham('#FFB3AE'),
      plate(216, 120, 164, '#7BE0A8', 106),
      put(watermelon(), { x: 146, y: 108, scale: 0.76, turn: -4 }),
      put(watermelon(), { x: 286, y: 124, scale: 0.76, turn: 14 }),
    ),
    scene(
      meadow(),
      bush(396, 170, 1.1) + bush(28, 160, 0.8),
      stand(melon(), 166, 122, 1.02, 70),
      put(watermelon(), { x: 308, y: 162, scale: 0.72, turn: 10 }),
    ),
  ),
];

function melon(): string {
  const stripes = [-60, -30, 0, 30, 60]
    .map((x) => line(`M${x * 0.4} -74Q${x * 1.7} 6 ${x * 0.4} 90`, tones.darkGreen[0], 11))
    .join('');
  return (
    form(oval(0, 8, 84, 76), tones.green, { inner: stripes, shade: 13, light: 5 }) +
    line('M0 -68Q4 -82 16 -84', tones.darkGreen[1], 7) +
    shine(-46, -24, 8, 18, 36)
  );
}
