import {
  box,
  dot,
  face,
  fill,
  form,
  leaf,
  line,
  oval,
  type Picture,
  put,
  shine,
  soft,
  tones,
  turned,
  within,
} from '../kit.ts';
import { dotted, gingham, meadow, plain, plate, stand, table, tile, word } from './scenes.ts';

const PASTEL = '#FFE9DC';

export function apple({
  tone = tones.red as typeof tones.red | typeof tones.green,
  smiling = false,
} = {}): string {
  const body =
    'M0 -40C-18 -60 -80 -58 -80 4C-80 54 -44 86 -22 86C-12 86 -8 81 0 81C8 81 12 86 22 86C44 86 80 54 80 4C80 -58 18 -60 0 -40Z';
  return [
    form(body, tone, { shade: 14, light: 6 }),
    fill(oval(0, -36, 22, 8), tone[1]),
    line('M0 -38Q-1 -60 9 -76', tones.cocoa[0], 8),
    leaf(5, -54, 50, 68),
    shine(-46, -18, 10, 20, 28),
    smiling ? face(-2, 18, { scale: 1.3 }) : '',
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

function tree(fruit: string): string {
  const spots: [number, number][] = [
    [60, 62],
    [116, 40],
    [178, 66],
    [88, 104],
    [148, 108],
  ];
  return [
    form('M104 116Q110 180 96 214H146Q132 180 138 116Z', tones.brown),
    form(oval(66, 82, 54), tones.green, { shade: 10 }),
    form(oval(176, 86, 50), tones.green, { shade: 10 }),
    form(oval(120, 68, 64, 60), tones.green, { shade: 10 }),
    ...spots.map(([x, y]) => put(fruit, { x, y, scale: 0.23 })),
  ].join('');
}

export const pictures: Picture[] = [
  ...word(
    'apple',
    plain(PASTEL, apple()),
    tile(
      meadow(),
      tree(apple()),
      put(apple({ smiling: true }), { x: 190, y: 200, scale: 0.3 }),
      put(apple(), { x: 50, y: 206, scale: 0.26 }),
    ),
    tile(
      table('#E3F6EA'),
      stand(apple({ tone: tones.green }), 70, 132, 0.62),
      stand(apple({ smiling: true }), 158, 142, 0.74),
    ),
  ),
  ...word(
    'banana',
    plain(PASTEL, banana()),
    tile(gingham('#7BE0A8'), plate(120, 120, 98, '#FFCE7A'), put(banana(), { x: 116, y: 118, scale: 0.72 })),
    tile(
      dotted('#BFE6FF'),
      put(banana(), { x: 72, y: 76, scale: 0.6, turn: -10 }),
      put(banana(), { x: 166, y: 158, scale: 0.68, turn: 14 }),
    ),
  ),
  ...word(
    'pear',
    plain(PASTEL, pear()),
    tile(
      table('#FFE1DC'),
      stand(pear(), 62, 130, 0.56),
      stand(pear(), 180, 130, 0.56),
      stand(pear({ smiling: true }), 121, 144, 0.72),
    ),
    tile(meadow(), tree(pear()), put(pear(), { x: 48, y: 206, scale: 0.28, turn: -70 })),
  ),
  ...word(
    'orange',
    plain(PASTEL, orange()),
    tile(
      table('#D6F0FF'),
      stand(orange(), 92, 122, 0.82),
      put(orangeHalf(), { x: 178, y: 168, scale: 0.92 }),
    ),
    tile(
      dotted('#C9F2DC'),
      put(orange(), { x: 120, y: 76, scale: 0.5 }),
      put(orange(), { x: 72, y: 152, scale: 0.5 }),
      put(orange(), { x: 168, y: 152, scale: 0.5 }),
    ),
  ),
  ...word(
    'grape',
    plain(PASTEL, grape(), 30),
    tile(
      gingham('#C3C0FF'),
      plate(120, 124, 98, '#C3C0FF'),
      put(grape(tones.green), { x: 84, y: 118, scale: 0.58, turn: -12 }),
      put(grape(), { x: 148, y: 128, scale: 0.66, turn: 12 }),
    ),
    tile(
      meadow('#FFF1D6'),
      line('M-10 34Q120 10 250 40', tones.cocoa[0], 10),
      leaf(30, 36, 44, 150),
      leaf(214, 36, 44, 210, tones.darkGreen),
      leaf(122, 26, 40, 180, tones.darkGreen),
      put(grape(), { x: 70, y: 100, scale: 0.62 }),
      put(grape(), { x: 168, y: 108, scale: 0.7 }),
    ),
  ),
  ...word(
    'lemon',
    plain(PASTEL, lemon(), 54),
    tile(
      table('#DDF3FF'),
      stand(lemon(), 92, 118, 0.82, 54),
      put(lemonSlice(), { x: 176, y: 172, scale: 0.95 }),
    ),
    tile(
      dotted('#BFEBD3'),
      put(lemonSlice(), { x: 66, y: 64, scale: 0.95 }),
      put(lemon(), { x: 158, y: 92, scale: 0.6 }),
      put(lemon(), { x: 78, y: 164, scale: 0.6, turn: 40 }),
      put(lemonSlice(), { x: 178, y: 178, scale: 0.95 }),
    ),
  ),
  ...word(
    'peach',
    plain(PASTEL, peach()),
    tile(
      table('#E3F6EA'),
      put(peach(), { x: 78, y: 98, scale: 0.5 }),
      put(peach(), { x: 164, y: 98, scale: 0.5 }),
      put(peach({ smiling: true }), { x: 121, y: 88, scale: 0.56 }),
      stand(basket(), 120, 130, 0.98),
    ),
    tile(meadow('#FFEFF0'), tree(peach()), put(peach(), { x: 192, y: 206, scale: 0.28 })),
  ),
  ...word(
    'watermelon',
    plain(PASTEL, watermelon(), 50),
    tile(
      gingham('#FFB3AE'),
      plate(120, 120, 100, '#7BE0A8'),
      put(watermelon(), { x: 104, y: 90, scale: 0.56, turn: 6 }),
      put(watermelon(), { x: 138, y: 146, scale: 0.62, turn: 12 }),
    ),
    tile(
      meadow(),
      stand(melon(), 98, 122, 0.94, 70),
      put(watermelon(), { x: 180, y: 182, scale: 0.46, turn: 10 }),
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
