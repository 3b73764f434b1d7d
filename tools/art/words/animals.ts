import {
  BLUSH,
  blob,
  box,
  dot,
  eye,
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
  type Tone,
  tones,
  turned,
} from '../kit.ts';
import { banana } from './fruit.ts';
import { bush, casement, farTree, fence, painting, palm, pine, pot, shelf, tuft } from './props.ts';
import { meadow, night, paint, plain, room, scene, sea, snowfield, stand, waves, word } from './scenes.ts';

const PASTEL = '#D3F1DF';
const WHITE: Tone = ['#FFFFFF', '#DAE2EE', '#FFFFFF'];

/** Both sides of a symmetrical part: `side` is -1 on the left and 1 on the right. */
const pair = (draw: (side: number) => string) => draw(-1) + draw(1);

const blush = (x: number, y: number) => pair((s) => fill(oval(s * x, y, 8, 5.5), BLUSH, 0.5));

/** Nose and mouth of a furry animal. */
function snout(y: number, nose = INK): string {
  return (
    line(`M-11 ${y + 10}Q-6 ${y + 17} 0 ${y + 10}Q6 ${y + 17} 11 ${y + 10}M0 ${y + 4}v6`, INK, 3) +
    fill(
      soft(
        [
          [-9, y - 5],
          [9, y - 5],
          [0, y + 6],
        ],
        5,
      ),
      nose,
    )
  );
}

// ---- heads, about 120 wide around (0, 0) ----

export function catHead(fur: Tone = ['#A3AEC2', '#8290A8', '#C5CEDC']): string {
  const skull = blob('0 -44 38 -36 60 4 42 38 0 46 -42 38 -60 4 -38 -36');
  return [
    pair((s) =>
      form(
        soft(
          [
            [s * 14, -34],
            [s * 50, -70],
            [s * 58, -8],
          ],
          10,
        ),
        fur,
        { shade: 5, light: 3 },
      ),
    ),
    pair((s) =>
      fill(
        soft(
          [
            [s * 27, -36],
            [s * 46, -56],
            [s * 50, -20],
          ],
          6,
        ),
        '#FFB3AE',
      ),
    ),
    form(skull, fur, {
      shade: 8,
      light: 4,
      inner:
        fill(oval(0, 32, 36, 24), '#FFFFFF') + line('M0 -50V-26M-15 -48L-12 -30M15 -48L12 -30', fur[1], 6),
    }),
    pair((s) => line(`M${s * 38} 16L${s * 68} 10M${s * 38} 23L${s * 67} 26`, '#6B788F', 2.4)),
    blush(38, 16),
    pair((s) => eye(s * 23, -2, 8)),
    snout(14, '#FF8684'),
  ].join('');
}

export function dogHead(tongue = true): string {
  const fur: Tone = ['#F2BC7E', '#DD9C58', '#FBD9AE'];
  const skull = blob('0 -48 36 -40 52 -4 44 34 0 48 -44 34 -52 -4 -36 -40');
  const ear = (s: number) =>
    blob([
      [s * 34, -46],
      [s * 56, -44],
      [s * 70, -10],
      [s * 66, 28],
      [s * 52, 28],
      [s * 42, -4],
    ]);
  return [
    form(skull, fur, {
      shade: 8,
      light: 4,
      inner: fill(blob('0 -50 9 -20 32 12 30 44 0 52 -30 44 -32 12 -9 -20'), '#FFFFFF'),
    }),
    pair((s) => form(ear(s), tones.brown, { shade: 5, light: 3 })),
    blush(36, 14),
    pair((s) => eye(s * 22, -6, 8)),
    tongue ? fill('M-8 25H8V36A8 8 0 0 1 -8 36Z', '#FF8684') + line('M0 27V35', '#F0605D', 2) : '',
    line('M-15 20Q-8 29 0 22Q8 29 15 20', INK, 3.2),
    fill('M-12 6Q-12 0 0 0Q12 0 12 6Q11 14 0 17Q-11 14 -12 6Z', INK),
    fill(oval(-4, 5, 4, 2.2), '#FFFFFF', 0.5),
  ].join('');
}

export function rabbitHead(): string {
  const ear = (s: number) =>
    put(form(oval(0, -38, 15, 42), WHITE, { shade: 5, light: 0 }) + fill(oval(0, -36, 8, 30), '#FFB3AE'), {
      x: s * 22,
      y: -30,
      turn: s * 11,
    });
  const skull = blob('0 -42 36 -34 54 4 40 38 0 46 -40 38 -54 4 -36 -34');
  return [
    pair(ear),
    form(skull, WHITE, { shade: 8, light: 0 }),
    blush(36, 16),
    pair((s) => eye(s * 22, 0, 8)),
    fill(box(-6, 23, 12, 11, 3), '#FFFFFF') +
      line('M0 25V33M-6 24V31Q-6 34 -3 34H3Q6 34 6 31V24', '#B9C4D2', 2),
    snout(13, '#FF8684'),
  ].join('');
}

export function pandaHead(): string {
  const skull = blob('0 -46 40 -36 60 4 44 38 0 47 -44 38 -60 4 -40 -36');
  return [
    pair((s) => form(oval(s * 44, -40, 19), tones.ink, { shade: 5, light: 3 })),
    form(skull, WHITE, { shade: 8, light: 0 }),
    pair((s) => turned(fill(oval(s * 25, 0, 15, 19), tones.ink[0]), s * 28, s * 25, 0)),
    blush(42, 20),
    pair(
      (s) => dot(s * 23, -2, 7, '#FFFFFF') + dot(s * 22, -1, 5.4, INK) + dot(s * 22 - 2, -3, 2, '#FFFFFF'),
    ),
    snout(16),
  ].join('');
}

export function monkeyHead(): string {
  const skull = blob('0 -48 36 -40 52 -4 42 34 0 46 -42 34 -52 -4 -36 -40');
  const mask = blob('0 -22 22 -32 40 -16 36 6 44 22 26 40 0 43 -26 40 -44 22 -36 6 -40 -16 -22 -32');
  return [
    pair(
      (s) => form(oval(s * 54, -2, 18), tones.brown, { shade: 4, light: 3 }) + dot(s * 53, -1, 10, '#FFD9B5'),
    ),
    line('M-3 -46Q-6 -60 6 -62', tones.brown[0], 7),
    form(skull, tones.brown, { shade: 8, light: 4 }),
    fill(mask, '#FFE3C4'),
    blush(32, 14),
    pair((s) => eye(s * 17, -6, 8)),
    pair((s) => dot(s * 4, 10, 1.8, '#8A5A3B')),
    fill('M-15 19Q0 25 15 19Q13 35 0 35Q-13 35 -15 19Z', '#8F3B3B') +
      fill('M-8 32Q0 25 8 32Q4 35 0 35Q-4 35 -8 32Z', '#FF8684'),
  ].join('');
}

const ELEPHANT: Tone = ['#8DB4DE', '#6C96C6', '#B4D0EE'];

export function elephantHead(): string {
  const ear = (s: number) =>
    blob([
      [s * 30, -36],
      [s * 62, -50],
      [s * 86, -24],
      [s * 80, 14],
      [s * 54, 26],
      [s * 34, 10],
    ]);
  const skull = blob('0 -46 34 -38 46 -6 36 24 0 34 -36 24 -46 -6 -34 -38');
  const trunk =
    'M-17 6C-18 40 -14 64 12 66C30 67 40 56 40 46C40 38 27 38 26 46C25 51 17 51 16 44C14 34 16 20 17 6Z';
  return [
    pair((s) =>
      form(ear(s), ELEPHANT, {
        shade: 5,
        light: 3,
        inner: put(fill(ear(s), '#FFC2C4'), { x: s * 13.5, y: -1.5, scale: 0.74 }),
      }),
    ),
    form(skull, ELEPHANT, { shade: 7, light: 4 }),
    pair((s) =>
      fill(s < 0 ? 'M-28 20Q-30 38 -18 42Q-15 32 -16 20Z' : 'M28 20Q32 36 23 40Q18 34 16 20Z', '#FFFFFF'),
    ),
    form(trunk, ELEPHANT, { shade: 4, light: 0 }),
    line('M-10 24Q0 28 9 24M-9 36Q1 40 9 35M-5 48Q3 48 9 43', ELEPHANT[1], 2.6),
    fill('M-17 14V-4H17V14Q0 4 -17 14Z', ELEPHANT[0]),
    blush(31, 10),
    pair((s) => eye(s * 23, -8, 7.5)),
  ].join('');
}

const TIGER: Tone = ['#FF9F2E', '#EE7F0C', '#FFC069'];

export function tigerHead(): string {
  const skull = blob('0 -46 40 -36 60 2 46 36 0 46 -46 36 -60 2 -40 -36');
  const stripes = [
    fill('M-16 -52H16L0 -18Z', INK),
    fill('M-34 -52L-12 -50L-17 -24Z', INK),
    fill('M34 -52L12 -50L17 -24Z', INK),
    pair((s) => fill(`M${s * 66} -14L${s * 40} -6L${s * 66} 2ZM${s * 66} 8L${s * 42} 13L${s * 62} 22Z`, INK)),
  ].join('');
  return [
    pair((s) => form(oval(s * 42, -40, 19), TIGER, { shade: 4, light: 3 }) + dot(s * 41, -38, 10, INK)),
    form(skull, TIGER, { shade: 8, light: 4, inner: stripes }),
    pair((s) => fill(oval(s * 13, 24, 19, 16), '#FFFFFF')),
    fill(oval(0, 35, 14, 9), '#FFFFFF'),
    pair((s) => fill(oval(s * 23, -8, 13, 12), '#FFFFFF') + eye(s * 22, -5, 7.5)),
    blush(40, 14),
    snout(14, '#F0605D'),
  ].join('');
}

// ---- whole animals, sitting on y = 84 ----

/** A sitting body under a head: `belly` is the patch in front, `inner` markings of the fur. */
function sitting(
  fur: Tone,
  belly: string,
  { arms = fur, inner = '' }: { arms?: Tone; inner?: string } = {},
): string {
  const body = blob('0 0 28 10 42 48 40 76 0 85 -40 76 -42 48 -28 10');
  return [
    form(body, fur, { shade: 7, light: 4, inner: inner + fill(oval(0, 50, 24, 32), belly) }),
    pair((s) => form(oval(s * 27, 75, 18, 11), arms, { shade: 4, light: 0 })),
    pair((s) => turned(form(oval(s * 20, 46, 9, 21), arms, { shade: 3, light: 0 }), s * 14, s * 20, 46)),
  ].join('');
}

const CAT: Tone = ['#A3AEC2', '#8290A8', '#C5CEDC'];

export function cat(fur = CAT): string {
  return (
    line('M34 72C74 76 82 44 68 26', fur[1], 15) +
    line('M68 28L67 26', '#FFFFFF', 13) +
    sitting(fur, '#FFFFFF', { inner: line('M-50 34H-34M-50 48H-36M50 34H34M50 48H36', fur[1], 5) }) +
    put(catHead(fur), { y: -24 })
  );
}

export function dog(): string {
  const fur: Tone = ['#F2BC7E', '#DD9C58', '#FBD9AE'];
  return (
    line('M36 70C60 66 70 50 70 36', fur[1], 15) +
    sitting(fur, '#FFFFFF') +
    fill('M-30 12Q0 30 30 12V22Q0 42 -30 22Z', '#F0605D') +
    put(dogHead(), { y: -30 }) +
    form(oval(0, 32, 8), tones.gold, { shade: 3, light: 2 })
  );
}

export function rabbit(): string {
  return (
    form(oval(42, 64, 14), WHITE, { shade: 4, light: 0 }) +
    sitting(WHITE, '#FFEDEE') +
    put(rabbitHead(), { y: -8, scale: 0.94 })
  );
}

export function carrot(length = 60): string {
  const d = soft(
    [
      [-13, 0],
      [13, 0],
      [1, length],
      [-1, length],
    ],
    8,
  );
  return (
    leaf(0, 4, 26, -24) +
    leaf(0, 4, 30, 2, tones.darkGreen) +
    leaf(0, 4, 26, 26) +
    form(d, tones.orange, { shade: 5, light: 3, inner: line('M-14 16H-4M14 28H4M-10 38H-3', '#E57F00', 3) })
  );
}

export function duck(tone: Tone = ['#FFD84D', '#FDB92B', '#FFEB9B']): string {
  const body =
    'M-78 6C-70 18 -54 18 -40 6C-20 -8 10 -4 24 6C56 -2 84 24 74 52C66 76 34 84 0 84C-44 84 -80 62 -84 12C-85 4 -81 1 -78 6Z';
  return [
    form(body, tone, { shade: 9, light: 4 }),
    form('M22 -20C60 -18 74 10 66 40H-6C2 20 8 4 4 -10Z', tone, { shade: 0, light: 0 }),
    form('M62 -50C78 -54 94 -48 94 -40C94 -30 76 -26 62 -30Z', tones.orange, { shade: 4, light: 3 }),
    line('M66 -40H86', '#E57F00', 2.4),
    form(oval(28, -42, 41), tone, { shade: 8, light: 4 }),
    fill('M60 -52C78 -58 95 -50 95 -43Q80 -36 60 -38Z', '#FF9F2E'),
    fill('M60 -40Q78 -38 88 -38Q80 -26 62 -30Z', '#E57F00'),
    line('M24 -82Q18 -92 8 -90M28 -82Q30 -94 24 -98', tone[1], 4),
    fill(oval(34, -24, 9, 6), BLUSH, 0.5),
    eye(42, -48, 7.5),
    form(
      'M-50 30C-30 22 6 22 22 34C20 58 -2 66 -22 62C-38 58 -48 46 -50 30Z',
      [tone[1], '#F2A117', tone[0]],
      { shade: 5, light: 3 },
    ),
  ].join('');
}

export function panda(): string {
  return (
    sitting(WHITE, '#FFFFFF', { arms: tones.ink, inner: fill('M-60 4H60V34Q0 44 -60 34Z', tones.ink[0]) }) +
    put(pandaHead(), { y: -24 })
  );
}

export function monkey(): string {
  return (
    line('M34 72C74 78 88 50 76 36C66 26 54 38 62 46', tones.cocoa[0], 10) +
    sitting(tones.brown, '#FFE3C4') +
    put(monkeyHead(), { y: -26 })
  );
}

export function cow(): string {
  const patches = fill(oval(-34, 34, 20, 26), tones.slate[0]) + fill(oval(38, 68, 20, 18), tones.slate[0]);
  const skull = blob('0 -52 38 -44 52 -10 46 34 0 56 -46 34 -52 -10 -38 -44');
  const head = [
    pair((s) =>
      form(`M${s * 20} -44Q${s * 40} -52 ${s * 38} -76Q${s * 58} -48 ${s * 34} -32Z`, tones.sand, {
        shade: 3,
        light: 0,
      }),
    ),
    pair((s) =>
      turned(
        form(oval(s * 64, -20, 24, 14), s < 0 ? tones.slate : WHITE, { shade: 4, light: 0 }) +
          fill(oval(s * 64, -18, 14, 7), '#FFC2C4'),
        s * -14,
        s * 64,
        -20,
      ),
    ),
    form(skull, WHITE, {
      shade: 7,
      light: 0,
      inner: fill(blob('-60 -60 -18 -60 -10 -24 -18 6 -40 16 -64 6'), tones.slate[0]),
    }),
    form(oval(0, 34, 44, 27), tones.pink, { shade: 6, light: 3 }),
    pair((s) => fill(oval(s * 17, 27, 4.5, 6.5), '#E0787C')),
    line('M-14 45Q0 55 14 45', '#C9565B', 3.4),
    pair((s) => dot(s * 24, -8, 10.5, '#FFFFFF') + eye(s * 24, -7, 8)),
  ];
  return (
    line('M36 70C70 74 78 48 72 28', '#DAE2EE', 9) +
    line('M72 30L70 20', tones.slate[0], 12) +
    sitting(WHITE, '#FFE0E1', { inner: patches }) +
    put(head.join(''), { y: -30, scale: 0.94 })
  );
}

export function elephant(): string {
  return (
    sitting(['#7AA3D2', '#5F8ABB', '#9CC0E6'], '#94B9E2') +
    pair((s) => line(`M${s * 21 - 5} 80v3M${s * 21 + 4} 80v3M${s * 21 + 13} 80v3`, '#FFFFFF', 4)) +
    put(elephantHead(), { y: -32, scale: 1.02 })
  );
}

export function tiger(): string {
  const stripes = pair((s) =>
    fill(`M${s * 50} 28L${s * 26} 34L${s * 50} 42ZM${s * 50} 50L${s * 26} 56L${s * 50} 64Z`, INK),
  );
  return [
    line('M34 72C76 78 84 44 70 26', TIGER[0], 14),
    line('M62 69L66 60M77 58L68 53M78 42L71 41', INK, 6),
    line('M71 28L70 26', INK, 14),
    sitting(TIGER, '#FFFFFF', { inner: stripes }),
    put(tigerHead(), { y: -24 }),
  ].join('');
}

// ---- scenery ----

function yarn(x: number, y: number, r = 20): string {
  const d = oval(x, y, r);
  return (
    line(`M${x + r * 0.6} ${y + r * 0.8}q20 10 34 0t30 0`, '#F0605D', 3) +
    form(d, tones.coral, {
      shade: 5,
      light: 3,
      inner: line(
        `M${x - r} ${y - 6}q${r} -14 ${2 * r} 4M${x - r} ${y + 4}q${r} -14 ${2 * r} 4M${x - r} ${y + 14}q${r} -14 ${2 * r} 4`,
        '#F0605D',
        2.4,
      ),
    })
  );
}

/** A cardboard box from whose open top things peep; its upper edge lies at y = 0. */
function carton(): string {
  return (
    form(soft('-84 0 84 0 76 74 -76 74', 6), ['#E3B47C', '#CB955A', '#F0CDA1'], { shade: 9, light: 4 }) +
    form(soft('-84 0 -14 0 -24 20 -102 18', 5), ['#F0CDA1', '#DDB07B', '#F7DFC0'], { shade: 3, light: 0 }) +
    form(soft('84 0 14 0 24 20 102 18', 5), ['#F0CDA1', '#DDB07B', '#F7DFC0'], { shade: 3, light: 0 })
  );
}

function kennel(x: number, y: number): string {
  return put(
    form(box(-46, -58, 92, 60, 4), tones.coral, { shade: 6, light: 0 }) +
      fill('M-24 2V-22A24 24 0 0 1 24 -22V2Z', '#7B3A3A') +
      form(soft('0 -106 62 -52 -62 -52', 8), tones.purple, { shade: 6, light: 4 }),
    { x, y },
  );
}

export function bone(x: number, y: number, turn = -20, scale = 1): string {
  const d =
    'M-18 -5H18C16 -16 32 -16 31 -6C40 -4 40 6 31 7C32 17 16 17 18 6H-18C-16 17 -32 17 -31 7C-40 6 -40 -4 -31 -6C-32 -16 -16 -16 -18 -5Z';
  return put(form(d, tones.white, { shade: 3, light: 0 }), { x, y, turn, scale });
}

export function bamboo(x: number, width = 14, tone: Tone = ['#8FD17A', '#69B658', '#B5E5A4']): string {
  const knots = [30, 92, 154, 216].map((y) => fill(box(x - width / 2 - 2, y, width + 4, 5, 2.5), tone[1]));
  return form(box(x - width / 2, -10, width, 260, 4), tone, { shade: 4, light: 3 }) + knots.join('');
}

function water(x: number, y: number, width: number): string {
  return (
    fill(oval(x, y, width, width * 0.22), '#FFFFFF', 0.45) +
    fill(oval(x, y, width * 0.8, width * 0.15), '#8FD3FF')
  );
}

/** Bulrushes at the edge of the water. */
function reeds(x: number, y: number): string {
  return put(
    line('M-12 0Q-10 -30 -16 -52M2 0V-68M14 0Q14 -26 22 -44', '#3BB577', 4) +
      line('M-16 -50L-17 -64M2 -64V-80M22 -44L25 -56', tones.brown[0], 9),
    { x, y },
  );
}

export const pictures: Picture[] = [
  ...word(
    'cat',
    plain(PASTEL, cat()),
    scene(
      room(),
      casement(92, 82, 1.1),
      painting(342, 72, 1.1),
      pot(372, 176, 1.1),
      stand(cat(), 208, 126, 1.04),
      yarn(312, 204, 22),
    ),
    scene(
      room('#FFE9C9', '#F3D3AE', '', 184),
      painting(66, 66, 1) + shelf(366, 78, 1),
      put(catHead(['#FFC069', '#F59E2B', '#FFDBA3']), { x: 160, y: 100, scale: 0.94 }),
      put(catHead(), { x: 272, y: 98, scale: 0.94 }),
      shadow(216, 224, 116),
      put(carton(), { x: 216, y: 132, scale: 1.24 }),
      yarn(362, 208, 18),
    ),
  ),
  ...word(
    'dog',
    plain(PASTEL, dog()),
    scene(
      meadow(),
      fence(-6, 440, 164),
      shadow(318, 186, 76),
      put(kennel(0, 0), { x: 316, y: 184, scale: 1.26 }),
      stand(dog(), 168, 130, 1.02),
      bone(268, 214, -20, 1.1),
    ),
    scene(
      room('#D6F0FF', '#F3D3AE', '#C3C0FF'),
      casement(42, 84, 0.84) + painting(394, 66, 1.04),
      pot(400, 178, 1.1),
      stand(dog(), 146, 122, 0.9),
      stand(dog(), 284, 132, 0.98),
    ),
  ),
  ...word(
    'rabbit',
    plain(PASTEL, rabbit()),
    scene(
      meadow(),
      bush(56, 166, 1) + bush(394, 160, 0.9),
      stand(rabbit(), 184, 136, 1),
      put(carrot(), { x: 276, y: 148, scale: 1.15, turn: 10 }),
      put(carrot(), { x: 312, y: 150, scale: 1.1, turn: 26 }),
    ),
    scene(
      night(),
      dot(336, 54, 20, '#FFD666') + dot(345, 48, 17, '#5A52C9'),
      stand(rabbit(), 106, 152, 0.72),
      stand(rabbit(), 326, 152, 0.72),
      stand(rabbit(), 216, 138, 0.98),
    ),
  ),
  ...word(
    'duck',
    plain(PASTEL, duck(), 60),
    scene(
      sea('#E3F6FF'),
      put(duck(), { x: 160, y: 108, scale: 0.96 }),
      put(duck(), { x: 344, y: 146, scale: 0.42 }),
      waves(168, '#8FD3FF'),
      put(duck(), { x: 262, y: 178, scale: 0.44 }),
      waves(204, '#6CC5FF', 12),
      reeds(30, 216) + reeds(404, 222),
    ),
    scene(
      meadow({ sky: '#FFF1D6', flowers: false }),
      bush(46, 158, 0.9),
      water(216, 208, 190),
      reeds(394, 206),
      stand(duck(), 288, 118, 0.94),
      stand(duck(), 164, 166, 0.4),
      stand(duck(), 88, 170, 0.4),
    ),
  ),
  ...word(
    'panda',
    plain(PASTEL, panda()),
    scene(
      paint('#E9F8DF'),
      bamboo(26) + bamboo(62, 10) + bamboo(104, 13),
      bamboo(326, 12) + bamboo(366, 15) + bamboo(406, 10),
      leaf(62, 96, 40, 70) + leaf(62, 96, 34, 110, tones.darkGreen) + leaf(104, 44, 40, -70),
      leaf(26, 170, 40, 76) + leaf(326, 64, 40, 70) + leaf(326, 64, 34, 108, tones.darkGreen),
      leaf(366, 130, 42, -76, tones.darkGreen) + leaf(406, 40, 40, -70),
      fill(oval(216, 250, 300, 56), '#A5E3B8'),
      tuft(84, 224, '#3BB577') + tuft(338, 222, '#3BB577'),
      stand(panda(), 216, 130, 1.08),
    ),
    scene(
      snowfield(),
      pine(44, 174, 1) + pine(398, 168, 0.86),
      stand(panda(), 146, 124, 0.88),
      stand(panda(), 282, 132, 0.98),
    ),
  ),
  ...word(
    'monkey',
    plain(PASTEL, monkey()),
    scene(
      meadow({ sky: '#FFF1D6' }),
      palm(44, 168, 0.9),
      palm(336, 188, 1.28),
      stand(monkey(), 186, 128, 1.02),
      put(banana(), { x: 282, y: 202, scale: 0.36 }),
    ),
    scene(
      paint('#C9F2DC'),
      leaf(-6, 50, 90, 110, tones.darkGreen) + leaf(-10, 0, 90, 130),
      leaf(440, 60, 90, -110, tones.darkGreen) + leaf(440, 0, 96, -128),
      leaf(214, -18, 60, 170) + leaf(238, -16, 56, 200, tones.darkGreen) + leaf(320, -18, 62, 190),
      put(monkey(), { x: 142, y: 110, scale: 0.98 }),
      put(monkey(), { x: 294, y: 134, scale: 0.68 }),
      line('M-10 198Q216 180 442 200', tones.brown[0], 22),
      line('M-10 205Q216 187 442 207', tones.brown[1], 7),
      leaf(48, 204, 46, 160) + leaf(226, 196, 38, 200, tones.darkGreen) + leaf(376, 206, 46, 150),
    ),
  ),
  ...word(
    'elephant',
    plain(PASTEL, elephant()),
    scene(
      paint('#FFE9C9'),
      dot(332, 62, 30, '#FFCE7A'),
      palm(46, 174, 1.1) + palm(396, 170, 0.8),
      fill(oval(110, 240, 300, 74), '#FFD28A'),
      fill(oval(360, 250, 240, 70), '#FDC066'),
      stand(elephant(), 216, 130, 1.04),
    ),
    scene(
      meadow(),
      farTree(44, 156, 0.9) + farTree(392, 148, 0.8),
      stand(elephant(), 166, 122, 1),
      stand(elephant(), 312, 160, 0.62),
    ),
  ),
  ...word(
    'tiger',
    plain(PASTEL, tiger()),
    scene(
      paint('#BFEBD3'),
      leaf(-6, 96, 110, 96, tones.darkGreen) + leaf(-8, 40, 120, 112) + leaf(20, -10, 90, 150),
      leaf(440, 90, 110, -96, tones.darkGreen) + leaf(440, 34, 120, -112) + leaf(410, -10, 90, -150),
      fill(oval(216, 250, 310, 62), '#82D59C'),
      stand(tiger(), 214, 128, 1.06),
      leaf(34, 246, 84, -14, tones.darkGreen) + leaf(56, 246, 76, 20) + leaf(84, 246, 50, 46),
      leaf(400, 246, 88, 12, tones.darkGreen) + leaf(376, 246, 72, -22) + leaf(350, 246, 50, -46),
    ),
    scene(
      snowfield(),
      pine(40, 170, 0.96) + pine(396, 172, 1.08),
      stand(tiger(), 160, 122, 1),
      stand(tiger(), 312, 162, 0.6),
    ),
  ),
];
