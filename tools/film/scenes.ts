// The four scenes of the sample film, one for each of its lines. Each is drawn for a moment from 0 to 1.
import { cloud, dot, fill, oval, put, tones } from '../art/kit.ts';
import { child } from '../art/people.ts';
import { dog } from '../art/words/animals.ts';
import { apple, banana, basket } from '../art/words/fruit.ts';
import { sun } from '../art/words/nature.ts';
import { bush, farTree } from '../art/words/props.ts';
import { meadow, scene, stand } from '../art/words/scenes.ts';

/** From 0 to 1 between two moments, and gentle at both ends. */
function ease(moment: number, from: number, to: number): number {
  // Moments before the start give 0 and those after the end give 1, so a movement holds still
  // outside its span. The two moments must differ.
  const t = Math.min(Math.max((moment - from) / (to - from), 0), 1);
  // A quarter of the way gives about 0.16 and half gives 0.5.
  return t * t * (3 - 2 * t);
}

/** How high something is that hops so many times. */
const hop = (moment: number, times: number, height: number) =>
  Math.abs(Math.sin(moment * times * Math.PI)) * height;

/**
 * Only the clouds move with drift, by 26 and 18 units. The later scenes pass 1, which leaves them
 * where the first scene ended.
 */
function park(drift: number): string {
  return [
    meadow({ clouds: false }),
    put(sun(), { x: 382, y: 42, scale: 0.34 }),
    cloud(60 + drift * 26, 40, 0.62),
    cloud(236 + drift * 18, 62, 0.46),
    farTree(30, 152, 1.1),
    farTree(402, 158, 1.2),
    bush(340, 168, 0.9),
  ].join('');
}

interface Mood {
  laughing?: boolean;
  /** From the shoulder to the hand. */
  hand?: readonly [number, number];
  /**
   * Taken off the vertical position, so a positive number raises the figure.
   */
  lift?: number;
}

const amy = ({ laughing, hand = [-20, 30], lift = 0 }: Mood = {}) =>
  stand(
    child({ style: 'tails', shirt: tones.coral, hair: tones.cocoa, laughing, left: hand }),
    80,
    132 - lift,
    0.82,
    44,
  );
const tom = ({ laughing, hand = [20, 30], lift = 0 }: Mood = {}) =>
  stand(child({ style: 'short', shirt: tones.sky, laughing, right: hand }), 188, 130 - lift, 0.84, 44);

const cloth = fill(oval(250, 212, 92, 20), '#FFFFFF') + fill(oval(250, 212, 78, 15), '#FFC2C4');

/**
 * The count may be a fraction, and the pieces grow one after another: at 1.5 the first apple has
 * its full size, the second half of it, and the banana none yet.
 */
function fruit(count: number, withBananas = true): string {
  const place = (thing: string, x: number, at: number) =>
    put(thing, { x, y: 204, scale: 0.28 * ease(count, at, at + 1) });
  return [
    put(basket(), { x: 312, y: 186, scale: 0.3 }),
    place(apple(), 212, 0),
    place(apple(), 240, 1),
    withBananas ? place(banana(), 274, 2) : '',
  ].join('');
}

const walkingDog = (x: number, y: number, mouth = '') => put(dog() + mouth, { x, y, scale: 0.5 });

/**
 * The index is that of the spoken line, so the order must follow the text. Positions carry over
 * from scene to scene: the dog comes in from 470 to 374, and the last scene starts it at 374.
 * There it reaches 312 at moment 0.3, when the banana vanishes from the cloth and is drawn at the
 * dog's mouth instead; both tests must use the same moment. From 0.45 the dog runs back to the
 * right, ending at 512.
 */
export const scenes: ((moment: number) => string)[] = [
  (moment) =>
    scene(
      park(moment),
      amy({ hand: [-26, -26 + 8 * Math.sin(moment * 20)], laughing: true }),
      tom({ lift: hop(moment, 3, 5) }),
    ),
  (moment) => scene(park(1), amy(), tom({ hand: [30, 18] }), cloth, fruit(ease(moment, 0.2, 0.95) * 3)),
  (moment) =>
    scene(
      park(1),
      amy(),
      tom({ hand: [32, 4] }),
      cloth,
      fruit(3),
      walkingDog(470 - 96 * ease(moment, 0.1, 0.9), 176 - hop(moment, 5, 9)),
    ),
  (moment) =>
    scene(
      park(1),
      amy({ laughing: true, lift: hop(moment, 4, 7), hand: [-26, -24] }),
      tom({ laughing: true, hand: [30, -22] }),
      cloth,
      fruit(3, moment < 0.3),
      walkingDog(
        374 - 62 * ease(moment, 0, 0.3) + 200 * ease(moment, 0.45, 1),
        176 - hop(moment, 6, 9),
        moment < 0.3 ? '' : put(banana(), { x: 0, y: -6, scale: 0.62, turn: 20 }) + dot(0, -24, 9, '#2B3440'),
      ),
    ),
];
