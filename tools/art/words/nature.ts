import {
  box,
  dot,
  face,
  fill,
  form,
  INK,
  leaf,
  line,
  oval,
  type Picture,
  cloud as puff,
  put,
  shadow,
  soft,
  type Tone,
  tones,
  turned,
} from '../kit.ts';
import { duck } from './animals.ts';
import { umbrella } from './clothes.ts';
import { house } from './home.ts';
import { farTree, pine } from './props.ts';
import {
  dotted,
  meadow,
  night,
  paint,
  plain,
  RAINY,
  rainfall,
  scene,
  snowfield,
  stand,
  table,
  waves,
  word,
} from './scenes.ts';

const PASTEL = '#D3EBFF';
const SUN: Tone = ['#FFC53D', '#FDA416', '#FFE08A'];
const MOON: Tone = ['#FFD666', '#F9B52E', '#FFE9A6'];
const MILKY: Tone = ['#FFFFFF', '#D6E6F5', '#FFFFFF'];

export function sun({ smiling = true } = {}): string {
  const rays = Array.from({ length: 10 }, (_, i) =>
    turned(fill(soft('0 -90 14 -62 -14 -62', 8), i % 2 ? '#FDA416' : '#FFB43D'), i * 36, 0, 0),
  );
  return (
    rays.join('') +
    form(oval(0, 0, 58), SUN, { shade: 9, light: 5 }) +
    (smiling ? face(0, -2, { scale: 1.5 }) : '')
  );
}

const crescent =
  'M24 -80C-38 -84 -84 -40 -80 14C-76 66 -26 92 22 80C52 72 72 52 78 32C46 48 4 38 -8 2C-18 -30 0 -64 24 -80Z';

export function moon(): string {
  return [
    form(crescent, MOON, {
      shade: 9,
      light: 5,
      inner:
        dot(-34, -36, 8, '#F9B52E', 0.5) + dot(14, 62, 6, '#F9B52E', 0.5) + dot(-12, -58, 5, '#F9B52E', 0.5),
    }),
    line('M-60 4Q-53 12 -46 4M-32 14Q-25 22 -18 14', INK, 4),
    fill(oval(-58, 20, 8, 5.5), '#FF8684', 0.5) + fill(oval(-22, 32, 8, 5.5), '#FF8684', 0.5),
    line('M-46 24Q-42 32 -34 28', INK, 3.6),
  ].join('');
}

export function star({ tone = MOON, smiling = true }: { tone?: Tone; smiling?: boolean } = {}): string {
  const points = Array.from({ length: 10 }, (_, i) => {
    const [angle, r] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? 47 : 92];
    return [Math.cos(angle) * r, Math.sin(angle) * r + 6] as const;
  });
  return form(soft(points, 18), tone, { shade: 9, light: 5 }) + (smiling ? face(0, 2, { scale: 1.35 }) : '');
}

export function cloud({ tone = MILKY, smiling = true }: { tone?: Tone; smiling?: boolean } = {}): string {
  const d = 'M-50 52C-98 52 -100 0 -62 -6C-64 -48 -18 -62 2 -34C30 -58 68 -36 60 -2C100 0 98 52 56 52Z';
  return (
    form(d, tone, { shade: 9, light: tone === MILKY ? 0 : 5 }) + (smiling ? face(0, 6, { scale: 1.4 }) : '')
  );
}

const GREY: Tone = ['#AFC3D8', '#8FA7C1', '#CFDDEA'];

const drop = (x: number, y: number, s = 1) =>
  put(form('M0 -16C8 -4 12 2 12 9A12 12 0 0 1 -12 9C-12 2 -8 -4 0 -16Z', tones.sky, { shade: 4, light: 2 }), {
    x,
    y,
    scale: s,
    turn: 10,
  });

export function rain(): string {
  return (
    put(cloud({ tone: GREY }), { y: -34, scale: 0.92 }) +
    [
      [-52, 38],
      [-8, 38],
      [36, 38],
      [-32, 72],
      [12, 72],
      [56, 72],
    ]
      .map(([x, y]) => drop(x!, y!))
      .join('')
  );
}

export function flake(x: number, y: number, r: number, color = '#FFFFFF', width = r * 0.18): string {
  const arm = line(
    `M0 0V${-r}M${-r * 0.26} ${-r * 0.86}L0 ${-r * 0.6}L${r * 0.26} ${-r * 0.86}`,
    color,
    width,
  );
  return put([0, 60, 120, 180, 240, 300].map((a) => turned(arm, a, 0, 0)).join(''), { x, y });
}

export function snow(): string {
  return (
    put(cloud(), { y: -34, scale: 0.92 }) +
    [
      [-54, 36, 15],
      [-6, 40, 18],
      [44, 34, 15],
      [-32, 74, 14],
      [22, 76, 15],
      [64, 68, 11],
    ]
      .map(([x, y, r]) => flake(x!, y!, r!, '#5DB2EE', 3.6))
      .join('')
  );
}

export function snowman(): string {
  return [
    line('M-40 18L-78 -6M-66 2L-70 -16M40 18L78 -6M66 2L74 -14', tones.cocoa[0], 5),
    form(oval(0, 44, 48, 42), MILKY, { shade: 9, light: 0 }),
    form(oval(0, -26, 36, 34), MILKY, { shade: 8, light: 0 }),
    [26, 44, 62].map((y) => dot(2, y, 4, INK)).join(''),
    fill('M-34 -4Q0 16 34 -4L36 8Q0 30 -36 8Z', '#F0605D') +
      form(box(12, 6, 15, 36, 5), tones.red, { shade: 4, light: 0 }),
    face(0, -32, { scale: 1, smile: 16 }),
    fill(soft('-2 -28 -2 -18 24 -22', 4), '#FD9700'),
    form(box(-26, -92, 52, 38, 6), tones.ink, { shade: 6, light: 3 }) +
      fill('M-26 -68H26V-58H-26Z', '#3BC97C') +
      form(box(-40, -60, 80, 9, 4.5), tones.ink, { shade: 0, light: 2 }),
  ].join('');
}

export function tree(tone: Tone = tones.green): string {
  return [
    form('M-13 10Q-10 60 -24 84H24Q10 60 13 10Z', tones.brown, { shade: 7, light: 3 }),
    line('M0 50L22 24', tones.brown[1], 6),
    form(
      'M-40 34C-84 36 -94 -14 -60 -26C-66 -66 -26 -88 0 -74C30 -94 72 -66 62 -28C96 -14 84 36 42 34C24 46 -22 46 -40 34Z',
      tone,
      { shade: 11, light: 6 },
    ),
    line('M-34 -20q8 8 16 0M14 -44q8 8 16 0M18 4q8 8 16 0M-20 14q8 8 16 0', tone[1], 4.5),
  ].join('');
}

export function flower({
  tone = tones.coral,
  smiling = true,
}: {
  tone?: Tone;
  smiling?: boolean;
} = {}): string {
  const petals = Array.from({ length: 7 }, (_, i) =>
    turned(form(oval(0, -38, 19, 25), tone, { shade: 4, light: 3 }), i * (360 / 7), 0, 0),
  );
  return [
    line('M0 10Q6 50 0 84', tones.darkGreen[0], 9),
    leaf(2, 78, 46, 58) + leaf(0, 80, 44, -58, tones.darkGreen),
    put(
      petals.join('') +
        form(oval(0, 0, 26), tones.gold, { shade: 5, light: 3 }) +
        (smiling ? face(0, -3, { scale: 0.78, gap: 13 }) : ''),
      { y: -28 },
    ),
  ].join('');
}

function tulip(x: number, y: number, tone: Tone, scale = 1): string {
  return put(
    line('M0 0V-56', tones.darkGreen[0], 6) +
      leaf(0, 0, 40, 30) +
      leaf(0, 0, 34, -30, tones.darkGreen) +
      form('M-20 -86Q-8 -80 0 -90Q8 -80 20 -86C26 -60 16 -46 0 -46C-16 -46 -26 -60 -20 -86Z', tone, {
        shade: 5,
        light: 3,
      }),
    { x, y, scale },
  );
}

const DUSK: Tone = ['#2F7D6B', '#256557', '#3C947F'];

/** A little sailing boat on the horizon; its hull lies at `y`. */
const sail = (x: number, y: number, scale: number) =>
  put(
    fill(soft('2 -50 2 -6 30 -6', 3), '#FFFFFF') +
      fill(soft('-3 -40 -3 -6 -22 -6', 3), '#FFC2C4') +
      fill(soft('-30 -2 34 -2 22 14 -20 14', 5), '#F0605D'),
    { x, y, scale },
  );

const butterfly = (x: number, y: number, color = '#FD9700') =>
  put(
    fill(oval(-9, -5, 9, 10) + oval(9, -5, 9, 10), color) +
      fill(oval(-7, 8, 6, 7) + oval(7, 8, 6, 7), color, 0.75) +
      line('M0 -8V12M0 -8L-5 -17M0 -8L5 -17', INK, 2.6),
    { x, y, turn: 14, scale: 1.1 },
  );

export const pictures: Picture[] = [
  ...word(
    'sun',
    plain(PASTEL, sun(), 0),
    scene(
      paint('#D6F0FF') + put(meadow(), { y: 30 }),
      farTree(48, 184, 1) + farTree(394, 178, 0.9),
      put(sun(), { x: 216, y: 94, scale: 0.88 }),
      tulip(130, 228, tones.coral, 0.46) + tulip(306, 226, tones.purple, 0.46),
    ),
    scene(
      paint('#FFD9B0') + dot(216, 132, 140, '#FFE3BF') + dot(216, 132, 108, '#FFEDD3'),
      put(sun(), { x: 216, y: 122, scale: 1.04 }),
      waves(156, '#8FD3FF'),
      waves(194, '#6CC5FF', 12),
      line('M184 178H248M198 214H234', '#FFE7C6', 5),
      sail(76, 168, 0.9) + sail(352, 164, 0.7),
    ),
  ),
  ...word(
    'moon',
    plain(PASTEL, moon(), 0),
    scene(
      night(),
      put(moon(), { x: 220, y: 106, scale: 0.98 }),
      puff(132, 182, 1.1, '#9995FF'),
      puff(316, 190, 1, '#C3C0FF'),
    ),
    scene(
      night('#3C4A8C', '#2C3870'),
      form(oval(216, 100, 74), MOON, {
        shade: 10,
        light: 5,
        inner:
          dot(186, 70, 12, '#F9B52E', 0.5) +
          dot(250, 86, 9, '#F9B52E', 0.5) +
          dot(206, 144, 9, '#F9B52E', 0.5),
      }),
      face(216, 98, { scale: 1.6 }),
      put(tree(DUSK), { x: 74, y: 166, scale: 0.64 }),
      put(tree(DUSK), { x: 356, y: 172, scale: 0.6 }),
      put(tree(DUSK), { x: 120, y: 194, scale: 0.4 }),
    ),
  ),
  ...word(
    'star',
    plain(PASTEL, star(), 0),
    scene(
      night(),
      put(star(), { x: 216, y: 106, scale: 0.96, turn: -8 }),
      put(star({ smiling: false }), { x: 336, y: 150, scale: 0.3, turn: 14 }),
      put(star({ smiling: false }), { x: 92, y: 160, scale: 0.26 }),
      put(star({ smiling: false }), { x: 322, y: 60, scale: 0.22, turn: 10 }),
      put(star({ smiling: false }), { x: 102, y: 66, scale: 0.2, turn: -10 }),
    ),
    scene(
      dotted('#E4E2FF'),
      ...[tones.coral, MOON, tones.sky].map((tone, i) =>
        put(star({ tone }), { x: 104 + i * 112, y: i % 2 ? 100 : 136, scale: 0.66, turn: i * 10 - 10 }),
      ),
      put(star({ tone: tones.mint, smiling: false }), { x: 160, y: 52, scale: 0.2 }),
      put(star({ tone: tones.pink, smiling: false }), { x: 216, y: 198, scale: 0.22, turn: 12 }),
      put(star({ tone: tones.gold, smiling: false }), { x: 276, y: 50, scale: 0.2, turn: 12 }),
    ),
  ),
  ...word(
    'cloud',
    plain('#B5DEFF', put(cloud(), { y: 4 }), 0),
    scene(
      meadow({ sky: '#A9D9FF', clouds: false }),
      farTree(38, 156, 0.9) + farTree(396, 150, 0.8),
      put(cloud(), { x: 188, y: 88, scale: 1.08 }),
      put(cloud({ smiling: false }), { x: 336, y: 66, scale: 0.44 }),
    ),
    scene(
      paint('#FFD3C4') + dot(300, 84, 46, '#FFE2AE'),
      put(cloud({ smiling: false }), { x: 76, y: 60, scale: 0.4 }),
      put(cloud({ smiling: false }), { x: 366, y: 194, scale: 0.4 }),
      put(cloud({ tone: ['#FFF1EC', '#FBC8BA', '#FFFFFF'] }), { x: 272, y: 100, scale: 0.94 }),
      put(cloud(), { x: 148, y: 164, scale: 0.94 }),
    ),
  ),
  ...word(
    'rain',
    plain(PASTEL, rain(), 0),
    scene(
      paint('#DCE8F2'),
      fill(oval(216, 254, 330, 66), '#93D3AA'),
      fill(oval(216, 216, 130, 14), '#BFE6FF'),
      `<ellipse cx="172" cy="215" rx="30" ry="5" fill="none" stroke="#FFFFFF" stroke-width="3"/>`,
      `<ellipse cx="268" cy="218" rx="24" ry="4" fill="none" stroke="#FFFFFF" stroke-width="3"/>`,
      Array.from({ length: 36 }, (_, i) =>
        drop(
          (Math.floor(i / 9) % 2 ? 84 : 64) + (i % 9) * 38,
          24 + Math.floor(i / 9) * 46 + ((i * 7) % 4) * 5,
          0.86,
        ),
      ).join(''),
    ),
    scene(
      meadow(RAINY),
      rainfall(),
      fill(oval(240, 216, 130, 15), '#BFE6FF'),
      put(umbrella(tones.red, false), { x: 184, y: 104, scale: 0.98, turn: 10 }),
      stand(duck(), 190, 158, 0.7, 0),
      stand(duck(), 322, 186, 0.36, 0),
    ),
  ),
  ...word(
    'snow',
    plain(PASTEL, snow(), 0),
    scene(
      snowfield(),
      ...[
        [116, 60, 18],
        [312, 56, 20],
        [26, 70, 12],
        [406, 62, 12],
      ].map(([x, y, r]) => flake(x!, y!, r!)),
      pine(66, 184, 1.16) + pine(366, 184, 1.3),
      stand(snowman(), 216, 130, 1.06),
    ),
    scene(
      snowfield(),
      pine(72, 176, 1.06) + pine(358, 188, 1.4) + pine(314, 172, 0.86),
      stand(house(), 196, 126, 0.98),
      put(
        fill(
          'M-92 -24L0 -98L92 -24Q80 -12 66 -27Q54 -12 40 -32Q26 -20 0 -46Q-26 -20 -40 -32Q-54 -12 -66 -27Q-80 -12 -92 -24Z',
          '#FFFFFF',
        ),
        { x: 196, y: 126, scale: 0.98 },
      ),
      ...[
        [96, 40, 15],
        [300, 46, 17],
        [406, 56, 12],
      ].map(([x, y, r]) => flake(x!, y!, r!)),
    ),
  ),
  ...word(
    'tree',
    plain(PASTEL, tree()),
    scene(
      meadow(),
      farTree(26, 150, 0.8) + farTree(408, 146, 0.8),
      stand(tree(tones.darkGreen), 106, 120, 0.84, 40),
      stand(tree(), 326, 118, 0.84, 40),
      stand(tree(tones.mint), 216, 134, 0.98, 40),
    ),
    scene(
      meadow({ sky: '#FFF1D6', grass: ['#FFE2AE', '#FFD28A'], flowers: false }),
      farTree(44, 154, 0.9, '#FFC488') + farTree(394, 150, 0.9, '#FFB3A0'),
      stand(tree(tones.orange), 216, 122, 1.14, 50),
      leaf(104, 204, 24, 60, tones.orange),
      leaf(330, 196, 24, -70, tones.coral),
      leaf(296, 226, 22, 100, tones.gold),
      leaf(140, 226, 22, -50, tones.coral),
      leaf(330, 110, 22, -30, tones.orange),
      leaf(94, 124, 20, 40, tones.gold),
    ),
  ),
  ...word(
    'flower',
    plain(PASTEL, flower(), 44),
    scene(
      meadow(),
      tulip(68, 214, tones.red, 0.9),
      tulip(120, 224, tones.gold, 1.1),
      tulip(374, 214, tones.coral, 0.94),
      tulip(320, 224, tones.purple, 1.1),
      put(flower({ tone: tones.pink }), { x: 218, y: 126, scale: 1.14 }),
    ),
    scene(
      table('#FFE9DC'),
      shadow(218, 214, 50),
      put(flower({ tone: tones.lilac }), { x: 164, y: 104, scale: 0.74, turn: -22 }),
      put(flower({ tone: tones.sky }), { x: 270, y: 104, scale: 0.74, turn: 22 }),
      put(flower(), { x: 216, y: 92, scale: 0.82 }),
      put(
        form(
          'M86 128H154Q150 148 162 168C172 196 154 212 140 212H100C86 212 68 196 78 168Q90 148 86 128Z',
          tones.mint,
          { shade: 8, light: 5, inner: line('M60 176q10 -10 20 0t20 0t20 0t20 0t20 0t20 0', '#FFFFFF', 5) },
        ),
        { x: 96 },
      ),
      butterfly(92, 84) + butterfly(346, 70, '#7169FF'),
    ),
  ),
];
