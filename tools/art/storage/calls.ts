// What pupils see around a call with Rilo: the evening river behind it, and what Rilo does while the report is written.
import { boat, bookHull } from '../app/emblem.ts';
import { otter } from '../app/otter.ts';
import { glow, lyingBook, paper, ramp, star, tick } from '../app/props.ts';
import { hill, sailing, tree, water, wheat } from '../app/scenery.ts';
import {
  box,
  cloud,
  dot,
  fill,
  form,
  line,
  oval,
  type Picture,
  put,
  soft,
  sparkle,
  svg,
  tones,
  within,
} from '../kit.ts';

const W = '#FFFFFF';

/** A river in the last light. Texts in white stand on it. */
function evening(width: number, height: number): string {
  const shore = height * 0.62;
  const stars = Array.from({ length: 26 }, (_, i) => {
    const [x, y] = [(i * 137) % width, ((i * 89) % 100) * height * 0.0042 + 20];
    return i % 4 ? dot(x, y, 2.5, '#FFEFD0', 0.8) : sparkle(x, y, 9, '#FFEFD0');
  });
  return svg(
    width,
    height,
    ramp('dusk', ['#2F2B7A', '#5A4FB8', '#B873C9', '#FFA08C']),
    ramp('deep', ['#4B6FC9', '#1F3F8F', '#17285E']),
    `<rect width="${width}" height="${height}" fill="url(#dusk)"/>`,
    ...stars,
    glow('moonlight', width * 0.74, height * 0.16, width * 0.36, '#FFF3D6', 0.5),
    dot(width * 0.74, height * 0.16, width * 0.085, '#FFF3D6'),
    hill(width * 0.2, shore, width * 0.56, shore - height * 0.14, '#3B3A8C'),
    hill(width * 0.86, shore, width * 0.5, shore - height * 0.1, '#32327C'),
    tree(width * 0.12, shore, width * 0.07, '#2C7A6B', '#20304F'),
    tree(width * 0.9, shore, width * 0.09, '#24695F', '#20304F'),
    `<rect y="${shore}" width="${width}" height="${height - shore}" fill="url(#deep)"/>`,
    water(width, shore + height * 0.06, height, '#2F57B3', 120, 10),
    water(width, shore + height * 0.16, height, '#254A9E', 140, 12, 40),
    water(width, shore + height * 0.28, height, '#1C3A82', 160, 14, 10),
    put(boat(), { x: width * 0.36, y: shore + height * 0.04, scale: width / 900 }),
  );
}

const SCENE = 640;
const table = form(box(70, 470, 500, 34, 17), tones.brown, { shade: 8, light: 4 });
const legs = line('M130 500V600M510 500V600', tones.cocoa[0], 22);
const ground = fill(oval(320, 600, 290, 34), '#BDEBD1');
const halo = dot(320, 320, 290, W, 0.55);

/** The report's pages, with ticks and lines. */
const sheets =
  put(paper(150, 120, [0.9, 0.7, 0.8]), { x: 330, y: 392, turn: -4, scale: 0.9 }) + tick(440, 412, 20);
const pencil = put(
  form(box(-6, -70, 12, 60, 4), tones.gold, { shade: 3, light: 0 }) + fill('M-6 -12H6L0 4Z', '#FFE2AE'),
  {
    x: 404,
    y: 452,
    turn: 32,
  },
);

const scene = (...body: string[]) => svg(SCENE, SCENE, halo, ground, ...body);

const writing = scene(
  legs,
  put(otter({ mood: 'smile', bust: true, left: 30, right: 62, reach: [46, 58] }), {
    x: 270,
    y: 500,
    scale: 1.7,
  }),
  table,
  sheets,
  pencil,
  put(lyingBook(110, 30, tones.coral), { x: 150, y: 470 }),
  put(lyingBook(96, 28, tones.sky), { x: 156, y: 440 }),
);

const steam = (x: number) => line(`M${x} 380q-10 -16 0 -32t0 -32`, '#CBD6E0', 6);
const resting = scene(
  legs,
  put(otter({ mood: 'happy', bust: true, left: 26, right: 26 }), { x: 300, y: 500, scale: 1.7 }),
  table,
  line('M474 412Q510 412 506 436Q502 456 470 452', tones.purple[1], 10),
  form('M390 400H478Q478 470 434 470Q390 470 390 400Z', tones.purple, { shade: 8, light: 4 }),
  steam(418) + steam(446),
  put(form(oval(0, 0, 34, 20), tones.sand, { shade: 6, light: 4 }), { x: 150, y: 452 }),
  dot(140, 446, 4, tones.cocoa[0]) + dot(158, 450, 4, tones.cocoa[0]) + dot(148, 458, 4, tones.cocoa[0]),
);

const stargazing = scene(
  fill(oval(320, 600, 290, 34), '#A5DCFF'),
  wheat(110, 596, 1.1),
  put(otter({ mood: 'think', left: 24, right: 118, reach: [46, 70] }), { x: 300, y: 590, scale: 1.72 }),
  form(star(510, 150, 62), tones.gold, { shade: 8, light: 5 }),
  form(star(132, 210, 36), tones.lilac, { shade: 5, light: 3 }),
  form(star(548, 330, 28), tones.coral, { shade: 4, light: 3 }),
  sparkle(210, 96, 16, '#FFCE7A'),
);

const boating = scene(
  cloud(120, 190, 1.2),
  cloud(520, 240, 1),
  put(sailing({ mood: 'happy', left: 20, right: 130, reach: [46, 80] }), { x: 310, y: 470, scale: 1.9 }),
  within(oval(320, 590, 290, 46), water(640, 562, 640, '#6CC5FF', 80, 9)),
);

const listening = scene(
  put(otter({ mood: 'happy', left: 132, right: 132, reach: [96, 96] }), { x: 320, y: 590, scale: 1.78 }),
  put(bookHull(tones.purple), { x: 120, y: 566, scale: 0.5 }),
  form(star(540, 170, 44), tones.gold, { shade: 7, light: 4 }),
  sparkle(110, 180, 20, '#FFB43D') + sparkle(560, 340, 14, '#9995FF') + sparkle(90, 360, 12, '#6CC5FF'),
);

const confetti = (width: number, height: number) =>
  Array.from({ length: 16 }, (_, i) => {
    const color = ['#FFB43D', '#9995FF', '#FF8684', '#6CC5FF', '#3BC97C'][i % 5]!;
    const shape = i % 3 ? fill(soft('-11 -5 11 -5 11 5 -11 5', 3), color, 0.75) : dot(0, 0, 7, color, 0.75);
    return put(shape, {
      x: (i * 211 + 60) % width,
      y: ((i * 97) % 100) * height * 0.0052 + 24,
      turn: i * 47,
    });
  }).join('');

/** `aside` is how far the clouds stand from the edges: a narrow screen cuts a wide picture. */
const light = (width: number, height: number, aside: number, ...body: string[]) =>
  svg(
    width,
    height,
    ramp('sky', ['#8FEBD3', '#D3F8EC', '#FFFFFF', '#FFFFFF']),
    `<rect width="${width}" height="${height}" fill="url(#sky)"/>`,
    cloud(width * aside, height * 0.12, width / 520, W, 0.8),
    cloud(width * (1 - aside), height * 0.2, width / 560, W, 0.8),
    confetti(width, height),
    ...body,
  );

/** The same scenes on a phone's whole screen: below them is room for the progress. */
const inner = (drawing: string) => drawing.replace(/^<svg[^>]*>|<\/svg>$/g, '');
const review = (drawing: string) => light(750, 1624, 0.16, put(inner(drawing), { x: 55, y: 400 }));

const picture = (file: string, drawing: string, width: number, height = width): Picture => ({
  file: `sandbox/static/assets/${file}`,
  svg: drawing,
  width,
  height,
});

const scenes = { 0: writing, 1: resting, 3: stargazing, 4: boating };

export const calls: Picture[] = [
  picture('action/role_playing/background1.webp', evening(562, 1218), 562, 1218),
  picture('action/role_playing/background2.webp', evening(900, 1200), 900, 1200),
  picture('action/role_playing/role_duihao.png', svg(96, 96, tick(48, 48, 42)), 96),
  ...Object.values(scenes).map((drawing, at) =>
    picture(`action/role_playing/inReview${at + 1}.jpg`, review(drawing), 750, 1624),
  ),
  ...Object.entries(scenes).map(([at, drawing]) => picture(`pad/kv${at}.png`, drawing, SCENE)),
  picture('pad/kv12.png', listening, SCENE),
  picture('pad/happy-bg.jpg', light(1024, 1366, 0.32), 1024, 1366),
];
