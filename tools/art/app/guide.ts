// The pictures that lead new pupils through their first steps, and those of the choice sheets.
import {
  box,
  dot,
  fill,
  form,
  line,
  oval,
  type Picture,
  put,
  shadow,
  sparkle,
  svg,
  type Tone,
  text,
  tones,
  turned,
} from '../kit.ts';
import { head, otter } from './otter.ts';
import { bubble, camera, heart, letter, lyingBook, microphone, paper, ramp, star, tick } from './props.ts';
import { wheat } from './scenery.ts';

const folder = 'src/assets/img';

const title = (first: string, second: string) =>
  text(300, 76, first, { size: 54, color: '#12754A', full: 0 }) +
  text(300, 128, second, { size: 29, color: '#5E7A6C', full: 0 });

/** A board with the way through the units, Rilo before it. */
const studyGuide = svg(
  600,
  828,
  title('制定学习计划', '跟着课本，每天前进一小步'),
  dot(300, 470, 286, '#FFFFFF', 0.5),
  fill(oval(300, 766, 292, 44), '#BDEBD1'),
  fill(oval(300, 758, 270, 32), '#CFF3DF'),
  line('M150 620V754M450 620V754', '#8A5A3B', 18),
  form(box(76, 186, 448, 452, 40), tones.brown, { shade: 10, light: 5 }),
  form(box(98, 208, 404, 408, 26), tones.cream, { shade: 0, light: 0 }),
  line(
    'M166 560C250 560 268 530 250 488C232 448 150 440 158 388C168 334 300 372 360 348C430 320 400 268 400 268',
    '#FFDDA3',
    26,
  ),
  `<path d="M166 560C250 560 268 530 250 488C232 448 150 440 158 388C168 334 300 372 360 348C430 320 400 268 400 268" fill="none" stroke="#FFFFFF" stroke-width="5" stroke-dasharray="12 16" stroke-linecap="round"/>`,
  tick(166, 558, 34),
  tick(170, 400, 34),
  letter(300, 360, 34, '3', tones.sky),
  form(star(404, 264, 50), tones.gold, { shade: 7, light: 4 }),
  put(otter({ mood: 'happy', left: 100, right: 20 }), { x: 408, y: 764, scale: 1.42 }),
  wheat(66, 772, 0.9),
  sparkle(60, 200, 14, '#FFCE7A'),
  sparkle(548, 170, 12, '#9995FF'),
);

const wordCard = (x: number, y: number, turn: number, word: string, color: string, mark: string) =>
  turned(
    form(box(x - 62, y - 74, 124, 148, 20), tones.white, { shade: 6, light: 0 }) +
      put(mark, { x, y: y - 18 }) +
      text(x, y + 54, word, { size: 36, color }),
    turn,
    x,
    y,
  );

const sunMark =
  dot(0, 0, 24, '#FFB43D') +
  line(
    'M0 -36V-40M0 36V40M-36 0H-40M36 0H40M-25 -25L-28 -28M25 25L28 28M25 -25L28 -28M-25 25L-28 28',
    '#FD9700',
    6,
  );
const fishMark =
  fill('M-34 2C-22 -22 14 -24 28 0L42 -14V18L28 4C14 28 -22 26 -34 2Z', '#6CC5FF') +
  dot(-16, -2, 4, '#2B3440');
const treeMark =
  fill(box(-5, 8, 10, 30, 3), '#B97A4B') + dot(0, -8, 27, '#3BC97C') + dot(-9, -16, 8, '#7BE0A8');

/** Rilo on a pile of word books, with word cards in the air. */
const wordGuide = svg(
  600,
  828,
  title('选一本单词书', '一天几个词，慢慢攒成大本领'),
  dot(300, 470, 286, '#FFFFFF', 0.5),
  fill(oval(300, 768, 292, 44), '#BDEBD1'),
  fill(oval(300, 760, 270, 32), '#CFF3DF'),
  shadow(300, 766, 200, 16),
  put(lyingBook(340, 64, tones.purple), { x: 300, y: 766 }),
  put(lyingBook(300, 58, tones.gold), { x: 312, y: 702 }),
  put(lyingBook(320, 58, tones.coral), { x: 290, y: 644 }),
  put(lyingBook(270, 52, tones.sky), { x: 306, y: 586 }),
  put(otter({ mood: 'open', left: 128, right: 128 }), { x: 300, y: 538, scale: 1.34 }),
  wordCard(104, 268, -10, 'sun', '#B86A00', sunMark),
  wordCard(496, 258, 10, 'fish', '#17618F', fishMark),
  wordCard(90, 486, 6, 'tree', '#12754A', treeMark),
  letter(506, 450, 38, 'A', tones.coral),
  letter(540, 552, 26, 'b', tones.purple),
  wheat(534, 776, 0.8),
  sparkle(196, 180, 13, '#FFCE7A'),
  sparkle(412, 178, 10, '#FF8684'),
);

/** "What is your name?" */
const askName = svg(
  560,
  560,
  '<rect width="560" height="560" fill="#FFFFFF"/>',
  dot(280, 300, 226, '#E9FAF1'),
  dot(96, 150, 20, '#FFEFD0'),
  dot(492, 420, 16, '#DEDCFF'),
  shadow(280, 520, 150, 14),
  put(otter({ mood: 'open', left: 24, right: 140 }), { x: 216, y: 520, scale: 1.6 }),
  bubble(400, 140, 262, 116, {
    tone: tones.green,
    tail: 'left',
    inner:
      text(400, 128, 'Hello!', { size: 38, color: '#FFFFFF' }) +
      text(400, 168, "What's your name?", { size: 25, color: '#FFFFFF', full: 0 }),
  }),
  put(
    form(box(-92, -60, 184, 120, 22), tones.gold, { shade: 7, light: 4 }) +
      fill(box(-78, -22, 156, 68, 12), '#FFFFFF') +
      text(0, -32, 'My name', { size: 23, color: '#FFFFFF', full: 0 }) +
      line('M-54 28H20', '#D6DEE6', 6) +
      put(
        form(box(-9, -70, 18, 62, 5), tones.coral, { shade: 4, light: 0 }) +
          fill('M-9 -10H9L0 10Z', '#FFE2AE') +
          fill('M-3.5 2H3.5L0 10Z', '#2B3440'),
        { x: 40, y: 20, turn: 28 },
      ),
    { x: 420, y: 420, turn: 5 },
  ),
  sparkle(90, 300, 12, '#FFCE7A'),
);

/** A talk by phone that ends in a level. */
const speakingTest = svg(
  571,
  515,
  '<rect width="571" height="515" fill="#FFFFFF"/>',
  form(oval(286, 268, 212), ['#F0EFFF', '#F0EFFF', '#F0EFFF'], { shade: 0, light: 0 }),
  shadow(286, 478, 190, 14),
  form(box(176, 56, 220, 420, 36), tones.ink, { shade: 8, light: 4 }),
  ramp('screen', ['#9995FF', '#7169FF']),
  `<path d="${box(190, 72, 192, 388, 24)}" fill="url(#screen)"/>`,
  dot(286, 200, 76, '#FFFFFF', 0.25),
  dot(286, 200, 62, '#FFF6E5'),
  put(head('open'), { x: 286, y: 206, scale: 0.72 }),
  text(286, 312, 'Rilo', { size: 30, color: '#FFFFFF' }),
  line('M226 352V364M246 342V374M266 350V366M286 336V380M306 350V366M326 342V374M346 352V364', '#FFFFFF', 8),
  dot(286, 420, 24, '#F0605D'),
  line('M273 424Q286 412 299 424', '#FFFFFF', 9),
  bubble(106, 150, 148, 84, {
    tone: tones.green,
    tail: 'right',
    inner: text(106, 163, 'Hi, Rilo!', { size: 29, color: '#FFFFFF' }),
  }),
  ...['A1', 'A2', 'B1', 'B2'].map((level, i) => {
    const h = 66 + i * 44;
    const tone = [tones.sand, tones.gold, tones.orange, tones.coral][i]!;
    return (
      form(box(404 + i * 39, 478 - h, 35, h, 10), tone, { shade: 5, light: 0 }) +
      text(421.5 + i * 39, 508 - h, level, { size: 19, color: i ? '#FFFFFF' : '#96590A', full: 0 })
    );
  }),
  form(star(538, 236, 26), tones.gold, { shade: 4, light: 0 }),
  put(microphone(tones.purple), { x: 96, y: 408 }),
);

/** An opened letter with a report in it. */
const invitation = svg(
  360,
  360,
  '<rect width="360" height="360" fill="#FFFFFF"/>',
  dot(180, 180, 160, '#FFF3DE'),
  shadow(180, 318, 120, 10),
  fill('M52 168L166 80Q180 70 194 80L308 168V200H52Z', '#F0A93A'),
  put(
    paper(184, 190) +
      ['#9995FF', '#6CC5FF', '#3BC97C', '#FFB43D']
        .map((color, i) => fill(box(28 + i * 34, [74, 58, 40, 24][i]!, 22, [36, 52, 70, 86][i]!, 7), color))
        .join(''),
    { x: 88, y: 54 },
  ),
  form('M52 168L180 252L308 168V296Q308 314 290 314H70Q52 314 52 296Z', tones.sand, { shade: 7, light: 0 }),
  fill('M60 308L164 232Q180 220 196 232L300 308Q296 314 288 314H72Q64 314 60 308Z', '#FFE2AE'),
  heart(180, 258, 56, '#F0605D'),
);

/** A round choice of the sheets: the thing on a coloured ground whose corners may be cut off. */
const choice = (file: string, from: string, to: string, ...body: string[]): Picture => ({
  file: `${folder}/discover/${file}`,
  svg: svg(
    360,
    360,
    ramp('ground', [from, to]),
    '<rect width="360" height="360" fill="url(#ground)"/>',
    ...body,
  ),
  width: 360,
  height: 360,
});

export const openBook = (tone: Tone = tones.green) =>
  form(
    'M-104 -50Q-104 -60 -94 -60C-56 -60 -20 -52 0 -34C20 -52 56 -60 94 -60Q104 -60 104 -50V46Q104 56 94 56C56 56 20 60 0 72C-20 60 -56 56 -94 56Q-104 56 -104 46Z',
    tone,
    { shade: 7, light: 0 },
  ) +
  fill('M-92 -70C-56 -70 -20 -62 0 -40V58C-20 44 -56 40 -92 42Z', '#FFFDF7') +
  fill('M92 -70C56 -70 20 -62 0 -40V58C20 44 56 40 92 42Z', '#FFF1D6') +
  line('M20 -22C36 -32 54 -38 74 -40M20 2C36 -8 54 -14 74 -16M20 26C36 16 54 10 74 8', '#EBD3A4', 7);

/** The back of a word card of 124×148 around (x, y). */
const cardBack = (x: number, y: number, turn: number, tone: Tone) =>
  put(form(box(-62, -74, 124, 148, 20), tone, { shade: 6, light: 3 }), { x, y, turn });

const choices = [
  choice(
    'select-study.jpg',
    '#DDF7E8',
    '#A9E8C5',
    put(head('smile'), { x: 180, y: 122, scale: 1.08 }),
    put(openBook(), { x: 180, y: 226, scale: 1.18 }),
    text(124, 226, 'Unit', { size: 36, color: '#1F9D63' }),
    text(124, 264, '1', { size: 36, color: '#FD9700' }),
  ),
  choice(
    'select-word.jpg',
    '#FFF3DB',
    '#FFD68F',
    put(
      cardBack(-44, 4, -18, tones.coral) +
        cardBack(-14, -6, -6, tones.green) +
        wordCard(26, 2, 8, 'sun', '#B86A00', sunMark),
      {
        x: 184,
        y: 180,
        scale: 1.3,
      },
    ),
  ),
  choice(
    'mybook.webp',
    '#E3F4FF',
    '#A8DCFF',
    put(
      openBook(tones.sky) +
        fill('M-78 10L-56 -22L-44 -6L-34 -18L-16 16C-36 8 -56 8 -78 10Z', '#7BE0A8') +
        dot(-30, -36, 9, '#FFCE7A'),
      { x: 180, y: 150, scale: 1.22 },
    ),
    put(camera(tones.coral), { x: 180, y: 256, scale: 0.9, turn: -5 }),
  ),
  choice(
    'myword.webp',
    '#EEEDFF',
    '#C3C0FF',
    cardBack(222, 142, 14, tones.lilac),
    put(wordCard(0, 0, -6, 'fish', '#17618F', fishMark), { x: 150, y: 146, scale: 1.14 }),
    put(camera(tones.coral), { x: 236, y: 254, scale: 0.76, turn: 5 }),
  ),
];

const ipaPoster = svg(
  640,
  360,
  ramp('wall', ['#E3F4FF', '#BFE6FF']),
  '<rect width="640" height="360" fill="url(#wall)"/>',
  form(box(40, 30, 560, 262, 28), tones.brown, { shade: 8, light: 0 }),
  fill(box(56, 46, 528, 230, 18), '#23855A'),
  ...(
    [
      ['i:', 140, 134],
      ['æ', 140, 236],
      ['ð', 272, 134],
      ['θ', 272, 236],
    ] as const
  ).map(([sign, x, y]) => text(x, y, `/${sign}/`, { size: 60, color: '#FFFFFF', full: 0 })),
  fill('M0 310H640V360H0Z', '#FFE2AE'),
  put(otter({ mood: 'open', left: 112, right: 20 }), { x: 500, y: 346, scale: 1.24 }),
);

const talkBanner = svg(
  1005,
  420,
  ramp('ground', ['#8C85FF', '#6A61F5'], true),
  '<rect width="1005" height="420" fill="url(#ground)"/>',
  dot(820, 60, 220, '#FFFFFF', 0.08),
  dot(760, 360, 260, '#FFFFFF', 0.08),
  text(64, 172, '大胆开口说英语', { size: 68, color: '#FFFFFF', anchor: 'start', full: 0 }),
  text(66, 240, '和 Rilo 聊一聊，越说越自信', { size: 36, color: '#E4E2FF', anchor: 'start', full: 0 }),
  put(otter({ bust: true, mood: 'open', left: 36, right: 142 }), { x: 774, y: 440, scale: 1.62 }),
  bubble(612, 330, 150, 84, {
    tone: tones.green,
    tail: 'right',
    inner: text(612, 343, 'Hello!', { size: 38, color: '#FFFFFF' }),
  }),
  bubble(932, 84, 108, 74, {
    tone: tones.gold,
    tail: 'left',
    inner: text(932, 98, 'Hi!', { size: 38, color: '#FFFFFF' }),
  }),
  line('M66 296H190', '#FFCE7A', 10),
);

export const guide: Picture[] = [
  { file: `${folder}/guide/guide-study.png`, svg: studyGuide, width: 750, height: 1035 },
  { file: `${folder}/guide/guide-word.png`, svg: wordGuide, width: 750, height: 1035 },
  { file: `${folder}/guide/guide-name.jpg`, svg: askName, width: 700, height: 700 },
  { file: `${folder}/guide/guide-test.jpg`, svg: speakingTest, width: 714, height: 644 },
  { file: `${folder}/invite-pop.jpg`, svg: invitation, width: 360, height: 360 },
  { file: `${folder}/ipa-video-poster.jpg`, svg: ipaPoster, width: 640, height: 360 },
  { file: `${folder}/course/talk-banner.png`, svg: talkBanner, width: 1005, height: 420 },
  ...choices,
];
