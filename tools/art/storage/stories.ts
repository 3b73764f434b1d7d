// The stories that pupils read aloud over their pictures, and the page on which they begin.
import { openBook } from '../app/guide.ts';
import { otter } from '../app/otter.ts';
import { glow, ramp, star } from '../app/props.ts';
import { hill, tree as nightTree } from '../app/scenery.ts';
import {
  cloud,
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
  tones,
} from '../kit.ts';
import { duck, elephant, monkey, rabbit } from '../words/animals.ts';
import { kite as paperKite } from '../words/home.ts';
import { sun, tree } from '../words/nature.ts';
import { bush, daisy, farTree, tuft } from '../words/props.ts';

// "The Red Kite". Its pictures fill phones and tablets, upright and turned: what matters lies in the middle, between
// 95 and 385 across and between 130 and 430 down.
const [WIDTH, HEIGHT] = [480, 640];

interface Place {
  x: number;
  /** Where its feet are. */
  y: number;
  scale?: number;
  flip?: boolean;
  turn?: number;
}

/** Things are drawn 84 units above their feet. */
const FEET = 84;

const stand = (thing: string, { x, y, scale = 0.6, flip }: Place) =>
  shadow(x, y, 62 * scale) + put(thing, { x, y: y - FEET * scale, scale, flip });

const kite = ({ x, y, scale = 0.6, turn }: Place) =>
  put(paperKite(['#F0605D', '#FF8684', '#FFB3AE', '#CF4340']), { x, y, scale, turn });

const string = (path: string) => line(path, '#FFFFFF', 2.5);

/** A meadow under a high sky. */
function meadow(...inner: string[]): string {
  const flowers: [x: number, y: number][] = [
    [60, 470],
    [420, 450],
    [180, 520],
    [330, 560],
    [90, 590],
    [400, 610],
  ];
  return svg(
    WIDTH,
    HEIGHT,
    fill(`M0 0H${WIDTH}V${HEIGHT}H0Z`, '#D6F0FF'),
    fill(oval(240, 0, 420, 190), '#BFE6FF', 0.7),
    cloud(86, 70, 0.9) + cloud(392, 112, 0.7) + cloud(250, 40, 0.5),
    fill(oval(90, 470, 260, 140), '#BDEBD1'),
    fill(oval(400, 490, 260, 150), '#A5E3B8'),
    farTree(40, 350, 0.9) + farTree(446, 350, 0.8) + bush(110, 360, 0.9) + bush(380, 356, 0.8),
    fill(oval(240, 640, 520, 280), '#82D59C'),
    ...flowers.map(([x, y], i) => (i % 2 ? daisy(x, y, 7) : tuft(x, y, '#3BB577', 1.3))),
    ...inner,
  );
}

const bigTree = put(tree(), { x: 250, y: 242, scale: 2 });
const caught = kite({ x: 270, y: 205, turn: 24 });

/** Short lines that show how something moves. */
const gusts = (x: number, y: number) =>
  line(`M${x} ${y}q30 -14 60 0t60 0M${x + 20} ${y + 26}q24 -12 48 0t48 0`, '#FFFFFF', 5);

const scenes = [
  meadow(
    string('M212 348C250 300 270 270 292 236'),
    kite({ x: 300, y: 190, scale: 0.75 }),
    stand(duck(), { x: 190, y: 425, scale: 0.85 }),
  ),
  meadow(
    gusts(100, 170) + gusts(66, 290),
    string('M270 372C280 330 330 300 322 250'),
    kite({ x: 330, y: 200, scale: 0.7, turn: 32 }),
    stand(duck(), { x: 200, y: 430, scale: 0.75 }),
    line('M118 400H92M112 418H80', '#FFFFFF', 5),
  ),
  meadow(bigTree, caught, stand(duck(), { x: 140, y: 440, scale: 0.6 })),
  meadow(
    bigTree,
    caught,
    stand(duck(), { x: 130, y: 445, scale: 0.5 }),
    shadow(340, 448, 30),
    put(rabbit(), { x: 340, y: 356, scale: 0.6 }),
    line('M318 422V436M340 426V440M362 422V436', '#FFFFFF', 5),
  ),
  meadow(
    bigTree,
    caught,
    stand(duck(), { x: 120, y: 450, scale: 0.45 }),
    stand(elephant(), { x: 325, y: 445, scale: 0.85 }),
    stand(rabbit(), { x: 190, y: 455, scale: 0.42 }),
  ),
  meadow(
    bigTree,
    caught,
    put(monkey(), { x: 185, y: 225, scale: 0.62 }),
    stand(duck(), { x: 140, y: 450, scale: 0.5 }),
    stand(rabbit(), { x: 345, y: 450, scale: 0.5 }),
  ),
  meadow(
    stand(monkey(), { x: 315, y: 425, scale: 0.85 }),
    kite({ x: 238, y: 270, scale: 0.7, turn: -12 }),
    stand(duck(), { x: 155, y: 430, scale: 0.7 }),
    sparkle(190, 200, 12) + sparkle(300, 190, 9) + sparkle(246, 170, 7, '#FFE2AE'),
  ),
  meadow(
    put(sun(), { x: 130, y: 150, scale: 0.5 }),
    string('M168 408C190 330 280 270 300 214'),
    kite({ x: 308, y: 172, scale: 0.75 }),
    stand(elephant(), { x: 338, y: 410, scale: 0.7 }),
    stand(monkey(), { x: 226, y: 420, scale: 0.58 }),
    stand(duck(), { x: 140, y: 440, scale: 0.52 }),
    stand(rabbit(), { x: 280, y: 466, scale: 0.46 }),
  ),
];

const redKite = scenes.map((scene, i) => ({
  file: `sandbox/static/assets/sample/stories/red-kite-${i + 1}.webp`,
  svg: scene,
  width: 2 * WIDTH,
  height: 2 * HEIGHT,
}));

/**
 * Rilo reads under the stars. Tablets cut the picture above and below; on phones the texts of the page stand on the dark
 * meadow.
 */
const bedtime = svg(
  375,
  812,
  ramp('night', ['#2F2B7A', '#4B46A8', '#7E6BD0', '#B79AE6']),
  '<rect width="375" height="812" fill="url(#night)"/>',
  ...Array.from({ length: 30 }, (_, i) => {
    const [x, y] = [(i * 137) % 375, ((i * 89) % 100) * 3.6 + 16];
    return i % 5 ? dot(x, y, 1.6, '#FFEFD0', 0.8) : sparkle(x, y, 6, '#FFEFD0');
  }),
  glow('moonlight', 300, 196, 110, '#FFF3D6', 0.5),
  dot(300, 196, 26, '#FFF3D6'),
  hill(60, 490, 230, 370, '#443E9C'),
  hill(330, 490, 210, 386, '#3B368F'),
  nightTree(44, 452, 26, '#2C7A6B', '#20304F') + nightTree(338, 458, 32, '#24695F', '#20304F'),
  fill(`M0 470Q188 420 375 470V812H0Z`, '#27306F'),
  glow('booklight', 188, 410, 110, '#FFE9B0', 0.55),
  put(otter({ mood: 'happy', left: 60, right: 60 }), { x: 188, y: 484, scale: 0.8 }),
  put(openBook(), { x: 188, y: 436, scale: 0.52 }),
  form(star(104, 344, 11), tones.gold, { shade: 3, light: 2 }),
  form(star(192, 270, 14), tones.gold, { shade: 4, light: 2 }),
  form(star(276, 330, 9), tones.gold, { shade: 3, light: 2 }),
  sparkle(126, 300, 7, '#FFE2AE') + sparkle(250, 290, 6, '#FFE2AE'),
);

export const stories: Picture[] = [
  ...redKite,
  { file: 'sandbox/static/assets/action/pic_read/picReadBg.png', svg: bedtime, width: 750, height: 1624 },
];
