import {
  box,
  cloud,
  dot,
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
  soft,
  sparkle,
  type Tone,
  tones,
  turned,
  within,
} from '../kit.ts';
import { cat, catHead, dogHead, rabbit } from './animals.ts';
import { daisy, dotted, meadow, night, plain, room, stand, table, tile, word } from './scenes.ts';

const PASTEL = '#FFE8CF';
const WALL: Tone = ['#FFF6E5', '#F3DDBB', '#FFFFFF'];

const pane = (x: number, y: number, w: number, h: number, glass = '#A5DCFF') =>
  fill(box(x - 4, y - 4, w + 8, h + 8, 5), '#FFFFFF') +
  fill(box(x, y, w, h, 2), glass) +
  line(`M${x + w / 2} ${y}V${y + h}M${x} ${y + h / 2}H${x + w}`, '#FFFFFF', 4);

export function house({
  roof = tones.red,
  wall = WALL,
  glass = '#A5DCFF',
}: {
  roof?: Tone;
  wall?: Tone;
  glass?: string;
} = {}): string {
  return [
    form(box(34, -74, 20, 46, 4), tones.brown, { shade: 5, light: 0 }),
    form(box(-64, -30, 128, 114, 6), wall, { shade: 9, light: 0 }),
    fill('M-64 -30H64V-12H-64Z', '#11181C', 0.06),
    form(soft('0 -88 92 -16 80 -6 -80 -6 -92 -16', 12), roof, { shade: 8, light: 5 }),
    dot(0, -38, 13, '#FFFFFF') + dot(0, -38, 9, glass),
    form('M-44 84V38Q-44 22 -28 22H-20Q-4 22 -4 38V84Z', tones.green, { shade: 5, light: 3 }) +
      dot(-12, 56, 3.4, '#FFCE7A'),
    pane(18, 24, 32, 30, glass),
    form(box(14, 60, 42, 9, 3), tones.brown, { shade: 3, light: 0 }) +
      daisy(24, 56, 5, '#FF8684') +
      daisy(36, 56, 5, '#9995FF') +
      daisy(47, 56, 5, '#FF8684'),
  ].join('');
}

export function door(tone: Tone = tones.mint): string {
  return [
    form('M-58 84V-38C-58 -72 -34 -90 0 -90C34 -90 58 -72 58 -38V84Z', tones.straw, { shade: 6, light: 3 }),
    form('M-46 84V-36C-46 -64 -28 -78 0 -78C28 -78 46 -64 46 -36V84Z', tone, { shade: 7, light: 4 }),
    fill('M-28 -22V-36C-28 -52 -16 -60 0 -60C16 -60 28 -52 28 -36V-22Z', '#FFF1C9') +
      line('M0 -60V-24M-27 -38H27', tone[1], 4),
    fill(box(-30, -8, 26, 74, 5), tone[1], 0.55) + fill(box(4, -8, 26, 74, 5), tone[1], 0.55),
    form(oval(35, 14, 6.5), tones.gold, { shade: 2, light: 2 }),
    form(box(-72, 78, 144, 12, 5), tones.brown, { shade: 3, light: 2 }),
  ].join('');
}

export function window(
  view = fill('M-90 -90H90V90H-90Z', '#A5DCFF') +
    cloud(-24, -20, 0.5) +
    fill(oval(0, 74, 80, 40), '#82D59C') +
    dot(34, -36, 13, '#FFCE7A'),
  curtain: Tone = tones.coral,
): string {
  const drape = (s: number) =>
    form(
      `M${s * 76} -76H${s * 6}C${s * 8} -30 ${s * 40} -2 ${s * 62} 14Q${s * 56} 36 ${s * 62} 60H${s * 76}Z`,
      curtain,
      { shade: 4, light: 3 },
    ) +
    line(
      `M${s * 38} -70Q${s * 46} -30 ${s * 64} -6M${s * 58} -70Q${s * 62} -40 ${s * 69} -16`,
      curtain[1],
      3,
    );
  return [
    form(box(-72, -72, 144, 144, 10), tones.brown, { shade: 5, light: 3 }),
    within(box(-60, -60, 120, 122, 4), view),
    line('M0 -60V62M-60 2H60', tones.brown[0], 8),
    drape(-1) + drape(1),
    form(box(-86, -84, 172, 13, 6.5), tones.cocoa, { shade: 3, light: 2 }),
    form(box(-84, 66, 168, 15, 6), tones.brown, { shade: 4, light: 3 }),
  ].join('');
}

export function bed(tone: Tone = tones.purple, sleeper = ''): string {
  return [
    line('M-80 50V80M80 50V80', tones.cocoa[0], 11),
    form(box(-92, -52, 24, 116, 11), tones.brown, { shade: 5, light: 3 }),
    form(box(74, -8, 18, 72, 9), tones.brown, { shade: 4, light: 3 }),
    form(box(-78, 16, 160, 42, 8), tones.cream, { shade: 6, light: 0 }),
    form(box(-72, -16, 60, 34, 15), tones.white, { shade: 6, light: 0 }),
    sleeper,
    form('M-26 2C10 -10 50 -10 78 2V48Q78 54 70 54H-28Q-36 54 -36 46V14Q-36 4 -26 2Z', tone, {
      shade: 7,
      light: 0,
      inner: [
        [0, 20],
        [30, 10],
        [58, 24],
        [14, 40],
        [44, 40],
      ]
        .map(([x, y]) => sparkle(x!, y!, 8, tone[2]))
        .join(''),
    }),
    fill('M-36 14Q-36 4 -26 2L-12 -1V54H-28Q-36 54 -36 46Z', '#FFFFFF', 0.85),
  ].join('');
}

export function lamp(tone: Tone = tones.gold, lit = true): string {
  return [
    lit ? fill('M-46 -4H46L84 84H-84Z', '#FFE691', 0.55) : '',
    form(box(-7, -10, 14, 84, 5), tones.brown, { shade: 4, light: 0 }),
    form('M-40 84Q-40 66 -18 64H18Q40 66 40 84Z', tones.brown, { shade: 5, light: 3 }),
    line('M26 0V24', tones.slate[0], 3) + dot(26, 27, 5, '#F0605D'),
    form(soft('-34 -86 34 -86 62 0 -62 0', 9), tone, {
      shade: 10,
      light: 5,
      inner: fill('M-80 -14H80V4H-80Z', '#FFF6E5', 0.8),
    }),
  ].join('');
}

/** An alarm clock; the hands show `hour` and `minute`. */
export function clock({
  tone = tones.red,
  hour = 10,
  minute = 10,
}: {
  tone?: Tone;
  hour?: number;
  minute?: number;
} = {}): string {
  const hand = (angle: number, length: number, width: number, color: string) =>
    turned(line(`M0 14V${14 - length}`, color, width), angle, 0, 14);
  const marks = Array.from({ length: 12 }, (_, i) =>
    turned(line(`M0 -36V${i % 3 ? -33 : -28}`, i % 3 ? '#A9B8C6' : INK, i % 3 ? 4 : 6), i * 30, 0, 14),
  );
  const bell = (s: number) =>
    turned(
      form('M-24 0A24 24 0 0 1 24 0Z', tones.gold, { shade: 4, light: 3 }) +
        line('M0 -24V-28', tones.gold[1], 7),
      s * 36,
      0,
      0,
    );
  return [
    line('M-38 62L-52 82M38 62L52 82', tone[1], 12),
    line('M0 -54V-72M-12 -74H12', tones.slate[0], 7),
    put(bell(-1), { x: -44, y: -48 }) + put(bell(1), { x: 44, y: -48 }),
    form(oval(0, 14, 70), tone, { shade: 9, light: 5 }),
    dot(0, 14, 56, '#FFFFFF') + fill('M0 -42A56 56 0 0 1 0 70A60 60 0 0 0 0 -42Z', '#EEF4F9'),
    marks.join(''),
    hand(((hour % 12) + minute / 60) * 30, 28, 8, INK) + hand(minute * 6, 40, 6, tone[1]),
    dot(0, 14, 6, INK),
  ].join('');
}

export function cup(tone: Tone = tones.sky, { smiling = true, steam = true } = {}): string {
  return [
    steam
      ? line('M-32 -50q-9 -10 0 -20t0 -18M-8 -50q-9 -10 0 -20t0 -18M16 -50q-9 -10 0 -20t0 -18', '#FFFFFF', 7)
      : '',
    line('M48 -10H60Q82 -10 80 16Q78 44 44 46', tone[1], 14),
    form('M-68 -30H54V40Q54 84 14 84H-28Q-68 84 -68 40Z', tone, { shade: 10, light: 5 }),
    fill(oval(-7, -30, 61, 13), tone[2]) + fill(oval(-7, -28, 52, 9), '#8A5A3B'),
    smiling ? face(-10, 22, { scale: 1.3 }) : line('M-62 34q10 -12 20 0t20 0t20 0t20 0t20 0', '#FFFFFF', 6),
  ].join('');
}

export function kite(
  tone: readonly [string, string, string, string] = ['#FF8684', '#FFCE7A', '#6CC5FF', '#3BC97C'],
  smiling = true,
): string {
  const d = soft('14 -88 72 -30 -10 62 -50 -34', 8);
  const bow = (x: number, y: number, turn: number, color: string) =>
    put(fill(soft('0 0 -15 -9 -15 9', 4) + soft('0 0 15 -9 15 9', 4), color), { x, y, turn });
  return [
    line('M-10 60C-30 70 -20 84 -42 80S-62 62 -82 76', tones.slate[2], 4),
    bow(-26, 76, 50, tone[0]) + bow(-58, 72, -20, tone[3]),
    within(
      d,
      fill('M14 -90L11 -32L-60 -34Z', tone[0]) +
        fill('M14 -90L80 -30L11 -32Z', tone[1]) +
        fill('M-60 -34L11 -32L-10 66Z', tone[2]) +
        fill('M80 -30L11 -32L-10 66Z', tone[3]),
    ),
    line('M14 -82L-8 54M-43 -33L64 -30', '#FFFFFF', 4),
    smiling ? face(10, -12, { scale: 1.1 }) : '',
  ].join('');
}

const nightView =
  fill('M-90 -90H90V90H-90Z', '#5A52C9') +
  dot(26, 32, 18, '#FFD666') +
  dot(34, 27, 15, '#5A52C9') +
  sparkle(-34, -30, 7, '#FFE2AE') +
  sparkle(-20, 28, 6, '#FFFFFF') +
  sparkle(16, -32, 5, '#FFE2AE');

/** A wall of bricks with a strip of ground. */
const bricks = (wall: string, joint: string) =>
  fill('M0 0H240V240H0Z', wall) +
  [
    [20, 30],
    [150, 18],
    [196, 70],
    [14, 96],
    [202, 140],
    [30, 160],
  ]
    .map(([x, y]) => fill(box(x!, y!, 28, 12, 3), joint))
    .join('') +
  fill('M0 204H240V240H0Z', '#D8DEE6');

const pot = (x: number, y: number) =>
  put(
    leaf(0, -26, 34, -30) +
      leaf(0, -26, 40, 0, tones.darkGreen) +
      leaf(0, -26, 34, 30) +
      form(soft('-18 -30 18 -30 13 0 -13 0', 5), tones.orange, { shade: 4, light: 3 }),
    { x, y },
  );

export const pictures: Picture[] = [
  ...word(
    'house',
    plain(PASTEL, house(), 84),
    tile(
      meadow(),
      stand(house({ roof: tones.purple }), 62, 110, 0.52, 84),
      stand(house({ roof: tones.gold }), 184, 114, 0.5, 84),
      stand(house(), 122, 150, 0.64, 84),
    ),
    tile(
      night(),
      stand(
        house({ roof: tones.sky, glass: '#FFE08A', wall: ['#E7E3FF', '#C3C0FF', '#FFFFFF'] }),
        116,
        134,
        0.92,
        84,
      ),
      dot(200, 52, 17, '#FFD666'),
      dot(208, 47, 14, '#5A52C9'),
    ),
  ),
  ...word(
    'door',
    plain(PASTEL, door(), 76),
    tile(
      bricks('#FFD3C4', '#FFC0AD'),
      stand(door(tones.purple), 120, 126, 0.96, 76),
      pot(36, 214),
      pot(206, 214),
    ),
    tile(
      bricks('#D6F0FF', '#BFE0F7'),
      fill('M62 208V84C62 50 86 32 120 32C154 32 178 50 178 84V208Z', '#FFEFD0'),
      fill('M74 208V86C74 58 92 44 120 44C148 44 166 58 166 86V208Z', '#7B5B8C'),
      put(cat(), { x: 124, y: 160, scale: 0.56 }),
      form(soft('74 62 74 208 34 224 34 50', 6), tones.coral, { shade: 5, light: 4 }),
      fill(soft('64 82 64 126 44 128 44 78', 4), '#F0605D') +
        fill(soft('64 142 64 192 44 202 44 146', 4), '#F0605D') +
        dot(44, 137, 4.5, '#FFCE7A'),
    ),
  ),
  ...word(
    'window',
    plain(PASTEL, window(), 0),
    tile(
      fill('M0 0H240V240H0Z', '#C3C0FF'),
      put(window(nightView, tones.gold), { x: 120, y: 120, scale: 1.08 }),
    ),
    tile(
      bricks('#FFE2AE', '#FFD28A'),
      put(window(undefined, tones.green), { x: 120, y: 100, scale: 0.98 }),
      put(cat(), { x: 94, y: 118, scale: 0.6 }),
      put(pot(0, 0), { x: 166, y: 166, scale: 0.9 }),
    ),
  ),
  ...word(
    'bed',
    plain(PASTEL, put(bed(), { y: 2 }), 90),
    tile(
      room('#D6F0FF', '#F3D3AE', '#FFE2AE'),
      stand(
        bed(tones.coral, put(dogHead(false), { x: -42, y: -24, scale: 0.52, turn: -8 })),
        112,
        120,
        0.98,
        90,
      ),
      put(window(undefined, tones.mint), { x: 176, y: 46, scale: 0.34 }),
    ),
    tile(
      night('#6F68DB', '#6F68DB'),
      fill('M0 176H240V240H0Z', '#453DA8'),
      stand(bed(tones.sky, put(catHead(), { x: -42, y: -20, scale: 0.5, turn: -8 })), 120, 130, 1.04, 90),
      dot(190, 62, 20, '#FFD666'),
      dot(199, 56, 17, '#6F68DB'),
    ),
  ),
  ...word(
    'lamp',
    plain(PASTEL, lamp(), 56),
    tile(
      fill('M0 0H240V240H0Z', '#5A52C9'),
      dot(120, 104, 108, '#7D77DE'),
      dot(120, 104, 78, '#A29DEB'),
      fill('M0 196H240V240H0Z', '#8A5A3B'),
      stand(lamp(tones.coral, false), 120, 112, 0.98, 0),
    ),
    tile(
      table('#E3F6EA'),
      shadow(76, 210, 44),
      line('M76 200L58 140L118 84', tones.mint[1], 10),
      dot(58, 140, 9, tones.mint[0]),
      form(box(40, 196, 76, 15, 7), tones.mint, { shade: 4, light: 3 }),
      fill('M112 120L162 76L232 196H132Z', '#FFE691', 0.6),
      put(form('M-36 22C-36 -12 -18 -28 0 -28C18 -28 36 -12 36 22Z', tones.mint, { shade: 7, light: 4 }), {
        x: 128,
        y: 86,
        turn: -42,
      }),
      form(box(146, 186, 74, 16, 4), tones.purple, {
        shade: 4,
        light: 3,
        inner: fill('M196 189H230V199H196Z', '#FFF6E5'),
      }),
    ),
  ),
  ...word(
    'clock',
    plain(PASTEL, clock()),
    tile(
      room('#D3EDDD', '#F3D3AE', '', 196),
      fill(oval(126, 102, 76, 76), '#11181C', 0.08),
      form(oval(120, 96, 76), tones.brown, { shade: 8, light: 5 }),
      dot(120, 96, 62, '#FFFFFF'),
      [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]
        .map((i) => turned(dot(120, 46, i % 3 ? 3 : 6, i % 3 ? '#FFCE7A' : '#FD9700'), i * 30, 120, 96))
        .join(''),
      line('M120 96L96 82', INK, 8) + line('M120 96V58', tones.red[0], 6) + dot(120, 96, 6, INK),
      pot(36, 226) + pot(204, 226),
    ),
    tile(
      table('#E4E2FF'),
      stand(clock({ tone: tones.mint, hour: 7, minute: 0 }), 78, 126, 0.68),
      stand(clock({ tone: tones.purple, hour: 3, minute: 0 }), 172, 140, 0.6),
    ),
  ),
  ...word(
    'cup',
    plain('#FFE0BF', cup()),
    tile(table('#D3EDDD'), stand(cup(tones.coral), 76, 122, 0.66), stand(cup(tones.mint), 170, 138, 0.7)),
    tile(
      dotted('#D6CFFF'),
      fill(oval(118, 200, 92, 17), '#FFFFFF') + fill(oval(118, 197, 64, 9), '#E4ECF3'),
      stand(cup(tones.gold, { smiling: false }), 124, 122, 0.94, 0),
    ),
  ),
  ...word(
    'kite',
    plain(PASTEL, put(kite(), { x: 4, y: 4 }), 0),
    tile(
      meadow(),
      line('M102 112Q90 160 74 184', '#8698A9', 2.4),
      put(kite(), { x: 132, y: 76, scale: 0.72 }),
      stand(rabbit(), 50, 178, 0.46),
    ),
    tile(
      fill('M0 0H240V240H0Z', '#A5DCFF'),
      cloud(50, 52, 0.7),
      cloud(196, 196, 0.8),
      put(kite(['#9995FF', '#FFCE7A', '#7169FF', '#FF8684']), { x: 164, y: 82, scale: 0.6 }),
      put(kite(['#3BC97C', '#FFFFFF', '#FD9700', '#16D0AE']), { x: 76, y: 154, scale: 0.66 }),
    ),
  ),
];
