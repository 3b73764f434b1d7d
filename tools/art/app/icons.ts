// Small pictures: the rows of the Mine tab, the exercise kinds of the reports, sharing, and the marks of activities.
import {
  box,
  dot,
  fill,
  form,
  INK,
  line,
  oval,
  type Picture,
  put,
  sparkle,
  svg,
  type Tone,
  text,
  tones,
} from '../kit.ts';
import { grain } from './emblem.ts';
import { head, otter } from './otter.ts';
import { headphones, letter, ramp, sound } from './props.ts';

const folder = 'src/assets/img';
/** What the app doesn't carry itself. */
const storage = 'sandbox/static/assets';
const W = '#FFFFFF';

/** A white sign on a coloured disc, 96×96; `second` is the tint of the sign's minor parts. */
function badge(file: string, tone: Tone, sign: string, size = 96, place = folder): Picture {
  return {
    file: `${place}/${file}.png`,
    svg: svg(96, 96, form(box(4, 4, 88, 88, 28), tone, { shade: 6, light: 3 }), sign),
    width: size,
    height: size,
  };
}

const pencil = (tint: string) =>
  put(fill(box(-8, -30, 16, 42, 4), W) + fill('M-8 14H8L0 28Z', tint) + fill(box(-8, -34, 16, 9, 4), tint), {
    x: 54,
    y: 42,
    turn: 38,
  });

const reportIcons = [
  badge(
    'report/icon-listen',
    tones.sky,
    line('M26 54V48A22 22 0 0 1 70 48V54', W, 7) +
      fill(box(20, 48, 15, 25, 7), W) +
      fill(box(61, 48, 15, 25, 7), W),
  ),
  badge(
    'report/icon-speak',
    tones.sky,
    fill('M22 40H33L50 26V70L33 56H22Q19 56 19 53V43Q19 40 22 40Z', W) +
      line('M59 39Q65 48 59 57M68 31Q80 48 68 65', W, 6),
  ),
  badge(
    'report/icon-video',
    tones.sky,
    fill(box(18, 28, 60, 42, 10), W) + fill('M42 38L58 49L42 60Z', tones.sky[1]),
  ),
  badge(
    'report/icon-talk',
    tones.purple,
    fill('M24 24H58Q66 24 66 32V48Q66 56 58 56H38L27 66V56H24Q16 56 16 48V32Q16 24 24 24Z', W) +
      fill('M72 40Q80 42 80 50V62Q80 69 74 70V78L64 70H48Q42 70 40 64H60Q72 64 72 52Z', tones.purple[2]) +
      [29, 41, 53].map((x) => dot(x, 40, 3.6, tones.purple[0])).join(''),
  ),
  badge(
    'report/icon-role',
    tones.purple,
    dot(36, 38, 13, W) +
      fill('M14 72C14 58 24 54 36 54C48 54 58 58 58 72Z', W) +
      line('M62 34Q68 42 62 50M71 27Q82 42 71 57', tones.purple[2], 6),
  ),
  badge(
    'report/icon-read',
    tones.green,
    fill('M18 30Q34 28 46 36V72Q34 64 18 66Z', W) + fill('M78 30Q62 28 50 36V72Q62 64 78 66Z', '#CFF5DF'),
  ),
  badge(
    'report/icon-post',
    tones.green,
    fill(box(24, 18, 48, 60, 9), W) +
      line('M34 34H40M34 48H40M34 62H40', tones.gold[1], 6) +
      line('M48 34H62M48 48H62M48 62H62', tones.green[2], 6),
  ),
  badge(
    'report/icon-gram',
    tones.gold,
    fill(box(17, 32, 27, 32, 7), W) +
      fill('M52 39Q52 32 59 32H72Q79 32 79 39V57Q79 64 72 64H59Q52 64 52 57V53A6 6 0 0 0 52 43Z', '#FFF0CF') +
      dot(46, 48, 7, W) +
      line('M25 56L30 42L35 56M27 51H33', tones.gold[1], 3.6),
  ),
  badge(
    'report/icon-translate',
    tones.coral,
    fill(box(16, 20, 42, 40, 9), W) +
      text(37, 51, '文', { size: 29, color: tones.coral[1], full: 0 }) +
      fill(box(44, 42, 36, 36, 9), tones.red[0]) +
      text(62, 69, 'A', { size: 27, color: W, full: 0 }),
  ),
  badge(
    'report/icon-edit',
    tones.coral,
    fill(box(20, 20, 46, 58, 9), W) +
      line('M30 36H56M30 49H56M30 62H44', tones.coral[2], 6) +
      put(pencil('#FFE2AE'), { x: 14, y: 16, scale: 0.9 }),
  ),
  badge(
    'report/icon-write',
    tones.coral,
    put(pencil('#FFE2AE'), { x: -10, y: -8, scale: 1.18 }) + line('M24 74H72', W, 6),
  ),
];

/** A parent and a child in a disc; also stands for a parent without a picture. */
const family = [
  form(oval(72, 72, 70), ['#DDF7E8', '#C6F0D8', '#DDF7E8'], { shade: 6, light: 0 }),
  `<clipPath id="disc"><path d="${oval(72, 72, 70)}"/></clipPath><g clip-path="url(#disc)">`,
  fill('M14 144C14 104 30 94 56 94C82 94 98 104 98 144Z', tones.green[0]),
  dot(56, 62, 28, '#FFDDB8'),
  fill('M27 66C22 34 40 26 58 27C78 28 88 40 85 66C80 52 70 50 60 44C50 54 34 52 27 66Z', '#8A5A3B'),
  dot(46, 66, 3.8, INK) + dot(66, 66, 3.8, INK) + line('M50 76Q56 81 62 76', INK, 3),
  fill('M70 150C70 122 82 116 100 116C118 116 130 122 130 150Z', tones.gold[1]),
  dot(100, 94, 23, '#FFE3C4'),
  fill('M76 96C74 72 86 66 101 67C118 68 126 78 124 96C118 84 108 84 100 80C92 86 82 84 76 96Z', '#3A4554'),
  dot(92, 97, 3.4, INK) + dot(108, 97, 3.4, INK) + line('M95 105Q100 109 105 105', INK, 2.8),
  '</g>',
].join('');

const links: Picture[] = [
  { file: `${folder}/mine/link-manage.png`, svg: svg(144, 144, family), width: 144, height: 144 },
  badge(
    'mine/link-learn',
    tones.gold,
    fill('M48 16C64 16 73 28 72 41C71 52 62 56 60 66H36C34 56 25 52 24 41C23 28 32 16 48 16Z', W) +
      line('M39 74H57M43 81H53', W, 6) +
      line('M41 42L48 48L55 42M48 48V64', tones.gold[1], 4.5),
    144,
  ),
  badge(
    'mine/link-aitest',
    tones.purple,
    fill(box(37, 16, 22, 38, 11), W) +
      line('M27 42V45A21 21 0 0 0 69 45V42M48 67V76M36 78H60', W, 6) +
      sparkle(74, 24, 10, '#FFCE7A'),
    144,
  ),
  badge(
    'mine/link-wordbank',
    tones.green,
    fill('M48 16L78 34V41H18V34Z', W) +
      [26, 43, 60].map((x) => fill(box(x, 46, 10, 22, 2), W)).join('') +
      fill(box(18, 72, 60, 9, 3), W) +
      dot(48, 31, 5, tones.gold[0]),
    144,
    storage,
  ),
  badge(
    'mine/link-contact',
    tones.sky,
    line('M24 52V46A24 24 0 0 1 72 46V52', W, 6) +
      fill(box(17, 46, 15, 24, 7), W) +
      fill(box(64, 46, 15, 24, 7), W) +
      line('M72 70Q70 80 56 80', W, 5) +
      dot(53, 80, 5, '#FFCE7A') +
      line('M41 54Q48 60 55 54', W, 5),
    144,
  ),
];

/** A friend's face, for the circle of friends. */
const friend = (x: number, y: number, skin: string, hair: string) =>
  dot(x, y, 19, W) +
  dot(x, y, 16, skin) +
  fill(
    `M${x - 16} ${y}C${x - 18} ${y - 22} ${x + 18} ${y - 22} ${x + 16} ${y}C${x + 8} ${y - 9} ${x - 6} ${y - 8} ${x - 16} ${y}Z`,
    hair,
  ) +
  dot(x - 6, y + 4, 2.2, INK) +
  dot(x + 6, y + 4, 2.2, INK);

const disc = (file: string, tone: Tone, sign: string): Picture => ({
  file: `${folder}/${file}.png`,
  svg: svg(144, 144, form(oval(72, 72, 70), tone, { shade: 7, light: 4 }), sign),
  width: 144,
  height: 144,
});

const share = [
  // A paper plane to one friend.
  disc(
    'share-py',
    tones.green,
    fill('M112 34L30 66Q26 68 30 70L52 80Z', W) +
      fill('M112 34L66 88L94 104Q98 106 99 101Z', W) +
      fill('M112 34L52 80L56 106Q57 110 60 107L70 92L66 88Z', '#BDEFD3'),
  ),
  // All friends around.
  disc(
    'share-quan',
    tones.sky,
    `<circle cx="72" cy="74" r="32" fill="none" stroke="#FFFFFF" stroke-width="6"/>` +
      friend(72, 42, '#FFDDB8', '#8A5A3B') +
      friend(42, 92, '#FFE3C4', '#3A4554') +
      friend(102, 92, '#FFDDB8', '#FD9700'),
  ),
];

const photoGrey: Picture = {
  file: `${folder}/discover/photo/photo-grey.png`,
  svg: svg(
    96,
    96,
    fill('M34 18H62L69 28H78Q90 28 90 40V70Q90 82 78 82H18Q6 82 6 70V40Q6 28 18 28H27Z', '#7C868E'),
    dot(48, 54, 19, '#F4F6F7'),
    dot(48, 54, 12, '#A3ACB3'),
    dot(76, 40, 4, '#F4F6F7'),
  ),
  width: 96,
  height: 96,
};

/** A pale medal between two ears of wheat; the score is written on it. */
export const laurel = (side: number) =>
  [0, 1, 2, 3, 4, 5, 6]
    .map((i) => {
      // From the foot of the medal up along its rim.
      const a = Math.PI / 2 - side * (0.34 + i * 0.285);
      const [x, y] = [150 + Math.cos(a) * 122, 146 + Math.sin(a) * 122];
      const along = (a * 180) / Math.PI + (side > 0 ? 0 : 180);
      const size = 44 - Math.abs(i - 2.5) * 2.5;
      return grain(x, y, size, along + side * 44) + grain(x, y, size, along - side * 18);
    })
    .join('');

const score = svg(
  300,
  300,
  put(laurel(-1) + laurel(1), { x: 18, y: 16, scale: 0.88 }),
  form(oval(150, 146, 104), tones.gold, { shade: 8, light: 5 }),
  dot(150, 146, 90, '#FFFDF7'),
  `<circle cx="150" cy="146" r="81" fill="none" stroke="#FFE6B5" stroke-width="3" stroke-dasharray="3 9" stroke-linecap="round"/>`,
);

/** A slow snail; its house is plain enough to carry a button's sign. */
const snail = svg(
  216,
  216,
  line('M170 118L176 84M190 120L202 90', '#EBB98A', 8),
  dot(176, 80, 8, '#EBB98A') + dot(203, 86, 8, '#EBB98A'),
  form(
    'M18 186C10 186 10 176 20 174C60 164 130 176 146 150C152 126 164 112 182 112C202 112 210 128 206 146C202 174 184 188 160 188H24Z',
    ['#FFD9AE', '#EBB98A', '#FFEBD0'],
    { shade: 6, light: 0 },
  ),
  dot(188, 134, 5, INK) + line('M186 150Q193 153 198 147', INK, 3.4),
  form(oval(92, 102, 76), tones.gold, { shade: 10, light: 5 }),
  line('M92 44A58 58 0 1 0 150 102A50 50 0 0 0 100 58', '#FFCE7A', 8),
);

const echo = svg(
  240,
  240,
  dot(120, 120, 116, '#E9FAF1'),
  put(head('open'), { x: 92, y: 132, scale: 1.1 }),
  sound(160, 132, 1.25, tones.green[0]),
);

const rilo = svg(
  300,
  300,
  ramp('ground', ['#BFF0D6', '#7BE0A8']),
  '<rect width="300" height="300" fill="url(#ground)"/>',
  dot(150, 150, 122, '#FFFFFF', 0.28),
  put(otter({ bust: true, mood: 'smile' }), { x: 150, y: 446, scale: 1.66 }),
);

const teacher = svg(
  180,
  180,
  ramp('ground', ['#D9D7FF', '#9995FF']),
  '<rect width="180" height="180" fill="url(#ground)"/>',
  put(otter({ bust: true, mood: 'smile' }), { x: 90, y: 262, scale: 0.96 }),
  `<g fill="none" stroke="#2B3440" stroke-width="4"><circle cx="63" cy="93" r="17"/><circle cx="117" cy="93" r="17"/><path d="M80 90Q90 85 100 90"/></g>`,
  fill('M90 20L150 42L90 64L30 42Z', INK) +
    fill('M56 52V66Q90 80 124 66V52L90 64Z', '#3A4554') +
    line('M146 43V66', '#FFB43D', 4) +
    dot(146, 70, 6, '#FFB43D'),
);

const listening = svg(
  600,
  600,
  ramp('night', ['#8C85FF', '#5B52E0']),
  '<rect width="600" height="600" fill="url(#night)"/>',
  dot(300, 320, 250, W, 0.08) + dot(300, 320, 190, W, 0.1),
  put(head('happy'), { x: 300, y: 336, scale: 2.3 }),
  put(headphones(tones.gold, 70), { x: 300, y: 322, scale: 2.36 }),
  letter(96, 148, 38, 'A', tones.coral) +
    letter(510, 132, 32, 'b', tones.green) +
    letter(540, 452, 28, 'c', tones.sky),
  line('M84 420V470M110 400V490M58 432V458', '#C3C0FF', 11),
  sparkle(180, 80, 16, '#FFCE7A') + sparkle(430, 66, 12, W),
);

export const icons: Picture[] = [
  ...reportIcons,
  ...links,
  ...share,
  photoGrey,
  { file: `${folder}/action/score.png`, svg: score, width: 300, height: 300 },
  { file: `${folder}/action/snail.png`, svg: snail, width: 216, height: 216 },
  { file: `${folder}/action/repeat_echo.png`, svg: echo, width: 240, height: 240 },
  { file: `${folder}/action/test/apple.png`, svg: rilo, width: 300, height: 300 },
  { file: `${folder}/ai-teacher.png`, svg: teacher, width: 180, height: 180 },
  { file: `${folder}/action/listen/action_listen.webp`, svg: listening, width: 600, height: 600 },
];
