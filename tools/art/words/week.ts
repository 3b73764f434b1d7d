// A family and its week: parents, sports and the café.
import { box, dot, fill, form, line, type Picture, put, soft, sparkle, type Tone, tones } from '../kit.ts';
import { child, childHead, type Look } from '../people.ts';
import { cup, house } from './home.ts';
import { bush, farTree, painting } from './props.ts';
import { dotted, meadow, paint, plain, room, scene, stand, street, word } from './scenes.ts';
import { bike } from './traffic.ts';

const PASTEL = '#E3E0FF';

/** A grown-up: as high as a child's picture, with a smaller head and longer legs. */
function parent({ left = [-18, 34], right = [18, 34], ...look }: Look, isMother: boolean): string {
  const shirt = look.shirt ?? tones.red;
  const arm = (x: number, [dx, dy]: readonly [number, number]) =>
    line(`M${x} -14L${x + dx} ${-14 + dy}`, shirt[1], 13) + dot(x + dx, -14 + dy, 6.5, '#F6C39D');
  return [
    line('M-10 40V76M10 40V76', isMother ? '#F6C39D' : tones.slate[0], isMother ? 9 : 15),
    fill(box(-24, 74, 21, 11, 5), tones.ink[1]) + fill(box(3, 74, 21, 11, 5), tones.ink[1]),
    isMother ? form(soft('-20 10 20 10 32 52 -32 52', 9), tones.purple, { shade: 5, light: 3 }) : '',
    form(soft(isMother ? '-20 -26 20 -26 22 18 -22 18' : '-25 -26 25 -26 23 44 -23 44', 10), shirt, {
      shade: 5,
      light: 3,
    }),
    arm(-20, left) + arm(20, right),
    put(childHead(look), { y: -54, scale: 0.6 }),
  ].join('');
}

const mum = (look: Look = {}) =>
  parent({ style: 'bob', hair: tones.cocoa, shirt: tones.coral, laughing: true, ...look }, true);
const dad = (look: Look = {}) => parent({ style: 'short', shirt: tones.sky, glasses: true, ...look }, false);
const girl = (look: Look = {}) => child({ style: 'tails', shirt: tones.gold, laughing: true, ...look });
const boy = (look: Look = {}) => child({ shirt: tones.green, laughing: true, ...look });

export function tShirt(tone: Tone = tones.coral, mark = sparkle(0, 2, 24)): string {
  return [
    form(soft('-36 -70 36 -70 88 -38 70 0 46 -12 46 78 -46 78 -46 -12 -70 0 -88 -38', 10), tone, {
      shade: 8,
      light: 4,
    }),
    line('M-46 -12V-28M46 -12V-28', tone[1], 4),
    fill('M-24 -74Q0 -36 24 -74Z', tone[1]) + line('M-26 -70Q0 -34 26 -70', '#FFFFFF', 6),
    mark,
  ].join('');
}

export function bat(tone: Tone = tones.red, turn = 0): string {
  return put(
    form(box(-9, 24, 18, 52, 7), tones.brown, { shade: 4, light: 3 }) +
      form('M-16 34C-52 18 -54 -56 0 -58C54 -56 52 18 16 34Z', tone, { shade: 8, light: 4 }) +
      fill('M-19 30Q0 40 19 30L16 40H-16Z', tones.straw[1]),
    { turn },
  );
}

const ball = (x: number, y: number, r = 13) =>
  dot(x, y, r, tones.gold[1]) + dot(x - r * 0.2, y - r * 0.2, r * 0.72, tones.gold[0]);

function pingPongTable(): string {
  return [
    line('M-112 44V84M112 44V84', tones.slate[0], 8),
    form(box(-132, 28, 264, 18, 6), tones.sky, { shade: 4, light: 3 }),
    fill(box(-2, 8, 4, 22, 1), '#FFFFFF') + line('M-8 8H8', '#FFFFFF', 4),
  ].join('');
}

/** A small house with a striped roof over its window, and a table in front of it. */
function cafe(): string {
  const stripes = [0, 1, 2, 3, 4, 5].map((i) =>
    fill(
      soft(
        [
          [-84 + i * 28, -34],
          [-56 + i * 28, -34],
          [-56 + i * 28, -8],
          [-84 + i * 28, -8],
        ],
        4,
      ),
      i % 2 ? '#FFFFFF' : tones.red[0],
    ),
  );
  return [
    form(box(-78, -66, 156, 150, 8), tones.sand, { shade: 8, light: 4 }),
    fill(box(-62, -60, 124, 24, 6), tones.cocoa[0]) +
      put(cup(tones.white, { smiling: false }), { y: -49, scale: 0.2 }),
    fill(box(-64, -6, 74, 56, 5), '#BFE6FF') + fill(box(-64, 46, 74, 8, 3), tones.cocoa[0]),
    form(box(24, 0, 40, 84, 5), tones.mint, { shade: 5, light: 3 }) + dot(56, 44, 4, '#FFFFFF'),
    ...stripes,
    put(cup(tones.sky, { smiling: false }), { x: -28, y: 30, scale: 0.28 }),
  ].join('');
}

export const pictures: Picture[] = [
  ...word(
    'mum',
    plain(PASTEL, mum()),
    scene(
      room(),
      painting(330, 60),
      stand(mum({ right: [32, 10] }), 190, 122, 1.1),
      stand(boy(), 268, 150, 0.72),
    ),
    scene(
      room('#FFE3EA', '#F3D3AE', '#BFE6FF'),
      stand(mum({ left: [-30, 4], right: [30, 4] }), 216, 124, 1.12),
      stand(girl(), 136, 150, 0.72),
      stand(boy(), 296, 150, 0.72),
    ),
  ),
  ...word(
    'mother',
    plain(PASTEL, mum({ style: 'buns', hair: tones.ink, shirt: tones.mint })),
    scene(
      meadow(),
      farTree(70, 156, 1.1),
      stand(mum({ style: 'buns', hair: tones.ink, shirt: tones.mint, right: [32, 14] }), 196, 124, 1.1),
      stand(girl(), 274, 150, 0.72),
    ),
    scene(
      street(),
      stand(mum({ style: 'buns', hair: tones.ink, shirt: tones.mint }), 150, 126, 1.02),
      stand(girl(), 226, 150, 0.7),
    ),
  ),
  ...word(
    'dad',
    plain(PASTEL, dad({ laughing: true })),
    scene(
      room('#DDF3FF'),
      painting(110, 58),
      stand(dad({ laughing: true, left: [-32, 10] }), 240, 122, 1.1),
      stand(girl(), 162, 150, 0.72),
    ),
    scene(
      meadow(),
      stand(dad({ laughing: true, right: [26, -44] }), 200, 124, 1.08),
      put(ball(0, 0, 20), { x: 286, y: 66 }),
    ),
  ),
  ...word(
    'father',
    plain(PASTEL, dad({ shirt: tones.green, hair: tones.cocoa, glasses: false })),
    scene(
      street(),
      stand(dad({ shirt: tones.green, hair: tones.cocoa, glasses: false, left: [-32, 14] }), 240, 124, 1.1),
      stand(boy({ shirt: tones.gold }), 162, 150, 0.72),
    ),
    scene(
      meadow(),
      stand(bike(tones.coral), 250, 140, 0.86, 90),
      stand(dad({ shirt: tones.green, hair: tones.cocoa, glasses: false, right: [34, 22] }), 140, 124, 1.08),
    ),
  ),
  ...word(
    't-shirt',
    plain('#FFE3EA', tShirt()),
    scene(dotted('#FFE3EA'), stand(tShirt(tones.sky), 216, 118, 1.1, 0)),
    scene(
      paint('#FFEFD0'),
      ...[tones.green, tones.coral, tones.purple].map((tone, i) =>
        stand(tShirt(tone), 84 + i * 132, 122, 0.72, 0),
      ),
    ),
  ),
  ...word(
    'ping-pong',
    plain('#DDF3FF', put(bat(), { x: -12, y: 2, turn: 24 }) + ball(56, -44, 16), 0),
    scene(
      paint('#D6F5E3'),
      put(bat(tones.red, 30), { x: 168, y: 122, scale: 1.1 }),
      put(bat(tones.sky, -30), { x: 272, y: 122, scale: 1.1 }),
      ball(220, 48, 16),
    ),
    scene(
      room('#FFF1D6', '#F3D3AE', ''),
      stand(dad({ laughing: true, right: [26, 4] }), 82, 128, 1),
      stand(girl({ left: [-26, 4] }), 350, 144, 0.78),
      stand(pingPongTable(), 216, 138, 0.78, 0),
      put(bat(), { x: 128, y: 118, scale: 0.3, turn: 20 }) +
        put(bat(tones.sky), { x: 306, y: 142, scale: 0.3, turn: -20 }),
      ball(206, 92, 7),
    ),
  ),
  ...word(
    'cafe',
    plain('#FFEFD0', cafe(), 80),
    scene(meadow(), stand(cafe(), 216, 118, 1.16, 80), bush(70, 190), bush(368, 196)),
    scene(
      room('#FFE3C2', '#E7B98B', ''),
      painting(110, 56) + painting(322, 56),
      stand(mum(), 130, 132, 0.94, 0) + stand(girl(), 304, 146, 0.8, 0),
      form(box(150, 152, 132, 14, 6), tones.brown, { shade: 4, light: 3 }) +
        line('M216 166V226', tones.cocoa[0], 10),
      put(cup(), { x: 192, y: 130, scale: 0.34 }) + put(cup(tones.coral), { x: 240, y: 130, scale: 0.34 }),
    ),
  ),
  ...word(
    'bicycle',
    plain('#D6F5E3', bike(tones.mint), 90),
    scene(street(), stand(bike(tones.mint), 216, 122, 1.12, 90)),
    scene(
      meadow(),
      put(house(), { x: 336, y: 108, scale: 0.66 }),
      stand(bike(tones.gold), 190, 134, 0.96, 90),
    ),
  ),
];
