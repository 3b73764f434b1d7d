// Rilo on the phone: one picture for each face, all in the same place, so that they follow one another like a film.
import { box, dot, form, line, type Picture, put, sparkle, svg, tones } from '../kit.ts';
import { type Mood, otter } from './otter.ts';
import { ramp } from './props.ts';
import { cloud } from './scenery.ts';

const SIZE = 360;
const SCALE = 1.56;
/** Of the head; its middle stands at (x, y). */
const HEAD = { x: 180, y: 186 };

/** Headphones with a little microphone before the mouth, around the head's middle. */
const headset = [
  line('M-66 -6C-66 -70 66 -70 66 -6', '#56657A', 8),
  ...[-1, 1].map((side) => form(box(side * 68 - 13, -20, 26, 46, 12), tones.purple, { shade: 6, light: 3 })),
  line('M-68 24C-66 50 -44 54 -30 46', '#56657A', 5),
  dot(-28, 45, 7, '#3D495B'),
].join('');

const face = (mood: Mood) =>
  svg(
    SIZE,
    SIZE,
    ramp('sky', ['#A5DCFF', '#C4F6E8', '#E3FBEF']),
    `<rect width="${SIZE}" height="${SIZE}" fill="url(#sky)"/>`,
    cloud(62, 92, 0.9, '#FFFFFF', 0.85),
    cloud(304, 128, 0.8, '#FFFFFF', 0.85),
    mood === 'happy' ? sparkle(60, 196, 20, '#FFB43D') + sparkle(306, 60, 16, '#FFB43D') : '',
    put(otter({ mood, bust: true, left: 10, right: 10 }), {
      x: HEAD.x,
      y: HEAD.y + 170 * SCALE,
      scale: SCALE,
    }),
    put(headset, { ...HEAD, scale: SCALE }),
  );

const MOODS: Record<string, Mood> = {
  calm: 'smile',
  blink: 'sleep',
  speak: 'speak',
  call: 'open',
  think: 'think',
  happy: 'happy',
};

export const faces: Picture[] = Object.entries(MOODS).map(([name, mood]) => ({
  file: `src/assets/img/rilo/${name}.webp`,
  svg: face(mood),
  width: SIZE,
  height: SIZE,
}));
