// The icons of the tab bar: each once in greys and once in colour.
import { box, dot, fill, line, oval, type Picture, put, svg } from '../kit.ts';
import { paw, star } from './props.ts';

type Paint = {
  main: string;
  deep: string;
  soft: string;
  accent: string;
  paper: string;
  skin: string;
  eyes: string;
};

const GREY: Paint = {
  main: '#A3ACB3',
  deep: '#7C868E',
  soft: '#CFD5DA',
  accent: '#8D979F',
  paper: '#F4F6F7',
  skin: '#CFD5DA',
  eyes: '#7C868E',
};
const GREEN: Paint = {
  main: '#3BC97C',
  deep: '#1F9D63',
  soft: '#A9EBC6',
  accent: '#FD9700',
  paper: '#FFFDF7',
  skin: '#FFDDB8',
  eyes: '#2B3440',
};

const drawings: Record<string, (p: Paint) => string> = {
  // An open book with a grain of wheat above it.
  study: (p) =>
    [
      fill(
        'M10 40Q10 34 16 34C30 34 42 38 48 46C54 38 66 34 80 34Q86 34 86 40V72Q86 78 80 78C66 78 54 80 48 86C42 80 30 78 16 78Q10 78 10 72Z',
        p.deep,
      ),
      fill('M16 32Q16 28 21 28C33 29 43 34 48 42V80C42 74 32 71 20 71Q16 71 16 67Z', p.paper),
      fill('M80 32Q80 28 75 28C63 29 53 34 48 42V80C54 74 64 71 76 71Q80 71 80 67Z', p.soft),
      line('M25 43Q34 44 40 49M25 55Q34 56 40 61', p.main, 4),
      fill('M48 36C38 28 38 16 48 6C58 16 58 28 48 36Z', p.accent),
    ].join(''),
  // Two word cards.
  word: (p) =>
    [
      put(fill(box(-26, -34, 52, 68, 11), p.accent), { x: 56, y: 46, turn: 12 }),
      put(fill(box(-28, -36, 56, 72, 12), p.main), { x: 42, y: 50, turn: -6 }),
      put(line('M-13 16L0 -16L13 16M-8 5H8', '#FFFFFF', 7), { x: 42, y: 50, turn: -6 }),
    ].join(''),
  // A compass.
  discover: (p) =>
    [
      dot(48, 48, 41, p.deep),
      dot(47, 46.5, 39, p.main),
      dot(48, 48, 29, p.paper),
      fill('M66 30L55 55L41 41Z', p.accent),
      fill('M30 66L41 41L55 55Z', p.main),
      dot(48, 48, 4.5, '#FFFFFF'),
    ].join(''),
  game: (p) =>
    [
      put(paw(p.main), { x: 48, y: 49, scale: 0.86 }),
      put(fill('M38 34C36 50 18 46 0 46C-18 46 -36 50 -38 34C-30 42 30 42 38 34Z', p.deep), {
        x: 48,
        y: 49,
        scale: 0.86,
      }),
      fill(star(48, 66, 10), p.paper),
    ].join(''),
  // A pupil.
  mine: (p) =>
    [
      fill('M12 84C12 62 28 54 48 54C68 54 84 62 84 84Q84 88 80 88H16Q12 88 12 84Z', p.main),
      fill('M36 54L48 68L60 54Z', p.paper),
      dot(48, 32, 23, p.skin),
      fill('M25 33C22 12 36 6 50 7C66 8 74 18 71 33C66 22 56 24 48 20C40 24 30 22 25 33Z', p.accent),
      fill(oval(40, 36, 3), p.eyes) + fill(oval(56, 36, 3), p.eyes),
      line('M43 44Q48 48 53 44', p.eyes, 2.6),
    ].join(''),
};

export const tabs: Picture[] = Object.entries(drawings).flatMap(([name, draw]) =>
  [GREY, GREEN].map((paint) => ({
    file: `src/assets/img/tab-${name}${paint === GREEN ? '-select' : ''}.png`,
    svg: svg(96, 96, draw(paint)),
    width: 96,
    height: 96,
  })),
);
