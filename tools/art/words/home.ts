import {
  box,
  cloud,
  dot,
  face,
  fill,
  form,
  INK,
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
import { bush, casement, daisy, farTree, fence, painting, pine, pot, shelf } from './props.ts';
import { dotted, meadow, night, paint, plain, room, scene, stand, table, word } from './scenes.ts';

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

/** A biscuit with drops of chocolate. */
const cookie = (x: number, y: number, r: number) =>
  fill(oval(x + 3, y + 5, r, r), '#11181C', 0.08) +
  form(oval(x, y, r), ['#E9B06F', '#CF8F4E', '#F6CF9C'], { shade: 5, light: 3 }) +
  [
    [-0.4, -0.3],
    [0.2, -0.5],
    [0.5, 0.1],
    [-0.1, 0.1],
    [-0.5, 0.35],
    [0.15, 0.55],
  ]
    .map(([dx, dy]) => dot(x + dx! * r, y + dy! * r, r * 0.13, tones.cocoa[1]))
    .join('');

const NIGHT_GREEN: Tone = ['#2F7D8B', '#256577', '#3C94A0'];

/** A wall of bricks with a strip of ground. */
const bricks = (wall: string, joint: string) =>
  paint(wall) +
  [
    [20, 30],
    [128, 16],
    [286, 22],
    [390, 34],
    [14, 160],
    [112, 186],
    [296, 180],
    [398, 150],
  ]
    .map(([x, y]) => fill(box(x!, y!, 30, 12, 3), joint))
    .join('') +
  fill('M0 204H432V240H0Z', '#D8DEE6');

export const pictures: Picture[] = [
  ...word(
    'house',
    plain(PASTEL, house(), 84),
    scene(
      meadow({ flowers: false }),
      farTree(30, 150, 0.9) + farTree(404, 146, 0.9),
      stand(house({ roof: tones.purple }), 106, 118, 0.7, 84),
      stand(house({ roof: tones.gold }), 328, 118, 0.7, 84),
      stand(house(), 216, 134, 0.9, 84),
      fence(22, 108, 222) + fence(310, 398, 222),
    ),
    scene(
      night(),
      dot(340, 50, 22, '#FFD666') + dot(350, 44, 19, '#5A52C9'),
      pine(74, 196, 1.1, NIGHT_GREEN, false) + pine(356, 202, 1.2, NIGHT_GREEN, false),
      stand(
        house({ roof: tones.sky, glass: '#FFE08A', wall: ['#E7E3FF', '#C3C0FF', '#FFFFFF'] }),
        212,
        128,
        1.06,
        84,
      ),
    ),
  ),
  ...word(
    'door',
    plain(PASTEL, door(), 76),
    scene(
      bricks('#FFD3C4', '#FFC0AD'),
      stand(door(tones.purple), 216, 124, 1.04, 76),
      pot(112, 222, 1.4),
      pot(320, 222, 1.4),
    ),
    scene(
      bricks('#D6F0FF', '#BFE0F7'),
      casement(352, 92, 1, '#FFE2AE'),
      put(
        fill('M62 208V84C62 50 86 32 120 32C154 32 178 50 178 84V208Z', '#FFEFD0') +
          fill('M74 208V86C74 58 92 44 120 44C148 44 166 58 166 86V208Z', '#7B5B8C') +
          put(cat(), { x: 124, y: 156, scale: 0.62 }) +
          form(soft('74 62 74 208 26 226 26 46', 6), tones.coral, { shade: 5, light: 4 }) +
          fill(soft('62 80 62 126 38 128 38 74', 4), '#F0605D') +
          fill(soft('62 142 62 194 38 206 38 146', 4), '#F0605D') +
          dot(37, 137, 4.5, '#FFCE7A'),
        { x: 84, y: -10, scale: 1.06 },
      ),
      pot(316, 222, 1.5),
      pot(78, 216, 1.2, tones.purple),
    ),
  ),
  ...word(
    'window',
    plain(PASTEL, window(), 0),
    scene(
      paint('#C3C0FF'),
      fill('M0 208H432V240H0Z', tones.brown[2]) + fill('M0 208H432v7H0Z', '#FFFFFF', 0.3),
      painting(70, 96, 1.2),
      pot(364, 206, 1.5),
      put(window(nightView, tones.gold), { x: 212, y: 106, scale: 1.06 }),
    ),
    scene(
      bricks('#FFE2AE', '#FFD28A'),
      put(window(undefined, tones.green), { x: 216, y: 104, scale: 1.06 }),
      put(cat(), { x: 188, y: 120, scale: 0.68 }),
      pot(266, 178, 1.1),
      pot(76, 222, 1.6, tones.purple),
      pot(358, 222, 1.6, tones.coral),
    ),
  ),
  ...word(
    'bed',
    plain(PASTEL, put(bed(), { y: 2 }), 90),
    scene(
      room('#D6F0FF', '#F3D3AE', '#FFE2AE'),
      shelf(300, 84, 1.2),
      painting(54, 74, 0.94),
      stand(
        bed(tones.coral, put(dogHead(false), { x: -42, y: -24, scale: 0.52, turn: -8 })),
        206,
        120,
        1.2,
        90,
      ),
      pot(364, 190, 1.4),
    ),
    scene(
      night('#6F68DB', ''),
      fill('M0 176H432V240H0Z', '#453DA8') + fill(oval(216, 214, 176, 22), '#5A52C9'),
      dot(322, 56, 24, '#FFD666'),
      dot(333, 49, 20, '#6F68DB'),
      stand(bed(tones.sky, put(catHead(), { x: -42, y: -20, scale: 0.5, turn: -8 })), 216, 122, 1.24, 90),
    ),
  ),
  ...word(
    'lamp',
    plain(PASTEL, lamp(), 56),
    scene(
      paint('#5A52C9'),
      dot(216, 104, 150, '#6B64D3'),
      dot(216, 104, 116, '#7D77DE'),
      dot(216, 104, 82, '#A29DEB'),
      fill('M0 196H432V240H0Z', '#8A5A3B'),
      stand(lamp(tones.coral, false), 216, 114, 1.06, 0),
      form(box(78, 182, 76, 20, 4), tones.mint, { shade: 4, light: 3 }) +
        form(box(84, 164, 66, 18, 4), tones.gold, { shade: 4, light: 3 }),
      pot(326, 200, 1.2, tones.sky),
    ),
    scene(
      table('#E3F6EA'),
      put(
        shadow(76, 210, 44) +
          line('M76 200L58 140L118 84', tones.mint[1], 10) +
          dot(58, 140, 9, tones.mint[0]) +
          form(box(40, 196, 76, 15, 7), tones.mint, { shade: 4, light: 3 }) +
          fill('M112 120L162 76L232 196H132Z', '#FFE691', 0.6) +
          put(
            form('M-36 22C-36 -12 -18 -28 0 -28C18 -28 36 -12 36 22Z', tones.mint, { shade: 7, light: 4 }),
            { x: 128, y: 86, turn: -42 },
          ) +
          form(box(146, 186, 74, 16, 4), tones.purple, {
            shade: 4,
            light: 3,
            inner: fill('M196 189H230V199H196Z', '#FFF6E5'),
          }),
        { x: 66, y: -28, scale: 1.14 },
      ),
      pot(362, 206, 1.4),
    ),
  ),
  ...word(
    'clock',
    plain(PASTEL, clock()),
    scene(
      room('#D3EDDD', '#F3D3AE', '', 204),
      shelf(74, 108, 1.1) + painting(354, 86, 1.2),
      fill(oval(222, 108, 88, 88), '#11181C', 0.08),
      form(oval(216, 102, 88), tones.brown, { shade: 9, light: 5 }),
      dot(216, 102, 72, '#FFFFFF'),
      [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]
        .map((i) => turned(dot(216, 44, i % 3 ? 3.4 : 7, i % 3 ? '#FFCE7A' : '#FD9700'), i * 30, 216, 102))
        .join(''),
      line('M216 102L188 86', INK, 9) + line('M216 102V58', tones.red[0], 7) + dot(216, 102, 7, INK),
      pot(354, 218, 1.4),
    ),
    scene(
      table('#E4E2FF'),
      stand(clock({ tone: tones.mint, hour: 7, minute: 0 }), 146, 126, 0.96),
      stand(clock({ tone: tones.purple, hour: 3, minute: 0 }), 296, 142, 0.82),
    ),
  ),
  ...word(
    'cup',
    plain('#FFE0BF', cup()),
    scene(table('#D3EDDD'), stand(cup(tones.coral), 140, 126, 0.92), stand(cup(tones.mint), 292, 134, 0.96)),
    scene(
      dotted('#D6CFFF'),
      fill(oval(212, 208, 112, 19), '#FFFFFF') + fill(oval(212, 205, 78, 11), '#E4ECF3'),
      stand(cup(tones.gold, { smiling: false }), 218, 122, 1.06, 0),
      cookie(82, 176, 34) + cookie(358, 184, 30),
    ),
  ),
  ...word(
    'kite',
    plain(PASTEL, put(kite(), { x: 4, y: 4 }), 0),
    scene(
      meadow(),
      farTree(398, 152, 0.9) + bush(30, 156, 0.8),
      line('M268 146Q250 200 132 192', '#8698A9', 2.6),
      put(kite(), { x: 276, y: 94, scale: 0.86 }),
      stand(rabbit(), 118, 160, 0.7),
    ),
    scene(
      paint('#A5DCFF'),
      cloud(56, 62, 0.8),
      cloud(224, 206, 0.8),
      cloud(392, 150, 0.7),
      put(kite(['#3BC97C', '#FFFFFF', '#FD9700', '#16D0AE']), { x: 138, y: 136, scale: 0.94 }),
      put(kite(['#9995FF', '#FFCE7A', '#7169FF', '#FF8684']), { x: 306, y: 98, scale: 0.88 }),
    ),
  ),
];
