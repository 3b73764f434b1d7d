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
  soft,
  type Tone,
  tones,
  turned,
  within,
} from '../kit.ts';
import { catHead, dogHead, monkeyHead, pandaHead, rabbitHead, tigerHead } from './animals.ts';
import { apple, orange } from './fruit.ts';
import { bush, farTree, streetLamp } from './props.ts';
import {
  meadow,
  night,
  paint,
  plain,
  plainGround,
  road,
  scene,
  sea,
  stand,
  street,
  tile,
  waves,
  word,
} from './scenes.ts';

const PASTEL = '#DDF1FF';
const GLASS = '#C5EAFF';

export function wheel(x: number, y: number, r = 20, hub = '#CBD6E0'): string {
  return dot(x, y, r, INK) + dot(x, y, r * 0.58, hub) + dot(x, y, r * 0.24, '#8698A9');
}

const glint = (x: number, y: number, h: number) => line(`M${x} ${y + h}L${x + h * 0.5} ${y}`, '#FFFFFF', 5);

export function car(tone: Tone = tones.red, { taxi = false, driver = '' } = {}): string {
  const cabin = 'M-52 -4C-46 -40 -36 -54 -10 -54H14C38 -54 48 -38 58 -4Z';
  const checks = Array.from({ length: 18 }, (_, i) =>
    fill(`M${-90 + i * 10} ${i % 2 ? 20 : 28}h10v8h-10Z`, INK),
  ).join('');
  return [
    taxi
      ? form(box(-22, -76, 48, 26, 7), tones.ink, { shade: 4, light: 3 }) +
        [0, 1, 2, 3].map((i) => fill(`M${-16 + i * 9} ${i % 2 ? -70 : -63}h9v7h-9Z`, '#FFCE7A')).join('')
      : '',
    form(cabin, tone, { shade: 6, light: 4 }),
    fill('M-38 -6C-34 -32 -26 -42 -10 -42H-4V-6Z', GLASS) + fill('M6 -6V-42H14C28 -42 36 -30 43 -6Z', GLASS),
    driver && within('M6 -6V-42H14C28 -42 36 -30 43 -6Z', driver),
    glint(-26, -32, 16) + (driver ? '' : glint(16, -32, 16)),
    form('M-90 46V18C-90 -2 -74 -8 -52 -8H52C80 -8 92 8 92 30V46Q92 56 82 56H-80Q-90 56 -90 46Z', tone, {
      shade: 8,
      light: 4,
      inner: taxi ? checks : '',
    }),
    fill(box(-8, 4, 20, 6, 3), tone[1]),
    dot(84, 18, 8, '#FFE691') + fill(box(-92, 12, 10, 14, 4), '#FF8684'),
    dot(-50, 56, 27, tone[1]) + dot(52, 56, 27, tone[1]),
    wheel(-50, 60, 23) + wheel(52, 60, 23),
  ].join('');
}

export function bus(tone: Tone = tones.green, riders = [catHead(), rabbitHead(), pandaHead()]): string {
  const panes = riders.map((rider, i) => {
    const d = box(-76 + i * 40, -38, 33, 34, 6);
    return fill(d, GLASS) + within(d, put(rider, { x: -59 + i * 40, y: -8, scale: 0.25 }));
  });
  return [
    form(box(-92, -60, 184, 122, 20), tone, { shade: 8, light: 5 }),
    panes.join(''),
    fill(box(46, -38, 38, 46, 7), GLASS) + glint(56, -24, 18),
    fill('M-92 12H40V24H-92Z', '#FFF6E5'),
    form(box(46, 14, 24, 44, 5), [tone[1], tone[1], tone[0]], { shade: 0, light: 0 }) +
      line('M58 18V54', tone[2], 3),
    dot(84, 38, 7, '#FFE691') + fill(box(-94, 32, 9, 15, 4), '#FF8684'),
    dot(-48, 62, 24, tone[1]) + dot(22, 62, 24, tone[1]),
    wheel(-48, 64, 20) + wheel(22, 64, 20),
  ].join('');
}

export function bike(tone: Tone = tones.red): string {
  const tyre = (x: number) =>
    `<circle cx="${x}" cy="44" r="36" fill="none" stroke="${INK}" stroke-width="8"/>${Array.from({ length: 4 }, (_, i) => turned(line(`M${x - 31} 44H${x + 31}`, '#A9B8C6', 2.4), i * 45, x, 44)).join('')}${dot(x, 44, 6, tones.slate[0])}`;
  return [
    tyre(-52),
    tyre(54),
    line('M-52 44L-26 -10L32 -14L2 44Z M-26 -10L2 44', tone[0], 9),
    line('M54 44L30 -32', tone[0], 9),
    line('M-26 -10L-32 -28', tones.slate[0], 7) +
      form('M-54 -38H-18Q-10 -38 -12 -32Q-16 -24 -30 -26Q-54 -24 -56 -32Q-58 -38 -54 -38Z', tones.ink, {
        shade: 3,
        light: 2,
      }),
    line('M30 -32L24 -50H44Q54 -50 54 -40', tones.slate[0], 8),
    dot(2, 44, 12, tones.gold[0]) + dot(2, 44, 5, '#FFFFFF') + line('M2 44L12 62M5 64H20', tones.slate[0], 6),
    form(box(36, -34, 40, 26, 7), STRAW, {
      shade: 5,
      light: 3,
      inner: line('M34 -22H80M48 -40V0M62 -40V0', '#DDA54A', 3),
    }),
  ].join('');
}

const STRAW: Tone = ['#FFD58A', '#F3B755', '#FFE8BE'];

/** A little steam engine. */
export function train(tone: Tone = tones.purple): string {
  return [
    put(cloud(0, 0, 0.5) + cloud(-46, -4, 0.36), { x: 36, y: -78 }),
    form(soft('32 -58 64 -58 58 -20 38 -20', 5), tones.ink, { shade: 4, light: 3 }),
    form(box(-86, -62, 76, 106, 8), tone, { shade: 6, light: 4 }) +
      form(box(-92, -72, 88, 17, 8), tones.red, { shade: 4, light: 3 }),
    fill(box(-70, -42, 44, 38, 7), GLASS) + glint(-58, -28, 16),
    form(box(-20, -26, 104, 70, 26), tones.mint, {
      shade: 8,
      light: 5,
      inner: fill('M12 -30H22V50H12Z', '#FFCE7A'),
    }),
    face(56, 2, { scale: 0.9, gap: 14 }),
    form(box(-88, 38, 176, 15, 6), tones.red, { shade: 4, light: 3 }),
    fill(soft('80 50 98 76 62 76', 5), tones.slate[0]),
    wheel(-58, 58, 25, '#FFCE7A') + wheel(0, 64, 19, '#FFCE7A') + wheel(46, 64, 19, '#FFCE7A'),
    line('M-58 58H46', '#CBD6E0', 6),
  ].join('');
}

/** A high-speed train that comes from the left edge. */
function express(): string {
  const d = 'M-300 -46H0C60 -46 100 -8 122 30Q126 44 108 44H-300Z';
  return (
    form(d, tones.white, {
      shade: 6,
      light: 0,
      inner:
        fill('M-300 16H140V28H-300Z', '#F0605D') +
        [-258, -214, -170, -126, -82, -38].map((x) => fill(box(x, -24, 32, 24, 7), '#7FB9E0')).join(''),
    }) +
    fill('M30 -24H44C62 -18 76 -6 84 4H30Q22 4 22 -4V-16Q22 -24 30 -24Z', '#3D495B') +
    fill('M-300 44H108L102 54H-300Z', '#56657A')
  );
}

export function plane(tone: Tone = tones.sky): string {
  const body =
    'M-84 4C-84 -10 -70 -16 -50 -18H44C74 -18 92 -4 92 10C92 24 72 30 44 30H-30C-60 30 -84 20 -84 4Z';
  return turned(
    [
      form(soft('-8 -10 -40 -66 -20 -66 34 -10', 7), [tone[1], tone[1], tone[0]], { shade: 0, light: 3 }),
      form(soft('-84 8 -92 -50 -70 -50 -42 -12', 8), tone, { shade: 5, light: 4 }),
      form(body, tones.white, { shade: 8, light: 0, inner: fill('M-90 14H100V40H-90Z', tone[0]) }),
      [-42, -22, -2, 18, 38].map((x) => dot(x, -3, 6, '#6CC5FF')).join(''),
      fill('M60 -13Q78 -8 84 3H62Q56 3 56 -5Q56 -13 60 -13Z', '#3D495B'),
      form(soft('-8 14 36 14 -22 74 -46 74', 8), tone, { shade: 6, light: 5 }),
      form(box(-20, 46, 32, 15, 7), tones.grey, { shade: 3, light: 2 }),
    ].join(''),
    -14,
    0,
    0,
  );
}

export function ship(tone: Tone = tones.red): string {
  return [
    put(cloud(0, 0, 0.36) + cloud(-34, -6, 0.26), { x: -6, y: -84 }),
    form(soft('-12 -70 14 -70 14 -30 -12 -30', 4), tones.gold, {
      shade: 4,
      light: 3,
      inner: fill('M-20 -62H20V-52H-20Z', '#FFFFFF'),
    }),
    form(box(-38, -36, 78, 34, 6), tones.white, { shade: 5, light: 0 }) +
      form(box(-62, -8, 122, 34, 6), tones.white, { shade: 5, light: 0 }),
    [-22, 0, 22].map((x) => fill(box(x - 7, -26, 14, 13, 4), '#6CC5FF')).join(''),
    [-40, -14, 12, 38].map((x) => dot(x, 8, 7, '#6CC5FF')).join(''),
    form(soft('-92 18 92 18 66 78 -62 78', 12), tone, {
      shade: 8,
      light: 4,
      inner: fill('M-100 60H100V90H-100Z', tones.ink[0]),
    }),
    dot(58, 38, 5, '#FFFFFF'),
    line('M66 18V-28', tones.slate[0], 4) + fill('M68 -30L92 -20L68 -10Z', '#3BC97C'),
  ].join('');
}

export function truck(tone: Tone = tones.orange, box1: Tone = tones.cream, load = ''): string {
  return [
    load,
    load
      ? form(box(-92, 0, 124, 48, 6), box1, { shade: 6, light: 3 })
      : form(box(-92, -58, 124, 106, 8), box1, {
          shade: 8,
          light: 4,
          inner: line('M-62 -44V34M-32 -44V34M-2 -44V34', box1[1], 4),
        }),
    form('M38 46V-26Q38 -34 46 -34H66Q74 -34 78 -26L90 2Q92 6 92 12V46Z', tone, { shade: 6, light: 4 }),
    fill('M50 -22H64Q68 -22 70 -18L78 2H50Z', GLASS) + glint(55, -14, 11),
    dot(86, 28, 6, '#FFE691'),
    form(box(-92, 42, 186, 15, 6), tones.slate, { shade: 4, light: 2 }),
    wheel(-58, 62, 21) + wheel(-8, 62, 21) + wheel(62, 62, 21),
  ].join('');
}

const TAXI: Tone = ['#FFCB2E', '#F5A90F', '#FFE27F'];

/** Hills behind a railway whose rail lies at `y`. */
const rails = (y: number) =>
  paint('#D6F0FF') +
  cloud(354, 42, 0.66) +
  cloud(64, 36, 0.56) +
  fill(oval(100, 206, 240, 74), '#A5E3B8') +
  fill(oval(350, 226, 250, 86), '#82D59C') +
  fill(`M0 ${y}H432V240H0Z`, '#E3D3BD') +
  Array.from({ length: 15 }, (_, i) => fill(box(i * 30 - 2, y + 10, 16, 13, 3), '#B97A4B')).join('') +
  line(`M-5 ${y + 7}H437`, '#8698A9', 6);

/** A small island with a lighthouse. */
const island = (x: number, y: number) =>
  put(
    form(soft('-12 -76 12 -76 18 4 -18 4', 4), tones.white, {
      shade: 5,
      light: 0,
      inner: fill('M-30 -58H30V-40H-30ZM-30 -22H30V-4H-30Z', '#FF8684'),
    }) +
      fill(box(-9, -92, 18, 18, 3), '#FFE08A') +
      fill(soft('-15 -90 0 -106 15 -90', 4), '#F0605D') +
      fill(oval(0, 14, 46, 16), '#82D59C'),
    { x, y },
  );

export const pictures: Picture[] = [
  ...word(
    'car',
    plain(PASTEL, put(car(), { y: 2 }), 90),
    scene(
      street(),
      streetLamp(52, 168),
      stand(
        car(tones.purple, { driver: put(dogHead(false), { x: 22, y: -18, scale: 0.3 }) }),
        220,
        118,
        1.22,
        90,
      ),
    ),
    scene(
      meadow({ flowers: false }),
      farTree(40, 156, 0.9) + farTree(396, 150, 0.9),
      road(170),
      stand(car(tones.sky), 132, 124, 0.8, 90),
      stand(car(tones.coral), 286, 142, 0.94, 90),
    ),
  ),
  ...word(
    'bus',
    plain(PASTEL, bus(), 90),
    scene(street(), stand(bus(tones.red, [monkeyHead(), dogHead(), tigerHead()]), 216, 114, 1.24, 90)),
    scene(
      meadow({ flowers: false }),
      farTree(34, 156, 0.9),
      road(174),
      fill(box(357, 92, 7, 104, 3), '#56657A'),
      form(box(338, 56, 46, 46, 9), tones.purple, { shade: 4, light: 3 }),
      fill(box(348, 67, 26, 18, 3), '#FFFFFF') + dot(354, 91, 3.6, '#FFFFFF') + dot(368, 91, 3.6, '#FFFFFF'),
      stand(bus(TAXI), 196, 122, 1.14, 90),
    ),
  ),
  ...word(
    'bike',
    plain(PASTEL, bike(), 90),
    scene(meadow(), farTree(40, 156, 1) + bush(388, 156, 1), stand(bike(tones.purple), 216, 112, 1.24, 90)),
    scene(street(), stand(bike(tones.mint), 126, 122, 0.82, 90), stand(bike(tones.gold), 300, 136, 0.94, 90)),
  ),
  ...word(
    'train',
    plain(PASTEL, put(train(), { y: 4 }), 90),
    scene(rails(190), farTree(396, 150, 1), put(express(), { x: 226, y: 126, scale: 1.18 })),
    scene(
      rails(190),
      ...[tones.gold, tones.sky].map((tone, i) =>
        put(
          form(box(-40, -40, 80, 76, 10), tone as Tone, { shade: 6, light: 4 }) +
            fill(box(-26, -24, 22, 24, 5), GLASS) +
            fill(box(6, -24, 22, 24, 5), GLASS) +
            wheel(-20, 42, 14, '#FFCE7A') +
            wheel(20, 42, 14, '#FFCE7A') +
            line('M40 24H54', tones.slate[0], 6),
          { x: 166 - i * 86, y: 138, scale: 0.94 },
        ),
      ),
      put(train(tones.red), { x: 294, y: 118, scale: 0.92 }),
    ),
  ),
  ...word(
    'plane',
    plain(PASTEL, put(plane(), { scale: 1.08 }), 0),
    scene(
      paint('#8FD0FF'),
      cloud(76, 64, 0.9),
      cloud(372, 76, 0.7),
      put(plane(tones.red), { x: 214, y: 112, scale: 1.26 }),
      cloud(316, 200, 1.1),
      cloud(92, 208, 0.9),
    ),
    scene(
      paint('#FFD3B8') + dot(226, 168, 44, '#FFE7C6'),
      cloud(386, 50, 0.6, '#FFF1EC'),
      put(plane(tones.purple), { x: 136, y: 88, scale: 0.86 }),
      put(plane(tones.mint), { x: 300, y: 132, scale: 0.8 }),
      cloud(60, 212, 1.3, '#FFF1EC'),
      cloud(196, 228, 1.2, '#FFF1EC'),
      cloud(372, 222, 1.3, '#FFF1EC'),
    ),
  ),
  ...word(
    'ship',
    tile(plainGround(PASTEL), put(ship(), { x: 120, y: 122 }), waves(188, '#8FD3FF'), waves(212, '#6CC5FF')),
    scene(
      sea(),
      put(ship(tones.purple), { x: 200, y: 118, scale: 1.08 }),
      island(376, 172),
      waves(182, '#6CC5FF'),
    ),
    scene(
      paint('#FFD9B0') + dot(216, 128, 44, '#FFF1D6'),
      waves(138, '#A5DCFF'),
      put(ship(tones.mint), { x: 308, y: 106, scale: 0.66 }),
      waves(156, '#8FD3FF', 12),
      put(ship(), { x: 146, y: 132, scale: 0.92 }),
      waves(194, '#6CC5FF'),
    ),
  ),
  ...word(
    'taxi',
    plain(PASTEL, put(car(TAXI, { taxi: true }), { y: 4 }), 90),
    scene(
      street(),
      stand(
        car(TAXI, { taxi: true, driver: put(pandaHead(), { x: 22, y: -18, scale: 0.3 }) }),
        216,
        118,
        1.22,
        90,
      ),
    ),
    scene(
      night('#5A52C9', ''),
      fill('M0 150H432V240H0Z', '#453DA8'),
      ...[-6, 48, 102, 156, 210, 264, 318, 372].map(
        (x, i) =>
          fill(box(x, 70 + ((i * 2) % 3) * 18, 48, 110, 5), '#453DA8') +
          [0, 1, 2]
            .map((k) =>
              fill(box(x + 9 + ((k + i) % 2) * 18, 84 + ((i * 2) % 3) * 18 + k * 18, 11, 11, 2), '#FFE08A'),
            )
            .join(''),
      ),
      road(170, '#56657A'),
      streetLamp(34, 174, true) + streetLamp(398, 174, true),
      stand(car(TAXI, { taxi: true }), 216, 120, 1.18, 90),
    ),
  ),
  ...word(
    'truck',
    plain(PASTEL, truck(), 92),
    scene(
      street(),
      stand(
        truck(
          tones.green,
          tones.brown,
          [
            [-68, -6],
            [-42, -12],
            [-14, -10],
            [10, -4],
            [-54, -30],
            [-26, -34],
            [0, -28],
          ]
            .map(([x, y], i) => put(i % 2 ? orange() : apple(), { x: x!, y: y!, scale: 0.22 }))
            .join(''),
        ),
        216,
        112,
        1.26,
        92,
      ),
    ),
    scene(
      meadow({ flowers: false }),
      farTree(48, 156, 1) + farTree(398, 152, 0.9),
      road(172),
      stand(truck(tones.red, tones.sky), 216, 116, 1.2, 92),
    ),
  ),
];
