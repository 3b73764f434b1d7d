// The pet park at night: its scenery, its lettering and the cards that stand in for a pet.
import {
  box,
  cloud,
  dot,
  fill,
  form,
  line,
  type Picture,
  put,
  shadow,
  sparkle,
  svg,
  type Tone,
  tones,
} from '../kit.ts';
import { petCard, petPupil } from '../pets/cards.ts';
import { boat, ear } from './emblem.ts';
import { otter } from './otter.ts';
import { cup, glow, paw, ramp, star, water } from './props.ts';
import { hill } from './scenery.ts';

const folder = 'src/assets/img/gameCard';

/** Lettering in a gold gradient with a deep rim, as the dark pages need it. */
function golden(x: number, y: number, content: string, size: number): string {
  const at = `x="${x}" y="${y}" font-family="Noto Sans CJK SC" font-weight="900" font-size="${size}" text-anchor="middle" letter-spacing="${size * 0.06}" stroke-linejoin="round"`;
  return (
    `<text ${at} fill="#7A4300" stroke="#7A4300" stroke-width="${size * 0.2}">${content}</text>` +
    `<text ${at} fill="url(#gold)">${content}</text>`
  );
}
const GOLD = ramp('gold', ['#FFF3CF', '#FFCE7A', '#FD9700']);

const ribbon = (
  x: number,
  y: number,
  width: number,
  label: string,
  size: number,
  tone: Tone = tones.purple,
) =>
  fill(
    `M${x - width / 2 - 34} ${y - 16}H${x - width / 2 + 20}V${y + 38}H${x - width / 2 - 34}L${x - width / 2 - 16} ${y + 11}Z`,
    tone[1],
  ) +
  fill(
    `M${x + width / 2 + 34} ${y - 16}H${x + width / 2 - 20}V${y + 38}H${x + width / 2 + 34}L${x + width / 2 + 16} ${y + 11}Z`,
    tone[1],
  ) +
  form(box(x - width / 2, y - 28, width, 56, 14), tone, { shade: 5, light: 0 }) +
  `<text x="${x}" y="${y + size * 0.36}" font-family="Noto Sans CJK SC" font-weight="700" font-size="${size}" text-anchor="middle" fill="#FFFFFF">${label}</text>`;

const STARS = [
  [70, 120, 3],
  [180, 60, 2],
  [262, 210, 3],
  [420, 90, 2.4],
  [560, 180, 3],
  [690, 70, 2],
  [640, 330, 2.4],
  [110, 360, 2],
  [330, 340, 2.4],
  [520, 400, 2],
  [60, 560, 2.4],
  [700, 560, 3],
  [150, 640, 2],
  [620, 680, 2.4],
] as const;

const pine = (x: number, y: number, size: number, color: string) =>
  put(
    fill(
      'M0 -100C10 -80 22 -66 34 -56H22C32 -40 44 -28 56 -18H-56C-44 -28 -32 -40 -22 -56H-34C-22 -66 -10 -80 0 -100ZM-7 -20H7V0H-7Z',
      color,
    ),
    { x, y, scale: size },
  );

/** A lantern that hangs on a post standing at (x, y). */
const lantern = (x: number, y: number, side: number) =>
  line(
    `M${x} ${y}V${y - 150}Q${x} ${y - 172} ${x + side * 22} ${y - 172}H${x + side * 40}V${y - 160}`,
    '#1A1650',
    9,
  ) +
  glow(`lamp${x}`, x + side * 40, y - 132, 110, '#FFCE7A', 0.6) +
  form(box(x + side * 40 - 19, y - 160, 38, 50, 15), tones.gold, { shade: 6, light: 4 });

const night = svg(
  750,
  1624,
  ramp('night', ['#1D1A52', '#3B34A0', '#6A5FD8', '#8F7FE6']),
  '<rect width="750" height="1624" fill="url(#night)"/>',
  ...STARS.map(([x, y, r]) => dot(x, y, r, '#FFFFFF', 0.9)),
  sparkle(150, 240, 13, '#FFE2AE'),
  sparkle(610, 250, 11, '#FFE2AE'),
  glow('moonlight', 375, 670, 360, '#FFF0C9', 0.6),
  dot(375, 670, 186, '#FFF3D6') +
    dot(262, 600, 22, '#FFE9BF') +
    dot(460, 560, 30, '#FFE9BF') +
    dot(372, 530, 14, '#FFE9BF'),
  cloud(96, 500, 1.6, '#8F86EA', 0.55),
  cloud(672, 470, 1.5, '#8F86EA', 0.5),
  hill(90, 1240, 420, 800, '#4E46B8'),
  hill(670, 1240, 420, 780, '#453DA8'),
  ...(
    [
      [30, 1010, 1.2],
      [112, 960, 1.6],
      [640, 950, 1.7],
      [716, 1000, 1.3],
    ] as const
  ).map(([x, y, size]) => pine(x, y, size, '#2C2678')),
  fill('M0 960C160 890 300 872 400 876C520 880 640 910 750 970V1300H0Z', '#342D8C'),
  shadow(230, 900, 70, 9) + shadow(384, 890, 60, 9) + shadow(530, 902, 60, 9),
  put(petPupil('fox'), { x: 206, y: 902, scale: 0.76 }),
  put(petPupil('rabbit'), { x: 556, y: 904, scale: 0.74 }),
  put(otter({ mood: 'happy', left: 24, right: 140 }), { x: 384, y: 892, scale: 1.08 }),
  lantern(70, 1000, 1),
  lantern(690, 1010, -1),
  water(750, 1180, 1624, '#5A8BE8', 190, 12),
  put(boat(), { x: 672, y: 1254, scale: 0.42 }),
  water(750, 1264, 1624, '#4A76D6', 190, 12, -70),
  water(750, 1360, 1624, '#3B60BE', 190, 12, -20),
  fill('M0 1500C180 1440 420 1530 750 1450V1624H0Z', '#241F66'),
  put(paw('#3B34A0'), { x: 150, y: 1548, scale: 0.6, turn: 24 }),
  put(paw('#3B34A0'), { x: 260, y: 1576, scale: 0.6, turn: 40 }),
);

const slogan = svg(
  652,
  360,
  GOLD,
  put(paw('#FF8684'), { x: 70, y: 92, scale: 0.62, turn: -20 }),
  put(paw('#6CC5FF'), { x: 586, y: 84, scale: 0.56, turn: 20 }),
  golden(326, 176, '穗岚Zoo', 116),
  ribbon(326, 258, 436, '学英语 · 赢奖杯 · 领宠物', 32),
  sparkle(150, 44, 15, '#FFE2AE'),
  sparkle(500, 40, 12, '#FFFFFF'),
  put(ear(), { x: 44, y: 322, scale: 0.86, turn: -16 }),
  put(ear(), { x: 608, y: 322, scale: 0.86, turn: 16 }),
);

const teamSlogan = svg(
  652,
  360,
  GOLD,
  put(cup(), { x: 326, y: 78, scale: 0.98 }),
  put(otter({ mood: 'happy', left: 20, right: 120, bust: true }), { x: 152, y: 216, scale: 0.86 }),
  put(otter({ mood: 'open', left: 20, right: 120, bust: true }), { x: 500, y: 216, scale: 0.86, flip: true }),
  golden(326, 256, '组队学习', 84),
  ribbon(326, 312, 300, '奖杯翻倍', 34, tones.red),
  sparkle(262, 24, 12, '#FFFFFF'),
  sparkle(396, 30, 10, '#FFE2AE'),
);

/** An arch that joins the two team-mates, with an arrow down to each. */
const teamArrow = svg(
  360,
  96,
  ramp('arch', ['#FD9700', '#FFCE7A', '#FD9700'], true),
  '<path d="M34 74C50 14 310 14 326 74" fill="none" stroke="url(#arch)" stroke-width="9" stroke-linecap="round"/>',
  line('M16 62L33 80L54 68', '#FD9700', 9),
  line('M344 62L327 80L306 68', '#FD9700', 9),
  form(star(180, 30, 24), tones.gold, { shade: 4, light: 3 }),
);

/** The common frame of the cards. */
const card = (width: number, height: number, stops: readonly string[], ...body: string[]) =>
  svg(
    width,
    height,
    ramp('rim', ['#FFE2AE', '#FD9700', '#FFCE7A']),
    ramp('field', stops),
    `<path d="${box(0, 0, width, height, 30)}" fill="url(#rim)"/>`,
    `<clipPath id="card"><path d="${box(10, 10, width - 20, height - 20, 22)}"/></clipPath>`,
    `<g clip-path="url(#card)"><rect width="${width}" height="${height}" fill="url(#field)"/>${body.join('')}</g>`,
  );

const cardBack = card(
  384,
  592,
  ['#7169FF', '#4A41C4'],
  ...Array.from({ length: 40 }, (_, i) =>
    put(paw('#8A83FF'), {
      x: (i % 5) * 96 + (Math.floor(i / 5) % 2 ? 48 : 0),
      y: Math.floor(i / 5) * 84 + 4,
      scale: 0.3,
      turn: i % 2 ? 18 : -18,
    }),
  ),
  dot(192, 296, 132, '#4A41C4'),
  `<circle cx="192" cy="296" r="126" fill="none" stroke="#FFCE7A" stroke-width="7"/>`,
  put(boat(), { x: 188, y: 350, scale: 0.72 }),
  ...(
    [
      [46, 46],
      [338, 46],
      [46, 546],
      [338, 546],
    ] as const
  ).map(([x, y]) => fill(star(x, y, 20), '#FFCE7A')),
);

/** An egg in a nest of wheat, under a warm light. */
const hatching = card(
  400,
  616,
  ['#3B34A0', '#7169FF', '#FFB98A'],
  glow('warm', 200, 300, 250, '#FFE2AE', 0.9),
  ...[
    [70, 90],
    [330, 70],
    [300, 160],
    [110, 190],
  ].map(([x, y], i) => sparkle(x!, y!, 10 + i * 2, '#FFF0CF')),
  shadow(200, 520, 150, 18),
  form(
    'M200 150C270 150 312 260 312 338C312 410 262 456 200 456C138 456 88 410 88 338C88 260 130 150 200 150Z',
    tones.cream,
    {
      shade: 14,
      light: 0,
      inner:
        put(paw('#FFCE7A'), { x: 200, y: 306, scale: 0.9 }) +
        dot(120, 250, 16, '#BFE6FF') +
        dot(282, 250, 12, '#FFC2C4') +
        dot(270, 400, 18, '#BFE6FF') +
        dot(128, 384, 13, '#C9F2DA'),
    },
  ),
  form('M60 420C90 446 310 446 340 420C366 470 330 528 200 528C70 528 34 470 60 420Z', tones.brown, {
    shade: 10,
    light: 5,
  }),
  line(
    'M78 452C130 480 260 482 322 454M84 486C140 510 260 512 316 486M120 440L152 512M200 448L192 520M280 442L246 514',
    '#8A5A3B',
    7,
  ),
  put(ear(), { x: 92, y: 446, scale: 0.72, turn: -48 }),
  put(ear(), { x: 308, y: 446, scale: 0.72, turn: 48 }),
);

export const game: Picture[] = [
  { file: `${folder}/bg.jpg`, svg: night, width: 750, height: 1624 },
  { file: `${folder}/slogin.png`, svg: slogan, width: 978, height: 540 },
  { file: `${folder}/group-slogin.png`, svg: teamSlogan, width: 978, height: 540 },
  { file: `${folder}/group-arrow.png`, svg: teamArrow, width: 360, height: 96 },
  { file: `${folder}/hero_back.webp`, svg: cardBack, width: 384, height: 592 },
  { file: `${folder}/hero_loading.webp`, svg: hatching, width: 400, height: 616 },
  { file: `${folder}/hero1_2.webp`, svg: petCard('fox', 2), width: 400, height: 616 },
];
