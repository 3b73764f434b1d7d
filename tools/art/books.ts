// The covers of the sample books.
import { boat } from './app/emblem.ts';
import { otter } from './app/otter.ts';
import {
  box,
  cloud,
  dot,
  fill,
  form,
  leaf,
  line,
  oval,
  type Picture,
  put,
  shadow,
  soft,
  sparkle,
  svg,
  type Tone,
  text,
  tones,
  turned,
} from './kit.ts';
import { child } from './people.ts';
import { cat, dog, duck, panda } from './words/animals.ts';
import { cake } from './words/food.ts';
import { apple, banana } from './words/fruit.ts';
import { house, kite } from './words/home.ts';
import { flower, star } from './words/nature.ts';
import { daisy } from './words/props.ts';
import { book, pencil } from './words/school.ts';
import { bus } from './words/traffic.ts';
import { bat, tShirt } from './words/week.ts';

const [WIDTH, HEIGHT] = [300, 400];
const ground = (color: string, y = 0) => fill(`M0 ${y}H${WIDTH}V${HEIGHT}H0Z`, color);

/** The shade of the fold along the spine. */
const fold = fill('M0 0H9V400H0Z', '#11181C', 0.12) + fill('M9 0H13V400H9Z', '#FFFFFF', 0.28);

const imprint = (color: string) =>
  put(boat(), { x: 118, y: 380, scale: 0.1 }) +
  text(136, 386, '穗岚书舟', { size: 13, color, anchor: 'start', spacing: 1 });

/** A school book: subject and term on the sky, two children below. */
function schoolBook(
  term: string,
  sky: string,
  hills: readonly [string, string],
  label: Tone,
  ...art: string[]
): string {
  return svg(
    WIDTH,
    HEIGHT,
    ground(sky),
    cloud(250, 34, 0.6, '#FFFFFF', 0.9),
    cloud(36, 128, 0.5, '#FFFFFF', 0.9),
    fill(oval(70, 420, 210, 170), hills[0]),
    fill(oval(250, 450, 220, 170), hills[1]),
    ...art,
    text(152, 82, '英语', { size: 62, color: '#FFFFFF', full: 14, spacing: 6 }),
    text(152, 82, '英语', { size: 62, color: label[1], full: 3, spacing: 6 }),
    form(box(78, 102, 146, 34, 17), label, { shade: 3, light: 2 }),
    text(152, 126, term, { size: 19, color: '#FFFFFF', spacing: 1 }),
    imprint('#FFFFFF'),
    fold,
  );
}

const firstTerm = schoolBook(
  '三年级 上',
  '#BDE9FF',
  ['#8FDCB1', '#5CCB8E'],
  tones.green,
  daisy(34, 376, 8) + daisy(272, 380, 8, '#FFE2AE', '#FD9700'),
  shadow(104, 338, 44) + shadow(204, 338, 44),
  put(child({ style: 'tails', shirt: tones.coral, laughing: true, right: [26, 8] }), {
    x: 100,
    y: 254,
    scale: 0.98,
  }),
  put(child({ style: 'short', shirt: tones.purple, left: [-26, 8] }), { x: 206, y: 254, scale: 0.98 }),
  put(book(tones.gold), { x: 152, y: 284, scale: 0.3 }),
  put(apple(), { x: 46, y: 318, scale: 0.24 }),
  put(cat(), { x: 258, y: 326, scale: 0.34 }),
);

const secondTerm = schoolBook(
  '三年级 下',
  '#FFE3B8',
  ['#FFC98F', '#FDB261'],
  tones.orange,
  put(house(), { x: 232, y: 222, scale: 0.5 }),
  put(kite(undefined, false), { x: 62, y: 176, scale: 0.42 }) + line('M56 202Q64 240 92 276', '#B97A4B', 1.6),
  shadow(120, 346, 44) + shadow(220, 350, 40),
  put(child({ style: 'bob', shirt: tones.mint, laughing: true, left: [-8, 4] }), {
    x: 116,
    y: 262,
    scale: 0.98,
  }),
  put(dog(), { x: 218, y: 300, scale: 0.56 }),
  daisy(40, 352, 8, '#FFFFFF') + daisy(276, 344, 7, '#FFFFFF'),
);

const fifthGrade = schoolBook(
  '五年级 上',
  '#E3E0FF',
  ['#B9B4FF', '#9995FF'],
  tones.purple,
  shadow(104, 346, 44) + shadow(204, 346, 44),
  put(child({ style: 'bob', shirt: tones.coral, laughing: true, right: [26, 8] }), {
    x: 100,
    y: 262,
    scale: 0.98,
  }),
  put(child({ style: 'short', shirt: tones.mint, glasses: true, left: [-26, 8] }), {
    x: 206,
    y: 262,
    scale: 0.98,
  }),
  put(tShirt(tones.gold), { x: 42, y: 334, scale: 0.34, turn: -10 }),
  put(bat(), { x: 262, y: 332, scale: 0.42, turn: 20 }),
);

const sticker = (thing: string, x: number, y: number, scale: number, turn = 0) =>
  dot(x, y, 41, '#11181C', 0.08) + dot(x, y - 3, 41, '#FFFFFF') + put(thing, { x, y: y - 3, scale, turn });

const coreWords = svg(
  WIDTH,
  HEIGHT,
  ground('#7169FF'),
  dot(270, 30, 110, '#8580FF') + dot(20, 380, 130, '#8580FF'),
  text(154, 66, '小学', { size: 34, color: '#FFE2AE', spacing: 8 }),
  text(154, 118, '核心词', { size: 54, color: '#FFFFFF', full: 3, spacing: 4 }),
  [apple(), panda(), book(), cake(), star(), bus(), flower(), duck(), banana()]
    .map((thing, i) => sticker(thing, 64 + (i % 3) * 90, 182 + Math.floor(i / 3) * 84, 0.34))
    .join(''),
  fold,
);

const ownWords = svg(
  WIDTH,
  HEIGHT,
  ground('#FFCE7A'),
  Array.from({ length: 70 }, (_, i) =>
    dot(26 + (i % 7) * 44, 20 + Math.floor(i / 7) * 42, 3, '#FFFFFF', 0.6),
  ).join(''),
  fill(box(48, 56, 212, 128, 16), '#11181C', 0.08),
  fill(box(48, 50, 212, 128, 16), '#FFFFFF'),
  text(154, 104, '我的', { size: 30, color: '#FD9700', spacing: 8 }),
  text(154, 154, '单词书', { size: 46, color: '#2B3440', full: 2.4, spacing: 4 }),
  shadow(150, 368, 92),
  put(turned(pencil(tones.green), 24, 0, 0), { x: 232, y: 286, scale: 0.86 }),
  put(star(), { x: 124, y: 288, scale: 0.94, turn: -8 }),
  sparkle(44, 222, 12) + sparkle(206, 208, 9) + sparkle(40, 350, 9),
  Array.from(
    { length: 9 },
    (_, i) => dot(20, 34 + i * 42, 7, '#E59B2E') + line(`M-4 ${32 + i * 42}H20`, '#FFFFFF', 6),
  ).join(''),
);

const phonetics = svg(
  WIDTH,
  HEIGHT,
  ground('#16D0AE'),
  dot(268, 42, 120, '#3FDCC0') + dot(24, 372, 150, '#3FDCC0'),
  text(154, 68, '英语', { size: 34, color: '#FFF1B8', spacing: 8 }),
  text(154, 122, '音标', { size: 58, color: '#FFFFFF', full: 3, spacing: 8 }),
  ['iː', 'æ', 'ʌ', 'eɪ', 'ʃ', 'ŋ']
    .map((symbol, i) => {
      const [x, y] = [62 + (i % 3) * 92, 188 + Math.floor(i / 3) * 84];
      return (
        dot(x, y + 3, 36, '#11181C', 0.08) + dot(x, y, 36, '#FFFFFF') + text(x, y + 12, symbol, { size: 34 })
      );
    })
    .join(''),
  put(otter({ bust: true, mood: 'open', left: 30, right: 60 }), { x: 154, y: 444, scale: 0.58 }),
  fold,
);

// ---- the reader series: a lantern boat finds a boy in the fog and brings him home ----

/** The little boat of wood and paper with a lantern in it, about 120 wide; it floats on y = 30. */
function lanternBoat(dark = true): string {
  return [
    dark
      ? dot(0, -26, 74, '#FFE691', 0.22) + dot(0, -26, 46, '#FFE691', 0.4)
      : dot(-20, -16, 30, '#FFF1B8', 0.6),
    line('M0 4V-66', tones.cocoa[0], 4) +
      fill('M3 -64C30 -56 42 -34 44 -10H3Z', '#FFF6E5') +
      fill('M3 -64C30 -56 42 -34 44 -10H30C28 -34 18 -52 3 -64Z', '#F7DDB0'),
    form(oval(-20, -16, 17, 19), tones.red, {
      shade: 4,
      light: 2,
      inner: fill(oval(-20, -16, 8, 19), '#FFCE7A'),
    }),
    fill(box(-29, -38, 18, 6, 3), '#FD9700') + fill(box(-29, 0, 18, 6, 3), '#FD9700'),
    form('M-62 2H62C56 24 42 34 24 34H-24C-42 34 -56 24 -62 2Z', tones.brown, {
      shade: 6,
      light: 3,
      inner: line('M-70 16H70', tones.cocoa[0], 3),
    }),
  ].join('');
}

/** The rowing boat; who sits in it is drawn first. */
const rowing = form('M-84 0H84C78 30 60 42 38 42H-38C-60 42 -78 30 -84 0Z', tones.purple, {
  shade: 7,
  light: 4,
  inner: line('M-90 14H90', tones.purple[1], 4),
});

const LIN = { style: 'buns', shirt: tones.red } as const;
const WEI = { style: 'short', shirt: tones.green } as const;
const GRANDFATHER = {
  style: 'old',
  shirt: ['#6B86A8', '#52698A', '#8DA6C4'] as Tone,
  hair: ['#F2F5F9', '#D5DEE8', '#FFFFFF'] as Tone,
} as const;

const river = (y: number, near: string, far: string) =>
  fill(`M-20 ${y}${'q15 -8 30 0t30 0'.repeat(6)}V400H-20Z`, far) +
  fill(`M-40 ${y + 56}${'q15 -9 30 0t30 0'.repeat(7)}V400H-40Z`, near);

const stars = [
  [46, 150],
  [274, 112],
  [150, 128],
  [36, 84],
]
  .map(([x, y], i) => sparkle(x!, y!, i % 2 ? 5 : 7, '#FFE9B0'))
  .join('');

/** A village with lit windows on a bank whose edge is at y. */
const village = (y: number, wall: string) =>
  [
    [30, 30],
    [74, 40],
    [228, 36],
    [270, 28],
  ]
    .map(
      ([x, h]) =>
        fill(
          soft(
            [
              [x! - 22, y - h!],
              [x!, y - h! - 20],
              [x! + 22, y - h!],
            ],
            4,
          ) + box(x! - 16, y - h! - 2, 32, h! + 6, 2),
          wall,
        ) + fill(box(x! - 5, y - h! + 8, 10, 11, 2), '#FFD666'),
    )
    .join('');

function storyBook(level: string, ground: string, badge: Tone, title: string, ...art: string[]): string {
  return svg(
    WIDTH,
    HEIGHT,
    fill(`M0 0H${WIDTH}V${HEIGHT}H0Z`, ground),
    ...art,
    text(154, 74, '小灯船', { size: 56, color: title, full: 2.6, spacing: 5 }),
    text(154, 102, 'The Little Lantern Boat', { size: 16, color: title, full: 0.4 }),
    level
      ? form(box(214, 344, 70, 40, 20), badge, { shade: 3, light: 2 }) +
          text(249, 372, level, { size: 22, color: '#FFFFFF' })
      : '',
    fold,
  );
}

const readers = [
  storyBook(
    '',
    '#4B45B5',
    tones.gold,
    '#FFFFFF',
    stars,
    dot(222, 158, 28, '#FFE08A') + dot(234, 150, 25, '#4B45B5'),
    fill(oval(40, 300, 130, 80), '#3D389B') + fill(oval(270, 300, 120, 70), '#3D389B'),
    village(240, '#2F2B7D'),
    river(248, '#3D6FC4', '#5287DB'),
    put(lanternBoat(), { x: 150, y: 276, scale: 1.28 }),
    line('M96 342H206M122 360H180M138 376H164', '#FFE08A', 5),
  ),
  storyBook(
    'A1',
    '#FFD3A1',
    tones.green,
    '#B4532A',
    dot(214, 190, 44, '#FFEFC9'),
    fill(oval(60, 290, 160, 70), '#F7B98A'),
    fill(oval(260, 300, 130, 60), '#F2A877'),
    river(252, '#6DB8E8', '#8FCDF2'),
    fill('M-10 290C60 280 120 300 136 340C146 370 120 400 90 410H-10Z', '#7CCB93') +
      leaf(22, 400, 50, -10, tones.darkGreen) +
      leaf(34, 402, 44, 20),
    put(child({ ...LIN, right: [34, 18] }), { x: 74, y: 256, scale: 0.96 }),
    put(lanternBoat(false), { x: 198, y: 308, scale: 0.86 }),
  ),
  storyBook(
    'A2',
    '#6A63D9',
    tones.coral,
    '#FFFFFF',
    stars,
    fill(oval(60, 260, 150, 70), '#544DBE') + fill(oval(270, 262, 110, 56), '#544DBE'),
    village(206, '#403A9C'),
    river(212, '#3D6FC4', '#5A8FE0'),
    put(lanternBoat(), { x: 168, y: 240, scale: 0.62 }),
    line('M140 274H196M152 288H184', '#FFE08A', 4),
    fill('M-10 330C80 306 200 330 230 410H-10Z', '#2F7D6B'),
    put(child({ ...LIN, left: [-14, 28], right: [24, -14] }), { x: 74, y: 300, scale: 0.86 }),
  ),
  storyBook(
    'A2+',
    '#9FBFD6',
    tones.purple,
    '#2F4A66',
    fill(oval(60, 240, 160, 60), '#8DB0C9') + fill(oval(260, 236, 120, 56), '#8DB0C9'),
    river(236, '#6F9DBD', '#86AFCB'),
    put(lanternBoat(), { x: 226, y: 216, scale: 0.6 }),
    cloud(70, 196, 1.1, '#FFFFFF', 0.55) + cloud(250, 262, 1, '#FFFFFF', 0.5),
    put(child({ ...WEI, left: [-30, 20], right: [30, 4] }), { x: 104, y: 282, scale: 0.92 }),
    line('M44 268L150 356', tones.brown[0], 7),
    put(rowing, { x: 106, y: 318, scale: 1.08 }),
    fill(`M-20 352${'q15 -8 30 0t30 0'.repeat(6)}V400H-20Z`, '#6F9DBD'),
    cloud(196, 386, 1.2, '#FFFFFF', 0.5) + cloud(20, 396, 1, '#FFFFFF', 0.5),
  ),
  storyBook(
    'B1',
    '#FFE7C2',
    tones.red,
    '#8A5A3B',
    fill(box(36, 128, 86, 78, 8), '#B97A4B') +
      fill(box(44, 136, 70, 62, 4), '#6A63D9') +
      dot(92, 156, 10, '#FFE08A') +
      line('M79 136V198M44 167H114', '#B97A4B', 5),
    line('M176 140H280', '#B97A4B', 7) +
      line('M192 144V176M216 144V184M242 144V172M266 144V180', '#A9B8C6', 6) +
      fill(box(186, 172, 12, 16, 3), '#F0605D') +
      fill(box(210, 180, 12, 16, 3), '#3BC97C') +
      fill(box(236, 168, 12, 16, 3), '#7169FF') +
      fill(box(260, 176, 12, 16, 3), '#FD9700'),
    put(child({ ...GRANDFATHER, right: [24, 26] }), { x: 100, y: 270, scale: 1.02 }),
    put(child({ ...LIN, left: [-20, 24], laughing: true }), { x: 214, y: 290, scale: 0.82 }),
    form(box(-10, 326, 320, 90, 4), tones.brown, { shade: 0, light: 5 }),
    put(lanternBoat(false), { x: 154, y: 304, scale: 0.66 }),
  ),
  storyBook(
    'B1+',
    '#E77F5E',
    tones.mint,
    '#FFF6E5',
    dot(222, 172, 40, '#FFD9A0'),
    fill('M-20 270L60 160L130 250L200 180L320 280V400H-20Z', '#C9634A'),
    fill(oval(40, 310, 170, 70), '#A84E43'),
    river(272, '#7A5BA8', '#9470BC'),
    put(lanternBoat(), { x: 158, y: 294, scale: 1 }),
    line('M112 342H204M134 358H184', '#FFE08A', 4.5),
    [
      [30, 150, 40],
      [64, 196, 100],
      [268, 236, -30],
      [240, 126, 70],
      [24, 246, 160],
      [284, 300, 20],
      [40, 340, 80],
    ]
      .map(([x, y, a], i) => leaf(x!, y!, 24, a!, i % 2 ? tones.gold : tones.red))
      .join(''),
  ),
  storyBook(
    'B2',
    '#BFE3F2',
    tones.orange,
    '#23607A',
    dot(154, 214, 74, '#FFF1CF') + dot(154, 214, 48, '#FFE08A'),
    fill(oval(20, 280, 130, 70), '#8CCFB4') + fill(oval(286, 284, 120, 74), '#8CCFB4'),
    river(250, '#63B5D8', '#86CBE6'),
    put(child({ ...WEI, right: [28, 10], laughing: true }), { x: 96, y: 270, scale: 0.96 }),
    put(child({ ...LIN, left: [-28, 10], laughing: true }), { x: 206, y: 270, scale: 0.96 }),
    put(lanternBoat(false), { x: 152, y: 312, scale: 0.56 }),
    fill('M-10 352Q150 336 310 352V410H-10Z', '#B97A4B') +
      line('M-10 370H310M60 350V400M150 346V400M240 350V400', '#8A5A3B', 3),
  ),
];

const covers: Record<string, string> = {
  2001: firstTerm,
  2002: secondTerm,
  2003: fifthGrade,
  102011: phonetics,
  690012: coreWords,
  950001: ownWords,
  ...Object.fromEntries(readers.map((cover, i) => [350 + i, cover])),
};

export const pictures: Picture[] = Object.entries(covers).map(([id, cover]) => ({
  file: `sandbox/static/assets/sample/books/${id}.webp`,
  svg: cover,
  width: WIDTH,
  height: HEIGHT,
}));
