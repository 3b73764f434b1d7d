// The course in which pupils talk with Rilo: what happens in each unit, and the cover of the book.
import { otter } from '../app/otter.ts';
import { bubble } from '../app/props.ts';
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
  shadow,
  sparkle,
  svg,
  text,
  tones,
} from '../kit.ts';
import { child } from '../people.ts';
import { dog, elephant, monkey, panda } from '../words/animals.ts';
import { tree } from '../words/nature.ts';
import { fence } from '../words/props.ts';
import { meadow, night, scene, stand, street } from '../words/scenes.ts';

const ball = form(oval(0, 0, 16), tones.red, {
  shade: 4,
  light: 3,
  inner: line('M-16 -2Q0 8 16 -2', '#FFFFFF', 5),
});

const puppy = scene(
  meadow(),
  stand(tree(), 110, 94, 1.05, 50),
  stand(dog(), 236, 152, 0.72),
  shadow(312, 214, 18) + put(ball, { x: 312, y: 198 }),
);

/** A superhero above the roofs; the cloth blows behind. */
const flying = (cloth: string) =>
  put(
    fill(
      'M-20 10C-46 40 -54 84 -84 118C-50 112 -24 122 0 112C26 120 44 110 66 112C46 84 40 40 20 10Z',
      cloth,
    ) +
      child({ style: 'short', shirt: tones.sky, laughing: true, left: [-26, 18], right: [22, -62] }) +
      form('M-9 34L0 26L9 34L6 46H-6Z', tones.gold, { shade: 2, light: 0 }),
    { turn: 34 },
  );

const superhero = scene(
  street('#CDEBFF'),
  put(flying(tones.red[0]), { x: 214, y: 92, scale: 0.84 }),
  line('M96 92H132M84 116H126M100 140H128', '#FFFFFF', 5),
);

const zoo = scene(
  meadow({ flowers: false }),
  stand(elephant(), 300, 126, 0.92),
  stand(panda(), 182, 142, 0.66),
  stand(monkey(), 94, 146, 0.6),
  fence(-8, 440, 236),
);

const earth = form(oval(0, 0, 34), tones.sky, {
  shade: 9,
  light: 5,
  inner:
    fill('M-30 -14C-12 -28 2 -18 -4 -6C-12 4 -4 12 -16 20C-30 14 -36 0 -30 -14Z', '#3BC97C') +
    fill('M8 -2C20 -10 34 -4 32 8C28 22 14 24 10 14Z', '#3BC97C'),
});

const flame = fill('M-14 52Q0 92 14 52Z', '#FD9700') + fill('M-8 52Q0 74 8 52Z', '#FFE08A');

const rocket = [
  form('M-20 20L-38 54H-14ZM20 20L38 54H14Z', tones.red, { shade: 4, light: 0 }),
  form('M0 -76C28 -48 26 18 18 54H-18C-26 18 -28 -48 0 -76Z', tones.white, { shade: 8, light: 0 }),
  fill('M0 -76C12 -64 18 -52 20 -38H-20C-18 -52 -12 -64 0 -76Z', tones.red[0]),
  dot(0, -10, 13, tones.grey[0]) + dot(0, -10, 9, '#A5DCFF'),
].join('');

/** A suit for space: a pack on the back, and a glass around the head. */
const astronaut =
  form(box(-34, 2, 68, 50, 14), tones.grey, { shade: 4, light: 0 }) +
  child({ style: 'short', shirt: tones.white, laughing: true, left: [-24, 20], right: [34, -26] }) +
  fill(box(-12, 30, 24, 14, 4), '#6CC5FF') +
  dot(0, -34, 62, '#BFE6FF', 0.12) +
  `<circle cx="0" cy="-34" r="62" fill="none" stroke="#FFFFFF" stroke-width="6"/>` +
  line('M-44 -56Q-34 -78 -12 -84', '#FFFFFF', 6);

const crater = (x: number, y: number, r: number) =>
  fill(oval(x, y, r, r * 0.34), '#B4BFCE') + fill(oval(x + 2, y + r * 0.1, r * 0.8, r * 0.22), '#C7D0DC');

const moon = scene(
  night('#2F2B7A', ''),
  fill(oval(216, 300, 330, 134), '#DCE3EC'),
  crater(70, 214, 30) + crater(262, 222, 22) + crater(390, 208, 26),
  put(earth, { x: 96, y: 62 }),
  put(rocket, { x: 322, y: 118, scale: 0.94 }),
  shadow(200, 206, 40) + put(astronaut, { x: 200, y: 134, scale: 0.82 }),
);

const [WIDTH, HEIGHT] = [300, 400];

const cover = svg(
  WIDTH,
  HEIGHT,
  fill(`M0 0H${WIDTH}V${HEIGHT}H0Z`, '#FF9F8F'),
  dot(262, 44, 110, '#FFB5A5') + dot(18, 372, 150, '#FFB5A5'),
  cloud(266, 312, 0.5, '#FFFFFF', 0.8),
  text(154, 62, '和 Rilo', { size: 36, color: '#FFF1B8', full: 1, spacing: 2 }),
  text(154, 118, '去历险', { size: 56, color: '#FFFFFF', full: 3, spacing: 4 }),
  put(flame + rocket, { x: 248, y: 222, scale: 0.62, turn: 24 }),
  fill(oval(70, 430, 200, 110), '#8FDCB1') + fill(oval(260, 450, 180, 110), '#5CCB8E'),
  shadow(140, 374, 52),
  put(otter({ mood: 'happy', left: 24, right: 150, reach: [46, 78] }), { x: 140, y: 374, scale: 0.8 }),
  bubble(78, 170, 100, 48, {
    tone: tones.white,
    tail: 'right',
    inner: text(78, 177, "Let's go!", { size: 18, color: '#E4573D' }),
  }),
  sparkle(222, 300, 8) + sparkle(44, 262, 7),
  fill('M0 0H9V400H0Z', '#11181C', 0.12) + fill('M9 0H13V400H9Z', '#FFFFFF', 0.28),
);

const scenes = { puppy, superhero, zoo, moon };

export const adventures: Picture[] = [
  ...Object.entries(scenes).map(([name, drawing]) => ({
    file: `sandbox/static/assets/sample/adventures/${name}.webp`,
    svg: drawing,
    width: 720,
    height: 400,
  })),
  { file: 'sandbox/static/assets/sample/books/2101.webp', svg: cover, width: WIDTH, height: HEIGHT },
];
