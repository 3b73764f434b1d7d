// Where pets live, on a card of 400×616: a bright morning for the egg, a day for the child, a night of stars for the grown.

import { glow, ramp, water } from '../app/props.ts';
import { hill } from '../app/scenery.ts';
import { box, cloud, dot, fill, oval, put, soft, sparkle, tones } from '../kit.ts';
import { pulse, swing } from './motion.ts';
import type { Stage } from './species.ts';

/**
 * The places table is a Record over these names, so a new home does not compile until it has its
 * skies, colours and things.
 */
export type Home = 'forest' | 'water' | 'plain' | 'town' | 'magic';

/**
 * One home for all three stages: only the sky is given per stage, while the hills and things are
 * shared and dimmed at night by ground.
 */
interface Place {
  /** From the top of the sky to the horizon, by stage. */
  skies: Record<Stage, readonly string[]>;
  far: string;
  /**
   * At night this colour is still painted, then covered with the middle colour of the stage 3 sky
   * at 78 percent.
   */
  near: string;
  /** Stands on the far hills, whose edge is at about y 400. */
  things(moment: number): string;
}

/**
 * The foliage ends just below the given point and the trunk goes on 22 units further, times the
 * scale.
 */
const pine = (x: number, y: number, scale: number, color: string) =>
  put(
    fill(soft('0 -120 44 -44 24 -46 56 4 -56 4 -24 -46 -44 -44', 8), color) +
      fill('M-8 0H8V22H-8Z', '#7A5230'),
    {
      x,
      y,
      scale,
    },
  );

const acacia = (x: number, y: number, scale: number, color: string) =>
  put(
    fill('M-5 0Q0 -50 -26 -82H-14L0 -54L16 -84H26Q4 -50 9 0Z', '#8A5A3B') +
      fill(oval(0, -92, 66, 20), color) +
      fill(oval(-16, -108, 36, 14), color),
    { x, y, scale },
  );

/**
 * A positive height grows upwards from the foot at (x, y). Roof and windows are measured from the
 * top of the wall, so they rise with it. The windows end 36 below the top, so a height under 36
 * would push them beneath the foot.
 */
const house = (x: number, y: number, wall: string, roof: string, height = 76) =>
  put(
    fill(box(-32, -height, 64, height, 4), wall) +
      fill(
        soft(
          [
            [-42, -height + 2],
            [0, -height - 42],
            [42, -height + 2],
          ],
          6,
        ),
        roof,
      ) +
      fill(box(-18, -height + 18, 14, 18, 4), '#FFE9A8') +
      fill(box(6, -height + 18, 14, 18, 4), '#FFE9A8'),
    { x, y },
  );

/**
 * Built like the house, but the roof adds 48 above the wall: height 108 at y 414 puts the tip at y
 * 258.
 */
const tower = (x: number, y: number, height: number) =>
  put(
    fill(box(-17, -height, 34, height, 4), '#E5DBFF') +
      fill(
        soft(
          [
            [-25, -height + 3],
            [0, -height - 48],
            [25, -height + 3],
          ],
          5,
        ),
        '#FF9DB5',
      ) +
      fill(box(-5, -height + 20, 10, 18, 5), '#A88BEA'),
    { x, y },
  );

const places: Record<Home, Place> = {
  forest: {
    skies: {
      1: ['#FFE9C4', '#FFF7E2', '#D9F5D6'],
      2: ['#8ADCF5', '#D7F6F2', '#F2FCE4'],
      3: ['#123B4A', '#1E6A63', '#5FBF8F'],
    },
    far: '#8BDBA6',
    near: '#4FBF7C',
    things: () =>
      pine(44, 410, 1.1, '#56B57F') +
      pine(104, 396, 0.8, '#6CC592') +
      pine(352, 408, 1.25, '#4FAE78') +
      pine(296, 392, 0.8, '#6CC592'),
  },
  water: {
    skies: {
      1: ['#FFDCCF', '#FFF1E0', '#D4F3FA'],
      2: ['#6CC9F7', '#BCEBFC', '#F1FCFF'],
      3: ['#14285E', '#28599E', '#5FB6DC'],
    },
    far: '#7CCDF2',
    near: '#F8E3B4',
    // The two sheets of water rise, fall and drift in opposite directions, their levels between 26
    // and 38 apart. They come after the icebergs so as to cover their feet at y 410.
    things: (moment) =>
      fill(soft('250 410 286 322 318 356 344 336 388 410', 8), '#F4FCFF') +
      fill(soft('318 410 326 350 344 336 388 410', 8), '#CDEBFA') +
      water(400, 404 + swing(moment) * 3, 616, '#5DB8EA', 100, 10, -40 + swing(moment) * 10) +
      water(400, 436 - swing(moment) * 3, 616, '#43A3DD', 100, 10, -80 - swing(moment) * 10),
  },
  plain: {
    skies: {
      1: ['#FFD9A8', '#FFEFCB', '#FFF8E3'],
      2: ['#7FD3F7', '#FFF0C4', '#FFE0A0'],
      3: ['#3A1F52', '#8A3C5E', '#F08A4E'],
    },
    far: '#F6C667',
    near: '#EBAE45',
    things: () => acacia(62, 410, 1.15, '#7DB556') + acacia(344, 398, 0.9, '#8CC463'),
  },
  town: {
    skies: {
      1: ['#FFD3D9', '#FFF0E6', '#E6F0FF'],
      2: ['#88C8FF', '#D8EEFF', '#FFF6E5'],
      3: ['#1C1F57', '#3D3F94', '#8E76D0'],
    },
    far: '#B7D9A4',
    near: '#7CC48A',
    things: () =>
      house(44, 420, '#FFE3CB', '#F0817A', 96) +
      house(112, 414, '#DDEBFF', '#7C8CE0', 66) +
      house(352, 420, '#FFF0C9', '#4FB5A0', 104) +
      house(288, 414, '#FFDDE2', '#A97BD6', 62),
  },
  magic: {
    skies: {
      1: ['#E3D4FF', '#FFE6F1', '#FFF8E0'],
      2: ['#A99BFF', '#FFC9E3', '#FFF3D6'],
      3: ['#24135E', '#5A2E9E', '#D36BB5'],
    },
    far: '#D4BDF7',
    near: '#B597EC',
    things: () => tower(330, 414, 108) + tower(366, 418, 74) + tower(298, 416, 66) + tower(48, 418, 84),
  },
};

/** Light that turns slowly behind a grown pet; after a loop each ray stands where the next one was. */
function rays(moment: number): string {
  // Each step is 360 / 14, about 25.7 degrees, and one loop turns the ring by a single step. That
  // closes without a jump because all rays are the same string; a ray of its own colour would show
  // the seam.
  const count = 14;
  // The tip is at the centre of the turn, and the length of 520 beats the roughly 374 units from
  // (200, 300) to the farthest corner of the card, so the flat ends never show.
  const ray = fill('M0 0L-44 -520H44Z', '#FFFFFF', 0.13);
  return Array.from({ length: count }, (_, i) =>
    put(ray, { x: 200, y: 300, turn: (i + moment) * (360 / count) }),
  ).join('');
}

/**
 * Each entry is x, y and how much the pulse adds to a least size of 2, so 11 means 2 to 13. The
 * place in the list sets the delay, i / 8 of a pulse: entry 4 is largest when entry 0 is smallest.
 */
const STARS = [
  [52, 84, 9],
  [342, 66, 11],
  [28, 236, 7],
  [372, 214, 8],
  [110, 40, 6],
  [286, 36, 6],
  [44, 360, 7],
  [358, 346, 9],
] as const;

/** Sparkles that come and go, each at its own time. */
export const sparkles = (moment: number, color: string): string =>
  STARS.map(([x, y, r], i) => sparkle(x, y, 2 + r * pulse(moment, 2, i / STARS.length), color)).join('');

/**
 * The clouds drift up to 8 units in opposite directions and make one full swing in a loop, so they
 * end where they began.
 */
const clouds = (moment: number, color: string) =>
  cloud(76 + swing(moment) * 8, 112, 0.82, color, 0.9) +
  cloud(334 - swing(moment) * 8, 168, 0.66, color, 0.8);

/**
 * Paints from back to front: sky, light, clouds or rays, hills with their things, then the near
 * ground. The rect refers to the gradient by the id sky, so that name must match the one given to
 * ramp.
 */
export function ground(home: Home, stage: Stage, moment: number): string {
  // Taking things out of its place is fine while the entries are arrow functions; one that used
  // this would lose it here.
  const { skies, far, near, things } = places[home];
  // Night swaps the clouds for rays and a moon, fades the hills and things to half, and tints the
  // near ground. The tint repeats the path of the near ground, so the two must be edited together.
  // That edge is at y 441.5 in the middle and 470 at the sides, and hides what the hills have
  // below it.
  const isNight = stage === 3;
  return [
    ramp('sky', skies[stage]),
    '<rect width="400" height="616" fill="url(#sky)"/>',
    stage === 1 ? glow('sun', 200, 260, 250, '#FFFFFF', 0.9) : '',
    stage === 2 ? dot(322, 88, 44, '#FFF3C4', 0.9) + dot(322, 88, 32, '#FFE08A') : '',
    isNight ? rays(moment) + glow('moon', 200, 290, 230, '#FFF0C9', 0.75) : clouds(moment, '#FFFFFF'),
    `<g${isNight ? ' opacity=".5"' : ''}>${hill(80, 470, 250, 380, far)}${hill(320, 470, 250, 372, far)}${things(moment)}</g>`,
    fill('M0 470C110 432 290 432 400 470V616H0Z', near),
    isNight ? fill('M0 470C110 432 290 432 400 470V616H0Z', skies[3][1] ?? '', 0.78) : '',
  ].join('');
}

/** The round stage on which a grown pet stands, in a ring of light. */
export const podium = (moment: number): string =>
  fill(oval(200, 512, 148, 34), '#FFE7AE', 0.25 + 0.2 * pulse(moment, 2)) +
  fill(oval(200, 514, 122, 26), tones.gold[1]) +
  fill(oval(200, 507, 122, 26), tones.gold[2]) +
  fill(oval(200, 507, 100, 20), '#FFF3CF');
