// The grounds on which the word pictures stand: a plain pastel tile and a few wide little places.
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
  type Tone,
  tones,
  within,
} from '../kit.ts';
import { daisy, tuft } from './props.ts';

/** Things are drawn around the origin, about 180 units large, and stand on this line. */
export const GROUND = 84;

/** The thing on its own shadow, to be placed in a scene. `wide` is half the width of the shadow, 0 for none. */
export function stand(thing: string, x: number, y: number, scale = 1, wide = 66): string {
  return put((wide ? shadow(4, GROUND, wide) : '') + thing, { x, y, scale });
}

// ---- the main picture: 240 × 240 ----

/** A whole document, cut to the rounded tile. */
export function tile(...inner: string[]): string {
  return svg(240, 240, within(box(0, 0, 240, 240, 32), inner.join('')));
}

export function plainGround(color: string): string {
  return fill('M0 0H240V240H0Z', color) + dot(120, 120, 98, '#FFFFFF', 0.42);
}

/** The thing alone on the pastel colour of its topic. */
export function plain(color: string, thing: string, wide = 66): string {
  return tile(plainGround(color), stand(thing, 120, 118, 1, wide));
}

// ---- the scenes: 432 × 240 ----

/**
 * A whole document that fills the app's frame to its edges. A frame may be less wide than the picture and cut
 * off its sides: only scenery lies left of 52 and right of 380. A pupil's score may cover the lower left corner.
 */
export function scene(...inner: string[]): string {
  return svg(432, 240, inner.join(''));
}

export const paint = (color: string) => fill('M0 0H432V240H0Z', color);

/** Water with a wavy surface at `y`. */
export const waves = (y: number, color: string, shift = 0) =>
  fill(`M${-20 - shift} ${y}${'q15 -12 30 0t30 0'.repeat(9)}V240H${-20 - shift}Z`, color);

/** A plain ground with a pattern of small dots, for rows and groups. */
export function dotted(color: string, dots = '#FFFFFF'): string {
  const marks: string[] = [];
  for (let row = 0; row < 5; row++)
    for (let column = 0; column < 9; column++)
      marks.push(dot(column * 48 + (row % 2 ? 36 : 12), row * 48 + 24, 4.5, dots, 0.6));
  return paint(color) + marks.join('');
}

/** Sky, hills and a meadow that starts at about y = 150. */
export function meadow({
  sky = '#D6F0FF',
  grass = ['#A5E3B8', '#82D59C'],
  clouds = true,
  flowers = true,
}: {
  sky?: string;
  grass?: readonly [string, string];
  clouds?: boolean;
  flowers?: boolean;
} = {}): string {
  const blooming = [
    tuft(36, 206, '#3BB577'),
    tuft(396, 186, '#3BB577'),
    tuft(252, 230, '#3BB577'),
    daisy(400, 220),
    daisy(88, 226, 5, '#FFE2AE', '#FD9700'),
  ];
  return [
    paint(sky),
    clouds ? cloud(70, 44, 0.66) + cloud(368, 58, 0.56) : '',
    fill(oval(90, 204, 230, 68), grass[0], 0.75),
    fill(oval(344, 250, 310, 104), grass[1]),
    fill(oval(60, 272, 280, 92), grass[0]),
    ...(flowers ? blooming : []),
  ].join('');
}

/** A wall and a table top whose edge lies at `top`. */
export function table(wall = '#FFEFD0', wood: Tone = tones.brown, top = 150): string {
  return [
    paint(wall),
    [0, 1, 2, 3, 4, 5, 6, 7].map((i) => fill(`M${i * 60 - 5} 0h22V${top}h-22Z`, '#FFFFFF', 0.35)).join(''),
    fill(`M0 ${top}H432V240H0Z`, wood[2]),
    fill(`M0 ${top}H432v8H0Z`, '#FFFFFF', 0.3),
    line(`M24 ${top + 30}H104M340 ${top + 26}H410M250 ${top + 74}H372M60 ${top + 72}H150`, wood[0], 3),
  ].join('');
}

/** A gingham cloth over the whole picture, seen from above. */
export function gingham(color: string): string {
  const across = [0, 1, 2, 3].map((i) => fill(`M0 ${i * 60 + 15}V${i * 60 + 45}H432v-30Z`, color, 0.4));
  const down = [0, 1, 2, 3, 4, 5, 6, 7].map((i) => fill(`M${i * 60 - 9} 0h30V240h-30Z`, color, 0.4));
  return paint('#FFFFFF') + across.join('') + down.join('');
}

/** A room: wall, skirting and floor from y = `floor` on, with a rug. */
export function room(wall = '#E6E4FF', boards = '#F3D3AE', rug = '#FFB3AE', floor = 168): string {
  return [
    paint(wall),
    fill(`M0 ${floor}H432V240H0Z`, boards),
    fill(`M0 ${floor - 8}H432v8H0Z`, '#FFFFFF'),
    rug && fill(oval(216, floor + 38, 170, 26), rug) + fill(oval(216, floor + 38, 150, 20), '#FFFFFF', 0.35),
  ].join('');
}

/** A street with pale houses; the road starts at y = 166. */
export function street(sky = '#DDF3FF'): string {
  const house = (x: number, y: number, w: number, color: string) => {
    const windows: string[] = [];
    for (let wy = y + 14; wy < 130; wy += 26)
      for (let wx = x + 10; wx < x + w - 14; wx += 20)
        windows.push(fill(box(wx, wy, 10, 13, 2), '#FFFFFF', 0.75));
    return fill(box(x, y, w, 180, 6), color) + windows.join('');
  };
  return [
    paint(sky),
    cloud(226, 34, 0.56),
    house(-10, 70, 54, '#C9C6FF'),
    house(44, 40, 56, '#FFD3C4'),
    house(100, 84, 56, '#BFEBD3'),
    house(156, 60, 54, '#FFE2AE'),
    house(210, 82, 56, '#BFE0F7'),
    house(266, 56, 56, '#D9D6FF'),
    house(322, 88, 54, '#FFD3C4'),
    house(376, 46, 64, '#BFEBD3'),
    fill('M0 152H432V240H0Z', '#E7ECF2'),
    road(166),
  ].join('');
}

/** A road from y = `top` down to the edge. */
export function road(top: number, color = '#9AA8B8'): string {
  return (
    fill(`M0 ${top}H432V240H0Z`, color) +
    line('M20 226H64M112 226H156M204 226H248M296 226H340M388 226H432', '#FFFFFF', 5)
  );
}

/** Open water from y = 140 on. */
export function sea(sky = '#D6F0FF', water: readonly [string, string] = ['#8FD3FF', '#6CC5FF']): string {
  return [
    paint(sky),
    cloud(70, 48, 0.66),
    cloud(366, 36, 0.52),
    waves(146, water[0]),
    waves(190, water[1], 12),
  ].join('');
}

/** A meadow under a grey sky, for `rainfall`. */
export const RAINY = {
  sky: '#C9DDEC',
  grass: ['#93D3AA', '#77C592'],
  clouds: false,
  flowers: false,
} as const;

/** Slanting drops all over the sky. */
export function rainfall(): string {
  const drops = Array.from({ length: 36 }, (_, i) => {
    const x = Math.round(((i * 0.618034) % 1) * 432);
    return `M${x} ${4 + i * 5}l-5 15`;
  });
  return line(drops.join(''), '#6CC5FF', 3.4);
}

export function night(sky = '#5A52C9', ground = '#453DA8'): string {
  return [
    paint(sky),
    sparkle(60, 46, 8, '#FFE2AE'),
    sparkle(372, 66, 10, '#FFE2AE'),
    sparkle(300, 26, 6, '#FFFFFF'),
    sparkle(134, 84, 6, '#FFFFFF'),
    dot(112, 26, 2.5, '#FFFFFF', 0.8),
    dot(28, 108, 2.5, '#FFFFFF', 0.8),
    dot(404, 120, 3, '#FFFFFF', 0.8),
    dot(330, 92, 2.5, '#FFFFFF', 0.8),
    ground && fill(oval(100, 254, 270, 66), ground) + fill(oval(380, 256, 200, 54), ground),
  ].join('');
}

export function snowfield(): string {
  const flakes: [number, number][] = [
    [36, 36],
    [96, 20],
    [150, 60],
    [206, 22],
    [262, 50],
    [318, 24],
    [392, 40],
    [60, 92],
    [370, 92],
    [24, 140],
    [412, 132],
    [110, 116],
    [320, 112],
  ];
  return [
    paint('#BFE0FA'),
    fill(oval(330, 212, 240, 56), '#E3F2FD'),
    fill(oval(100, 250, 330, 76), '#FFFFFF'),
    fill(oval(400, 262, 160, 56), '#FFFFFF'),
    ...flakes.map(([x, y], i) => dot(x, y, i % 2 ? 5 : 3.5, '#FFFFFF')),
  ].join('');
}

/** The blackboard of a classroom above a floor that starts at y = 164. */
export function classroom(chalk = ''): string {
  return [
    paint('#FFF1D6'),
    form(box(56, 16, 320, 124, 10), tones.brown, { shade: 4, light: 3 }),
    fill(box(65, 25, 302, 106, 5), '#2F8F66'),
    chalk,
    fill('M0 164H432V240H0Z', '#F0C795'),
    fill('M0 164H432v7H0Z', '#FFFFFF', 0.4),
  ].join('');
}

/** The three pictures of a word: the main one and the two scenes. A lesson loads dozens, so they stay small. */
export function word(name: string, main: string, first: string, second: string): Picture[] {
  const picture = (ending: string, drawing: string, width: number, height: number) => ({
    file: `sandbox/static/assets/sample/words/${name}${ending}.webp`,
    svg: drawing,
    width,
    height,
    quality: 74,
  });
  return [picture('', main, 320, 320), picture('1', first, 540, 300), picture('2', second, 540, 300)];
}
