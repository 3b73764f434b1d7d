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
import { dotted, meadow, night, plain, snowfield, stand, table, tile, word } from './scenes.ts';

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

const rainfall = Array.from({ length: 22 }, (_, i) =>
  line(`M${(i * 53) % 240} ${(i * 37) % 190}l-5 16`, '#6CC5FF', 3.4),
).join('');

export const pictures: Picture[] = [
  ...word(
    'sun',
    plain(PASTEL, sun(), 0),
    tile(meadow(), put(sun(), { x: 120, y: 92, scale: 0.86 })),
    tile(
      fill('M0 0H240V240H0Z', '#FFD9B0') +
        dot(120, 128, 104, '#FFE7C6') +
        put(sun(), { x: 120, y: 128, scale: 0.84 }),
      fill(`M-20 150${'q15 -10 30 0t30 0'.repeat(5)}V240H-20Z`, '#8FD3FF'),
      fill(`M-34 190${'q15 -10 30 0t30 0'.repeat(5)}V240H-34Z`, '#6CC5FF'),
      line('M96 172H144M106 206H134', '#FFE7C6', 5),
    ),
  ),
  ...word(
    'moon',
    plain(PASTEL, moon(), 0),
    tile(
      night(),
      put(moon(), { x: 122, y: 108, scale: 0.86 }),
      puff(66, 178, 0.9, '#9995FF'),
      puff(186, 190, 0.8, '#C3C0FF'),
    ),
    tile(
      night('#3C4A8C', '#2C3870'),
      form(oval(120, 92, 60), MOON, {
        shade: 9,
        light: 5,
        inner:
          dot(96, 70, 10, '#F9B52E', 0.5) +
          dot(146, 82, 7, '#F9B52E', 0.5) +
          dot(112, 122, 8, '#F9B52E', 0.5),
      }),
      face(120, 90, { scale: 1.3 }),
      put(tree(['#2F7D6B', '#256557', '#3C947F']), { x: 42, y: 182, scale: 0.5 }),
      put(tree(['#2F7D6B', '#256557', '#3C947F']), { x: 202, y: 190, scale: 0.42 }),
    ),
  ),
  ...word(
    'star',
    plain(PASTEL, star(), 0),
    tile(
      night(),
      put(star(), { x: 112, y: 112, scale: 0.7, turn: -8 }),
      put(star({ smiling: false }), { x: 196, y: 172, scale: 0.26, turn: 14 }),
      put(star({ smiling: false }), { x: 44, y: 180, scale: 0.2 }),
      put(star({ smiling: false }), { x: 196, y: 60, scale: 0.2, turn: 10 }),
    ),
    tile(
      dotted('#E4E2FF'),
      ...[tones.coral, MOON, tones.mint, tones.sky].map((tone, i) =>
        put(star({ tone }), { x: i % 2 ? 176 : 70, y: i < 2 ? 68 : 170, scale: 0.5, turn: i % 2 ? 10 : -10 }),
      ),
    ),
  ),
  ...word(
    'cloud',
    plain('#B5DEFF', put(cloud(), { y: 4 }), 0),
    tile(
      meadow('#A9D9FF', undefined, false),
      put(cloud(), { x: 92, y: 70, scale: 0.72 }),
      put(cloud({ smiling: false }), { x: 190, y: 118, scale: 0.4 }),
    ),
    tile(
      fill('M0 0H240V240H0Z', '#FFD3C4') + dot(176, 84, 40, '#FFE2AE'),
      put(cloud({ tone: ['#FFF1EC', '#FBC8BA', '#FFFFFF'] }), { x: 146, y: 106, scale: 0.72 }),
      put(cloud(), { x: 84, y: 176, scale: 0.66 }),
      put(cloud({ smiling: false }), { x: 52, y: 52, scale: 0.36 }),
    ),
  ),
  ...word(
    'rain',
    plain(PASTEL, rain(), 0),
    tile(
      fill('M0 0H240V240H0Z', '#DCE8F2'),
      fill(oval(120, 250, 200, 62), '#93D3AA'),
      fill(oval(120, 212, 84, 13), '#BFE6FF'),
      `<ellipse cx="96" cy="211" rx="26" ry="5" fill="none" stroke="#FFFFFF" stroke-width="3"/>`,
      `<ellipse cx="158" cy="214" rx="20" ry="4" fill="none" stroke="#FFFFFF" stroke-width="3"/>`,
      put(cloud({ tone: GREY }), { x: 70, y: 62, scale: 0.6 }),
      put(cloud({ tone: GREY }), { x: 172, y: 54, scale: 0.6 }),
      [
        [28, 116],
        [62, 124],
        [98, 114],
        [136, 110],
        [172, 120],
        [208, 108],
        [44, 158],
        [82, 164],
        [118, 152],
        [154, 160],
        [194, 152],
      ]
        .map(([x, y]) => drop(x!, y!, 0.8))
        .join(''),
    ),
    tile(
      meadow('#C9DDEC', ['#93D3AA', '#77C592'], false),
      rainfall,
      stand(duck(), 112, 160, 0.62),
      put(umbrella(tones.red), { x: 136, y: 90, scale: 0.84, turn: 6 }),
    ),
  ),
  ...word(
    'snow',
    plain(PASTEL, snow(), 0),
    tile(
      snowfield(),
      ...[
        [44, 44, 16],
        [120, 28, 12],
        [200, 52, 18],
        [170, 100, 11],
        [22, 112, 12],
      ].map(([x, y, r]) => flake(x!, y!, r!)),
      stand(snowman(), 120, 138, 0.84),
    ),
    tile(
      snowfield(),
      stand(house(), 104, 118, 0.78),
      fill(
        'M32 94L104 34L176 94Q166 104 156 92Q146 104 136 88Q124 98 104 76Q84 98 72 88Q62 104 52 92Q42 104 32 94Z',
        '#FFFFFF',
      ),
      put(pine(), { x: 200, y: 172, scale: 0.9 }),
      ...[
        [30, 34, 13],
        [196, 40, 15],
        [216, 96, 10],
      ].map(([x, y, r]) => flake(x!, y!, r!)),
    ),
  ),
  ...word(
    'tree',
    plain(PASTEL, tree()),
    tile(
      meadow(),
      stand(tree(tones.darkGreen), 52, 122, 0.58, 40),
      stand(tree(), 186, 118, 0.6, 40),
      stand(tree(tones.mint), 118, 140, 0.74, 40),
    ),
    tile(
      meadow('#FFF1D6', ['#FFE2AE', '#FFD28A']),
      stand(tree(tones.orange), 118, 124, 0.98, 50),
      leaf(40, 214, 20, 60, tones.orange),
      leaf(196, 206, 20, -70, tones.coral),
      leaf(176, 226, 18, 100, tones.gold),
      leaf(70, 226, 18, -50, tones.coral),
      leaf(204, 130, 18, -30, tones.orange),
    ),
  ),
  ...word(
    'flower',
    plain(PASTEL, flower(), 44),
    tile(
      meadow(),
      tulip(34, 214, tones.red),
      tulip(84, 222, tones.gold, 1.1),
      tulip(206, 214, tones.purple),
      put(flower({ tone: tones.pink }), { x: 146, y: 132, scale: 0.94 }),
      tulip(62, 180, tones.coral, 0.8),
    ),
    tile(
      table('#FFE9DC'),
      shadow(122, 212, 44),
      put(flower({ tone: tones.lilac }), { x: 78, y: 98, scale: 0.66, turn: -16 }),
      put(flower({ tone: tones.sky }), { x: 164, y: 98, scale: 0.66, turn: 16 }),
      put(flower(), { x: 120, y: 84, scale: 0.74 }),
      form(
        'M86 128H154Q150 148 162 168C172 196 154 212 140 212H100C86 212 68 196 78 168Q90 148 86 128Z',
        tones.mint,
        { shade: 8, light: 5, inner: line('M60 176q10 -10 20 0t20 0t20 0t20 0t20 0t20 0', '#FFFFFF', 5) },
      ),
    ),
  ),
];

function pine(): string {
  return (
    form(box(-6, -4, 12, 24, 3), tones.brown, { shade: 3, light: 0 }) +
    [
      [0, 34],
      [-24, 28],
      [-46, 22],
    ]
      .map(([y, w]) =>
        form(
          soft(
            [
              [0, y! - 38],
              [w!, y!],
              [-w!, y!],
            ],
            8,
          ),
          tones.darkGreen,
          { shade: 5, light: 3 },
        ),
      )
      .join('') +
    fill(soft('0 -86 12 -66 4 -62 0 -68 -5 -62 -12 -66', 4), '#FFFFFF')
  );
}
