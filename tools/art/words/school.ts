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
  shadow,
  soft,
  sparkle,
  type Tone,
  tones,
  turned,
  within,
} from '../kit.ts';
import { apple } from './fruit.ts';
import { bush, casement, farTree, painting, pot } from './props.ts';
import { classroom, dotted, meadow, plain, room, scene, stand, table, word } from './scenes.ts';

const PASTEL = '#E4E2FF';
const PINE: Tone = ['#F0B978', '#D9975A', '#F8D3A4'];

export function book(tone: Tone = tones.green): string {
  return turned(
    [
      form(box(-58, -78, 126, 160, 12), [tone[1], tone[1], tone[1]], { shade: 0, light: 0 }),
      fill(box(-54, -70, 116, 146, 8), '#FFF6E5'),
      line('M-46 66H58M-46 71H58', '#E8D3AE', 2),
      line('M58 -62V66', '#E8D3AE', 2),
      form(box(-66, -82, 118, 144, 12), tone, {
        shade: 7,
        light: 4,
        inner: fill('M-66 -90H-46V70H-66Z', tone[1]),
      }),
      fill(box(-32, -56, 70, 50, 8), '#FFF6E5'),
      fill(soft('3 -52 8 -38 23 -37 11 -28 16 -13 3 -21 -10 -13 -5 -28 -17 -37 -2 -38', 3), '#FD9700'),
      line('M-22 16H28M-12 32H18', tone[2], 7),
    ].join(''),
    -6,
    0,
    0,
  );
}

/** An open book seen from the front, standing on y = 60. */
export function openBook(tone: Tone = tones.purple): string {
  const page = (s: number) =>
    `M0 -34C${s * 24} -52 ${s * 62} -52 ${s * 86} -42V46C${s * 62} 36 ${s * 24} 36 0 54Z`;
  return [
    form(soft('-94 -32 94 -32 94 60 -94 60', 10), tone, { shade: 5, light: 3 }),
    fill(page(-1), '#FFFFFF'),
    fill(page(1), '#F3EDE0'),
    line('M0 -32V52', '#D8CDB8', 3),
    line(
      'M-70 -26Q-44 -32 -16 -20M-70 -10Q-44 -16 -16 -4M-70 6Q-44 0 -16 12M-70 22Q-44 16 -16 28',
      '#C9D3DE',
      4,
    ),
    dot(46, -8, 16, '#FFCE7A'),
    line('M22 28Q46 16 70 22', '#C9D3DE', 4),
  ].join('');
}

/** A pencil that points straight down; `turned` gives it its slant. */
export function pencil(tone: Tone = tones.gold): string {
  const wood = 'M-17 52L0 92L17 52Z';
  return [
    form(soft('-17 50 17 50 2 94 -2 94', 4), ['#FFE2BD', '#F2C58E', '#FFF0DC'], { shade: 5, light: 0 }),
    within(wood, fill('M-20 78H20V99H-20Z', INK)),
    fill('M-17 -60H17V50Q11 60 6 50Q0 60 -6 50Q-11 60 -17 50Z', tone[0]),
    fill('M-17 -60H-6V50Q-11 60 -17 50Z', tone[2]),
    fill('M6 -60H17V50Q11 60 6 50Z', tone[1]),
    form(box(-17, -92, 34, 30, 9), tones.coral, { shade: 5, light: 3 }),
    form(box(-18, -74, 36, 16, 3), tones.grey, { shade: 4, light: 0 }),
  ].join('');
}

const slanted = (thing: string, angle = 38) => turned(thing, angle, 0, 0);

export function ruler(tone: Tone = tones.sky): string {
  const ticks = Array.from({ length: 17 }, (_, i) =>
    line(`M${-80 + i * 10} -24V${i % 4 ? (i % 2 ? -14 : -9) : -2}`, '#FFFFFF', 3.4),
  );
  return slanted(
    form(box(-94, -28, 188, 56, 9), tone, { shade: 7, light: 4 }) +
      ticks.join('') +
      dot(76, 12, 6, '#FFFFFF', 0.85),
    -32,
  );
}

export function bag(tone: Tone = tones.red): string {
  return [
    line('M-22 -66V-74Q-22 -88 0 -88Q22 -88 22 -74V-66', tone[1], 9),
    form(box(-84, 0, 26, 70, 12), tone, { shade: 5, light: 3 }),
    form(box(58, 0, 26, 70, 12), tone, { shade: 5, light: 3 }),
    form('M-66 -24C-66 -58 -44 -74 0 -74C44 -74 66 -58 66 -24V66Q66 84 48 84H-48Q-66 84 -66 66Z', tone, {
      shade: 9,
      light: 5,
    }),
    form(
      'M-66 -28C-66 -58 -44 -74 0 -74C44 -74 66 -58 66 -28V-6Q66 8 50 8H-50Q-66 8 -66 -6Z',
      [tone[2], tone[0], '#FFC7C2'],
      { shade: 6, light: 4 },
    ),
    form(box(-44, 24, 88, 48, 12), [tone[2], tone[0], '#FFC7C2'], { shade: 5, light: 3 }),
    line('M-32 38H32', tone[1], 4),
    pairStrap(-34),
    pairStrap(34),
    dot(0, -36, 15, '#FFF6E5'),
    sparkle(0, -36, 13, '#FD9700'),
  ].join('');
}

const pairStrap = (x: number) =>
  fill(box(x - 6, -8, 12, 24, 4), '#FFCE7A') + fill(box(x - 8, 4, 16, 12, 4), '#FD9700');

export function desk(): string {
  const leg = (x: number) => form(box(x, -10, 13, 94, 4), tones.slate, { shade: 4, light: 2 });
  return [
    leg(-72),
    leg(59),
    form(box(-66, -14, 132, 40, 5), PINE, { shade: 6, light: 0 }),
    fill(box(-56, -8, 112, 24, 4), '#A5683A'),
    fill(box(-46, -2, 44, 18, 2), '#FF8684') + fill(box(-42, 6, 52, 10, 2), '#6CC5FF'),
    line('M-66 66H66', tones.slate[1], 8),
    form(soft('-74 -44 74 -44 90 -14 -90 -14', 6), ['#F8D3A4', '#EDBF87', '#FFE6C6'], { shade: 0, light: 4 }),
    form(box(-90, -20, 180, 13, 5), PINE, { shade: 4, light: 0 }),
    put(slanted(pencil(), 66), { x: 42, y: -32, scale: 0.28 }),
    put(book(tones.green), { x: -34, y: -66, scale: 0.42 }),
  ].join('');
}

export function chair(tone: Tone = tones.mint): string {
  const leg = (d: string, color: string) => line(d, color, 11);
  return [
    leg('M-38 24L-42 54', '#8A5A3B') + leg('M46 22L52 62', '#8A5A3B'),
    leg('M-46 -6V-80M32 -6V-80', '#B97A4B'),
    form(box(-58, -88, 104, 50, 16), tone, { shade: 7, light: 4 }),
    form(soft('-52 4 44 4 66 32 -66 32', 12), tone, { shade: 0, light: 4 }),
    form(box(-66, 24, 132, 14, 7), [tone[1], tone[1], tone[0]], { shade: 0, light: 2 }),
    leg('M-54 42L-58 80', '#B97A4B') + leg('M54 42L58 80', '#B97A4B'),
  ].join('');
}

export function eraser(tone: Tone = tones.sky): string {
  return (
    turned(
      [
        form(soft('-82 -24 82 -24 82 38 -82 38', 14), ['#FFFFFF', '#DCE4EE', '#FFFFFF'], {
          shade: 9,
          light: 0,
        }),
        form(box(-24, -28, 110, 70, 12), tone, {
          shade: 9,
          light: 4,
          inner: fill('M-4 -40H14V60H-4Z', '#FFFFFF') + fill('M20 -40H30V60H20Z', '#FFCE7A'),
        }),
        fill('M-82 24Q-70 14 -62 30Q-54 36 -50 38H-70Q-82 38 -82 24Z', '#A9B8C6'),
      ].join(''),
      -18,
      0,
      8,
    ) +
    [
      [-78, 70, 5],
      [-60, 78, 4],
      [-50, 66, 3.4],
    ]
      .map(([x, y, r]) => fill(oval(x!, y!, r! * 1.5, r!), '#8698A9'))
      .join('')
  );
}

/** A fountain pen that points straight down. */
export function pen(tone: Tone = tones.purple): string {
  return [
    fill('M-11 48H11L2 88Q0 93 -2 88Z', '#FFCE7A') + fill('M0 48H11L2 88Q1 91 0 91Z', '#FD9700'),
    line('M0 62V86', '#8A5A3B', 2) + dot(0, 61, 3.4, '#8A5A3B'),
    form(soft('-13 20 13 20 10 52 -10 52', 4), tones.ink, { shade: 5, light: 3 }),
    form(soft('-17 -92 17 -92 17 24 -17 24', 12), tone, { shade: 8, light: 5 }),
    fill('M-17 -24H17V-14H-17Z', '#FFCE7A'),
    form(box(9, -84, 8, 52, 4), tones.gold, { shade: 2, light: 0 }),
  ].join('');
}

const scribble = line(
  'M-62 0C-50 -26 -40 -22 -42 -4C-44 14 -28 10 -20 -6C-12 -22 -4 -16 -6 0C-8 14 8 8 16 -4C24 -16 30 -8 30 2',
  '#7169FF',
  5,
);

const paper = (x: number, y: number, turn: number, scale = 1) =>
  put(
    shadow(4, 66, 70) +
      fill(box(-64, -60, 128, 124, 8), '#FFFFFF') +
      line('M-48 -34H48M-48 -10H48M-48 14H48M-48 38H20', '#D8E6F3', 3.4),
    { x, y, turn, scale },
  );

function inkpot(x: number, y: number): string {
  return put(
    shadow(4, 42, 42, 6) +
      form(box(-34, -16, 68, 58, 14), tones.purple, { shade: 7, light: 4 }) +
      fill(box(-20, 0, 40, 24, 5), '#FFF6E5') +
      form(box(-18, -36, 36, 24, 6), tones.ink, { shade: 4, light: 3 }),
    { x, y },
  );
}

const writing = line('M86 48H132M86 70H120M86 92H110M300 48H346M312 70H346M322 92H346', '#FFFFFF', 5);

export const pictures: Picture[] = [
  ...word(
    'book',
    plain(PASTEL, book()),
    scene(
      table('#E3F6EA'),
      shadow(216, 212, 100),
      ...[tones.purple, tones.gold, tones.coral, tones.sky].map((tone, i) =>
        form(box(132 + (i % 2) * 12, 180 - i * 30, 164 - i * 7, 30, 6), tone, {
          shade: 5,
          light: 3,
          inner: fill(`M${258 + (i % 2) * 12} ${184 - i * 30}h60v22h-60Z`, '#FFF6E5'),
        }),
      ),
      put(openBook(tones.green), { x: 210, y: 56, scale: 0.58 }),
      stand(apple(), 84, 154, 0.44),
      pot(354, 200, 1.5, tones.coral),
    ),
    scene(
      dotted('#FFE2AE'),
      put(book(tones.mint), { x: 84, y: 110, scale: 0.66, turn: -8 }),
      put(book(tones.coral), { x: 348, y: 110, scale: 0.66, turn: 16 }),
      stand(openBook(), 216, 138, 1.14, 0),
      sparkle(150, 52, 12),
      sparkle(282, 44, 11),
      sparkle(216, 34, 15),
    ),
  ),
  ...word(
    'pencil',
    plain(PASTEL, slanted(pencil()), 40),
    scene(
      table('#FFE9DC'),
      ...[
        [tones.red, -22, 174],
        [tones.green, -8, 198],
        [tones.gold, 8, 226],
        [tones.sky, 22, 252],
      ].map(([tone, turn, x]) =>
        put(turned(pencil(tone as Tone), 180, 0, 0), {
          x: x as number,
          y: 92,
          scale: 0.78,
          turn: turn as number,
        }),
      ),
      shadow(216, 214, 58),
      form(soft('162 118 264 118 256 214 170 214', 12), tones.purple, { shade: 9, light: 5 }),
      fill('M164 140H263L261 157H166Z', '#FFCE7A'),
      pot(96, 200, 1.4),
      pot(342, 200, 1.4, tones.coral),
    ),
    scene(
      dotted('#BFEBD3'),
      paper(196, 118, -6, 1.4),
      line('M132 158C148 132 162 176 178 150S206 132 216 154', '#FF8684', 6),
      put(slanted(pencil(tones.coral), 34), { x: 264, y: 92, scale: 0.94 }),
      put(pencil(tones.sky), { x: 70, y: 122, scale: 0.8, turn: 10 }),
      put(pencil(tones.gold), { x: 366, y: 132, scale: 0.8, turn: -12 }),
    ),
  ),
  ...word(
    'ruler',
    plain(PASTEL, ruler(), 60),
    scene(dotted('#FFE2AE'), put(turned(ruler(), 32, 0, 0), { x: 216, y: 122, scale: 1.56 })),
    scene(
      dotted('#FFD9D6'),
      ...[tones.gold, tones.green, tones.purple].map((tone, i) =>
        put(ruler(tone), { x: 116 + i * 100, y: 120, scale: 1, turn: -22 }),
      ),
    ),
  ),
  ...word(
    'bag',
    plain(PASTEL, bag()),
    scene(
      classroom(writing),
      stand(bag(tones.purple), 216, 134, 1.06),
      pot(78, 190, 1.3),
      pot(356, 190, 1.3),
    ),
    scene(
      meadow(),
      farTree(40, 156, 0.9) + bush(396, 156, 0.9),
      stand(bag(tones.sky), 144, 128, 0.9),
      stand(bag(), 288, 134, 0.98),
    ),
  ),
  ...word(
    'desk',
    plain(PASTEL, desk(), 84),
    scene(
      classroom(writing),
      pot(70, 186, 1.3),
      stand(desk(), 206, 138, 1.02, 84),
      pot(346, 186, 1.3, tones.coral),
    ),
    scene(
      room('#D6F0FF', '#F3D3AE', '', 176),
      casement(312, 66, 1.1) + painting(66, 64, 1),
      stand(desk(), 164, 134, 0.98, 84),
      stand(chair(tones.coral), 318, 156, 0.7, 60),
    ),
  ),
  ...word(
    'chair',
    plain(PASTEL, chair(), 72),
    scene(
      room('#FFE9DC', '#F3D3AE', '#BFEBD3'),
      casement(92, 84, 1.14),
      painting(340, 68, 1.1) + pot(354, 180, 1.4),
      stand(chair(tones.purple), 218, 124, 1.04, 72),
    ),
    scene(
      meadow(),
      bush(44, 160, 0.9) + farTree(398, 154, 0.9),
      stand(chair(tones.red), 104, 130, 0.74, 72),
      stand(chair(tones.gold), 332, 130, 0.74, 72),
      stand(chair(tones.sky), 218, 138, 0.92, 72),
    ),
  ),
  ...word(
    'eraser',
    plain(PASTEL, eraser(), 70),
    scene(
      dotted('#BFEBD3'),
      paper(180, 118, -5, 1.4),
      put(eraser(tones.coral), { x: 256, y: 132, scale: 1.06 }),
    ),
    scene(
      dotted('#FFE2AE'),
      put(eraser(tones.green), { x: 120, y: 78, scale: 0.74 }),
      put(eraser(tones.purple), { x: 320, y: 78, scale: 0.74 }),
      put(eraser(tones.coral), { x: 204, y: 170, scale: 0.74 }),
    ),
  ),
  ...word(
    'pen',
    plain(
      PASTEL,
      put(scribble, { x: -16, y: 74, scale: 0.9 }) + put(slanted(pen(), 38), { x: 22, y: -6, scale: 0.96 }),
      0,
    ),
    scene(
      table('#DDF3FF', tones.brown, 84),
      paper(222, 142, -5, 1.24),
      put(scribble, { x: 214, y: 134, turn: -5, scale: 1.1 }),
      put(slanted(pen(tones.red), 36), { x: 302, y: 92, scale: 0.92 }),
      inkpot(96, 124),
    ),
    scene(
      dotted('#C9F2DC'),
      ...[tones.coral, tones.purple, tones.sky, tones.mint].map((tone, i) =>
        put(slanted(pen(tone), 16), { x: 96 + i * 80, y: 120, scale: 1.06 }),
      ),
    ),
  ),
];
