import {
  box,
  dot,
  fill,
  form,
  line,
  oval,
  type Picture,
  put,
  soft,
  sparkle,
  type Tone,
  tones,
  turned,
  within,
} from '../kit.ts';
import { cat, catHead, dog, dogHead, panda, pandaHead, rabbit } from './animals.ts';
import { bush, farTree, painting, pine, shelf } from './props.ts';
import { dotted, meadow, plain, RAINY, rainfall, room, scene, snowfield, stand, word } from './scenes.ts';

const PASTEL = '#FFE3EA';
const STRAW: Tone = ['#FFD58A', '#F3B755', '#FFE8BE'];

export function hat(ribbon: Tone = tones.red): string {
  const crown = 'M-50 30C-54 -24 -38 -56 0 -56C38 -56 54 -24 50 30Z';
  return [
    form(oval(0, 30, 92, 28), STRAW, {
      shade: 9,
      light: 4,
      inner: line('M-78 34Q0 66 78 34M-66 22Q0 48 66 22', '#F3B755', 3),
    }),
    form(crown, STRAW, {
      shade: 9,
      light: 5,
      inner: line('M-44 -20Q0 -8 44 -20M-34 -40Q0 -30 34 -40', '#F3B755', 3),
    }),
    within(
      'M-50 32C-54 -24 -38 -56 0 -56C38 -56 54 -24 50 32Q0 50 -50 32Z',
      fill('M-60 2Q0 22 60 2V30Q0 50 -60 30Z', ribbon[0]),
    ),
    fill(soft('28 26 42 62 54 50', 5), ribbon[1]) + fill(soft('28 26 24 64 12 54', 5), ribbon[1]),
    form(soft('28 26 60 10 60 44', 8), ribbon, { shade: 4, light: 3 }),
    form(soft('28 26 -4 14 -2 46', 8), ribbon, { shade: 4, light: 3 }),
    dot(28, 27, 8, ribbon[1]),
  ].join('');
}

function cap(tone: Tone = tones.sky): string {
  return (
    form('M-60 24C-62 -28 -34 -50 2 -50C38 -50 58 -24 56 24Z', tone, {
      shade: 8,
      light: 4,
      inner: line('M0 -52Q-20 -20 -16 26M4 -52Q26 -20 24 26', tone[1], 3),
    }) +
    form('M-10 14C30 6 84 12 92 32Q92 40 80 38C50 30 10 30 -10 30Z', [tone[1], tone[1], tone[0]], {
      shade: 0,
      light: 3,
    }) +
    dot(1, -50, 6, tone[1])
  );
}

export function shirt(tone: Tone = tones.sky): string {
  return [
    form(
      soft('-34 -72 34 -72 62 -62 90 -26 68 4 48 -12 48 80 -48 80 -48 -12 -68 4 -90 -26 -62 -62', 9),
      tone,
      { shade: 8, light: 4 },
    ),
    line('M-48 -10V-26M48 -10V-26', tone[1], 4),
    fill('M-16 -72H16L0 -48Z', tone[1]),
    fill(soft('-30 -76 -12 -76 0 -50 -18 -36', 4), '#FFFFFF') +
      fill(soft('30 -76 12 -76 0 -50 18 -36', 4), '#EEF4F9'),
    line('M0 -46V78', tone[1], 3),
    [-28, -4, 20, 44, 66].map((y) => dot(0, y, 4, '#FFFFFF')).join(''),
    fill(box(14, -18, 24, 26, 5), tone[2]) + line('M14 -10H38', tone[1], 3),
  ].join('');
}

export function shoe(tone: Tone = tones.red): string {
  const upper = 'M-84 40V-34Q-84 -46 -72 -46H-38Q-30 -46 -28 -38C-22 -18 -2 -8 24 -2C60 4 86 14 88 44Z';
  return [
    fill('M-76 -46Q-58 -30 -34 -46L-36 -54H-74Z', tone[1]),
    form(upper, tone, {
      shade: 8,
      light: 4,
      inner:
        fill('M56 0C30 10 36 40 44 60H100V-10Z', '#FFFFFF') + fill('M-84 -10Q-60 -8 -58 20V50H-90Z', tone[1]),
    }),
    line('M-20 -22L-34 -8M-6 -12L-18 4M10 -4L0 12', '#FFFFFF', 6),
    sparkle(-34, 12, 15, '#FFCE7A'),
    form(box(-90, 38, 182, 24, 11), tones.white, { shade: 6, light: 0 }),
    line('M-74 52H76', '#C9D6E3', 3),
  ].join('');
}

export function coat(tone: Tone = tones.gold): string {
  const sleeve = (s: number) =>
    form(
      soft(
        [
          [s * 30, -66],
          [s * 58, -60],
          [s * 86, 34],
          [s * 60, 44],
          [s * 38, -10],
        ],
        12,
      ),
      tone,
      { shade: 5, light: 3 },
    ) +
    put(form(box(-16, -6, 32, 13, 6), tones.straw, { shade: 3, light: 0 }), {
      x: s * 73,
      y: 38,
      turn: s * -18,
    });
  return [
    sleeve(-1),
    sleeve(1),
    form(soft('-40 -72 40 -72 52 -20 62 84 -62 84 -52 -20', 12), tone, { shade: 9, light: 4 }),
    line('M0 -40V82', tone[1], 4),
    [-22, 4, 56].map((y) => dot(-13, y, 5.5, '#8A5A3B') + dot(13, y, 5.5, '#8A5A3B')).join(''),
    fill('M-57 22H57L59 36H-59Z', tone[1]) +
      form(box(-13, 18, 26, 22, 5), tones.straw, { shade: 3, light: 0 }) +
      fill(box(-6, 24, 12, 10, 2), tone[1]),
    line('M-48 52H-28M28 52H48', tone[1], 6),
    form('M-44 -76C-30 -90 30 -90 44 -76C52 -62 30 -44 0 -34C-30 -44 -52 -62 -44 -76Z', tones.straw, {
      shade: 5,
      light: 0,
    }) + fill('M-18 -72Q0 -82 18 -72L0 -46Z', tone[1]),
  ].join('');
}

export function dress(tone: Tone = tones.coral): string {
  const skirt =
    'M-28 -10H28C44 20 70 50 84 70Q74 84 60 74Q48 90 34 78Q18 92 0 80Q-18 92 -34 78Q-48 90 -60 74Q-74 84 -84 70C-70 50 -44 20 -28 -10Z';
  const dots = [
    [-40, 44],
    [-14, 24],
    [14, 46],
    [40, 40],
    [-16, 60],
    [58, 62],
    [-60, 64],
    [18, 14],
  ]
    .map(([x, y]) => dot(x!, y!, 5, '#FFFFFF', 0.85))
    .join('');
  return [
    form(oval(-40, -58, 20, 15), tone, { shade: 4, light: 3 }) +
      form(oval(40, -58, 20, 15), tone, { shade: 4, light: 3 }),
    form(soft('-34 -80 -18 -80 0 -62 18 -80 34 -80 40 -46 30 -4 -30 -4 -40 -46', 6), tone, {
      shade: 7,
      light: 3,
    }),
    form(skirt, tone, { shade: 9, light: 4, inner: dots }),
    fill(box(-31, -14, 62, 14, 5), '#FFFFFF'),
    fill(soft('2 -7 26 -20 26 8', 5), '#FFCE7A') +
      fill(soft('-2 -7 -26 -20 -26 8', 5), '#FFCE7A') +
      dot(0, -7, 7, '#FD9700'),
  ].join('');
}

export function sock(tone: Tone = tones.green): string {
  const d = 'M-48 -84H16V8C16 20 30 26 50 30C88 38 88 84 50 84H0C-34 84 -48 62 -48 30Z';
  const pale = '#FFF6E5';
  return (
    form(d, tone, {
      shade: 9,
      light: 0,
      inner:
        fill('M-60 -48H30V-34H-60ZM-60 -18H30V-4H-60Z', pale) +
        dot(-44, 62, 32, pale) +
        fill(oval(84, 58, 34, 40), pale),
    }) +
    form(box(-53, -90, 74, 28, 9), [tone[2], tone[0], '#FFFFFF'], {
      shade: 6,
      light: 3,
      inner: line('M-36 -92V-60M-20 -92V-60M-4 -92V-60M12 -92V-60', tone[0], 3),
    })
  );
}

function tail(tone: Tone, length = 92): string {
  const fringe = [-14, -5, 5, 14].map((x) => line(`M${x} ${length - 2}v12`, tone[1], 5)).join('');
  return (
    fringe +
    form(box(-20, 0, 40, length, 7), tone, {
      shade: 6,
      light: 3,
      inner: fill(`M-30 ${length - 52}H30v12H-30ZM-30 ${length - 28}H30v12H-30Z`, '#FFF6E5'),
    })
  );
}

export function scarf(tone: Tone = tones.red): string {
  const loop =
    'M-74 -58C-84 -30 -50 2 0 2C50 2 84 -30 74 -58C70 -70 56 -68 50 -58C40 -42 20 -36 0 -36C-20 -36 -40 -42 -50 -58C-56 -68 -70 -70 -74 -58Z';
  return [
    form(oval(0, -56, 62, 18), [tone[1], tone[1], tone[0]], { shade: 0, light: 3 }),
    put(tail(tone, 82), { x: 28, y: -16, turn: -16 }),
    put(tail(tone, 70), { x: 8, y: -14, turn: 14 }),
    form(loop, tone, {
      shade: 8,
      light: 4,
      inner: fill('M-64 -70L-44 -66L-32 10L-52 10ZM-28 -50L-10 -44L-8 10L-24 10Z', '#FFF6E5'),
    }),
    form(soft('2 -42 40 -46 42 -2 6 2', 12), tone, { shade: 5, light: 4 }),
  ].join('');
}

/** `hook` is left out where something hides the end of the handle. */
export function umbrella(tone: Tone = tones.purple, hook = true): string {
  const dome = `M-88 4C-84 -50 -44 -78 0 -78C44 -78 84 -50 88 4${'q-14.6 -16 -29.3 0'.repeat(6)}Z`;
  return [
    line('M0 -88V-70', tone[1], 7),
    line(`M0 -10V62${hook ? 'Q0 82 -18 82Q-34 82 -34 66' : ''}`, tones.brown[0], 8),
    form(dome, tone, {
      shade: 0,
      light: 4,
      inner:
        fill('M0 -78C-36 -60 -30 -20 -29 8H29C30 -20 36 -60 0 -78Z', '#FFFFFF', 0.32) +
        fill('M0 -78C60 -70 60 -20 58.6 8H100V-90H0Z', tone[1]),
    }),
  ].join('');
}

const hanger = line('M0 -88V-96Q12 -98 10 -108Q4 -118 -6 -110M0 -88L-44 -66M0 -88L44 -66', tones.slate[0], 5);

/** A clothes line over a meadow; what hangs there is pegged at about y = 54. */
const washing = meadow() + line('M-10 42Q216 66 442 42', '#FFFFFF', 4);
const peg = (x: number, y = 54) => form(box(x - 4, y - 10, 8, 22, 3), tones.gold, { shade: 2, light: 0 });

/** A wardrobe rail. */
const rail = dotted('#E4E2FF') + line('M-10 32H442', tones.slate[0], 8);

export const pictures: Picture[] = [
  ...word(
    'hat',
    plain(PASTEL, put(hat(), { y: 18 }), 70),
    scene(
      meadow(),
      bush(48, 160, 1) + farTree(396, 154, 1),
      stand(dog(), 150, 138, 0.92) + put(hat(tones.purple), { x: 150, y: 56, scale: 0.68 }),
      stand(cat(), 290, 138, 0.92) + put(hat(tones.red), { x: 290, y: 60, scale: 0.66 }),
    ),
    scene(
      dotted('#BFE6FF'),
      put(hat(), { x: 120, y: 78, scale: 0.82 }),
      put(cap(tones.green), { x: 306, y: 84, scale: 0.82 }),
      put(hat(tones.sky), { x: 216, y: 174, scale: 0.82 }),
    ),
  ),
  ...word(
    'shirt',
    plain(PASTEL, shirt(), 44),
    scene(
      washing,
      put(shirt(tones.coral), { x: 138, y: 124, scale: 0.86 }),
      put(shirt(tones.mint), { x: 296, y: 124, scale: 0.86 }),
      peg(112) + peg(164) + peg(270) + peg(322),
    ),
    scene(
      rail,
      put(hanger + shirt(tones.coral), { x: 106, y: 118, scale: 0.72 }),
      put(hanger + shirt(tones.sky), { x: 326, y: 118, scale: 0.72 }),
      put(hanger + shirt(tones.lilac), { x: 216, y: 138, scale: 0.94 }),
    ),
  ),
  ...word(
    'shoe',
    plain(PASTEL, put(shoe(), { y: 18 }), 84),
    scene(
      room('#D6F0FF', '#F3D3AE', '#FFE2AE'),
      painting(42, 70, 1.1) + shelf(352, 88, 1),
      stand(shoe(tones.sky), 178, 112, 1.04, 0),
      stand(shoe(tones.sky), 240, 148, 1.04, 0),
    ),
    scene(
      dotted('#FFE2AE'),
      put(shoe(tones.green), { x: 132, y: 84, scale: 0.86 }),
      put(shoe(tones.purple), { x: 300, y: 162, scale: 0.86 }),
    ),
  ),
  ...word(
    'coat',
    plain(PASTEL, coat(), 60),
    scene(
      rail,
      put(hanger + coat(tones.red), { x: 138, y: 130, scale: 0.86 }),
      put(hanger + coat(tones.green), { x: 294, y: 130, scale: 0.86 }),
    ),
    scene(
      snowfield(),
      pine(36, 176, 1.06) + pine(400, 174, 1),
      stand(coat(tones.purple), 140, 146, 0.86, 60) + put(dogHead(), { x: 140, y: 64, scale: 0.78 }),
      stand(coat(tones.red), 292, 146, 0.86, 60) + put(catHead(), { x: 292, y: 66, scale: 0.78 }),
    ),
  ),
  ...word(
    'dress',
    plain(PASTEL, dress(), 60),
    scene(
      rail,
      put(hanger + dress(tones.lilac), { x: 138, y: 130, scale: 0.86 }),
      put(hanger + dress(tones.mint), { x: 294, y: 130, scale: 0.86 }),
    ),
    scene(
      meadow(),
      bush(44, 158, 1) + farTree(398, 154, 1),
      stand(dress(tones.gold), 146, 148, 0.84, 60) + put(catHead(), { x: 146, y: 66, scale: 0.78 }),
      stand(dress(tones.coral), 290, 148, 0.84, 60) + put(pandaHead(), { x: 290, y: 62, scale: 0.78 }),
    ),
  ),
  ...word(
    'sock',
    plain(PASTEL, put(sock(), { x: -14 }), 56),
    scene(
      washing,
      ...[tones.coral, tones.gold, tones.sky].map(
        (tone, i) => put(sock(tone), { x: 116 + i * 110, y: 128, scale: 0.84 }) + peg(103 + i * 110),
      ),
    ),
    scene(
      dotted('#C9F2DC'),
      put(sock(tones.purple), { x: 96, y: 104, scale: 0.8, turn: -6 }),
      put(sock(tones.purple), { x: 150, y: 126, scale: 0.8, turn: -6 }),
      put(sock(tones.gold), { x: 266, y: 104, scale: 0.8, turn: 6 }),
      put(sock(tones.gold), { x: 318, y: 130, scale: 0.8, turn: 6 }),
    ),
  ),
  ...word(
    'scarf',
    plain(PASTEL, put(scarf(), { y: 6 }), 0),
    scene(
      snowfield(),
      pine(44, 174, 1) + pine(394, 176, 1.1),
      stand(panda(), 148, 130, 0.98) + put(scarf(tones.red), { x: 148, y: 180, scale: 0.54 }),
      stand(rabbit(), 290, 140, 0.92) + put(scarf(tones.green), { x: 290, y: 196, scale: 0.46 }),
    ),
    scene(
      rail,
      ...[tones.green, tones.gold, tones.purple, tones.coral].map((tone, i) =>
        put(
          tail(tone as Tone, 134) +
            put(tail([tone[1], tone[1], tone[0]], 96), { x: 10 }) +
            form(box(-24, -8, 58, 20, 9), tone as Tone, { shade: 4, light: 3 }),
          { x: 88 + i * 82, y: 38, scale: 1.2 },
        ),
      ),
    ),
  ),
  ...word(
    'umbrella',
    plain(PASTEL, turned(umbrella(), 10, 0, 0), 40),
    scene(
      meadow(RAINY),
      rainfall(),
      put(umbrella(tones.red), { x: 226, y: 112, scale: 1.1 }),
      stand(rabbit(), 172, 170, 0.58),
      stand(rabbit(), 280, 174, 0.54),
    ),
    scene(
      dotted('#FFEFD0'),
      put(umbrella(tones.mint), { x: 112, y: 94, scale: 0.78, turn: -12 }),
      put(umbrella(tones.gold), { x: 212, y: 162, scale: 0.78, turn: 4 }),
      put(umbrella(tones.coral), { x: 322, y: 94, scale: 0.78, turn: 12 }),
    ),
  ),
];
