// The tiles on which the word pictures stand: a plain pastel one and a few little places.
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

/** Things are drawn around the origin, about 180 units large, and stand on this line. */
export const GROUND = 84;

/** A word picture's whole document: everything is cut to the rounded tile. */
export function tile(...inner: string[]): string {
  return svg(240, 240, within(box(0, 0, 240, 240, 32), inner.join('')));
}

const paint = (color: string) => fill('M0 0H240V240H0Z', color);

/** The thing on its own shadow, to be placed in a scene. `wide` is half the width of the shadow, 0 for none. */
export function stand(thing: string, x: number, y: number, scale = 1, wide = 66): string {
  return put((wide ? shadow(4, GROUND, wide) : '') + thing, { x, y, scale });
}

export function plainGround(color: string): string {
  return paint(color) + dot(120, 120, 98, '#FFFFFF', 0.42);
}

/** The main picture: the thing alone on the pastel colour of its topic. */
export function plain(color: string, thing: string, wide = 66): string {
  return tile(plainGround(color), stand(thing, 120, 118, 1, wide));
}

/** A plain ground with a pattern of small dots, for rows and groups. */
export function dotted(color: string, dots = '#FFFFFF'): string {
  const marks: string[] = [];
  for (let row = 0; row < 7; row++)
    for (let column = 0; column < 7; column++)
      marks.push(dot(column * 40 + (row % 2 ? 20 : 0), row * 40, 4, dots, 0.6));
  return paint(color) + marks.join('');
}

export function tuft(x: number, y: number, color = '#1F9D63', scale = 1): string {
  return put(line('M-7 -8Q-5 -2 -2 0M0 -12V0M7 -8Q5 -2 2 0', color, 3), { x, y, scale });
}

export function daisy(x: number, y: number, r = 6, color = '#FFFFFF', heart = '#FFB43D'): string {
  const petals = [0, 1, 2, 3, 4].map((i) => {
    const a = (i * 2 * Math.PI) / 5 - Math.PI / 2;
    return dot(x + Math.cos(a) * r * 0.85, y + Math.sin(a) * r * 0.85, r * 0.62, color);
  });
  return petals.join('') + dot(x, y, r * 0.5, heart);
}

/** Sky, hills and a meadow that starts at about y = 150. */
export function meadow(
  sky = '#D6F0FF',
  grass: readonly [string, string] = ['#A5E3B8', '#82D59C'],
  clouds = true,
): string {
  return [
    paint(sky),
    clouds ? cloud(52, 44, 0.62) + cloud(196, 66, 0.48) : '',
    fill(oval(54, 196, 130, 62), grass[0], 0.75),
    fill(oval(190, 238, 190, 92), grass[1]),
    fill(oval(30, 262, 160, 86), grass[0]),
    tuft(24, 206, '#3BB577'),
    tuft(214, 190, '#3BB577'),
    daisy(206, 220),
    daisy(40, 228, 5, '#FFE2AE', '#FD9700'),
  ].join('');
}

/** A wall and a table top whose edge lies at `top`. */
export function table(wall = '#FFEFD0', wood: Tone = tones.brown, top = 150): string {
  return [
    paint(wall),
    [30, 90, 150, 210].map((x) => fill(`M${x} 0h22V${top}h-22Z`, '#FFFFFF', 0.35)).join(''),
    fill(`M0 ${top}H240V240H0Z`, wood[2]),
    fill(`M0 ${top}H240v8H0Z`, '#FFFFFF', 0.3),
    line(`M20 ${top + 34}H96M140 ${top + 52}H224M52 ${top + 74}H120`, wood[0], 3),
  ].join('');
}

/** A gingham cloth over the whole tile, seen from above. */
export function gingham(color: string): string {
  const bands = [0, 1, 2, 3].map(
    (i) =>
      fill(`M${i * 60 + 15} 0h30V240h-30Z`, color, 0.4) +
      fill(`M0 ${i * 60 + 15}V${i * 60 + 45}H240v-30Z`, color, 0.4),
  );
  return paint('#FFFFFF') + bands.join('');
}

export function plate(cx: number, cy: number, r: number, rim = '#BFE6FF'): string {
  return (
    fill(oval(cx + 3, cy + 6, r, r), '#11181C', 0.08) +
    dot(cx, cy, r, '#FFFFFF') +
    dot(cx, cy, r * 0.9, rim) +
    dot(cx, cy, r * 0.82, '#FFFFFF') +
    fill(oval(cx, cy, r * 0.66, r * 0.66), '#EEF4F9')
  );
}

/** A room: wall, skirting and floor from y = `floor` on, with a rug. */
export function room(wall = '#E6E4FF', boards = '#F3D3AE', rug = '#FFB3AE', floor = 168): string {
  return [
    paint(wall),
    [20, 68, 116, 164, 212].map((x, i) => dot(x, i % 2 ? 66 : 32, 4, '#FFFFFF', 0.7)).join(''),
    fill(`M0 ${floor}H240V240H0Z`, boards),
    fill(`M0 ${floor - 8}H240v8H0Z`, '#FFFFFF'),
    rug && fill(oval(120, floor + 38, 104, 24), rug) + fill(oval(120, floor + 38, 88, 18), '#FFFFFF', 0.35),
  ].join('');
}

/** A street with pale houses; the road starts at y = 168. */
export function street(sky = '#DDF3FF'): string {
  const house = (x: number, y: number, w: number, color: string) => {
    const windows: string[] = [];
    for (let wy = y + 14; wy < 130; wy += 24)
      for (let wx = x + 10; wx < x + w - 14; wx += 20)
        windows.push(fill(box(wx, wy, 10, 13, 2), '#FFFFFF', 0.75));
    return fill(box(x, y, w, 180, 6), color) + windows.join('');
  };
  return [
    paint(sky),
    cloud(196, 36, 0.5),
    house(-8, 66, 52, '#C9C6FF'),
    house(44, 40, 56, '#FFD3C4'),
    house(100, 84, 48, '#BFEBD3'),
    house(148, 56, 50, '#FFE2AE'),
    house(198, 78, 60, '#BFE0F7'),
    fill('M0 152H240V240H0Z', '#E7ECF2'),
    fill('M0 166H240V240H0Z', '#9AA8B8'),
    line('M14 218H52M92 218H130M170 218H208', '#FFFFFF', 5),
  ].join('');
}

/** Open water from y = 140 on. */
export function sea(sky = '#D6F0FF', water: readonly [string, string] = ['#8FD3FF', '#6CC5FF']): string {
  const waves = (y: number) => `M-20 ${y}${'q15 -12 30 0t30 0'.repeat(5)}V240H-20Z`;
  return [
    paint(sky),
    cloud(50, 48, 0.6),
    cloud(200, 34, 0.45),
    fill(waves(146), water[0]),
    fill(waves(190), water[1]),
  ].join('');
}

export function night(sky = '#5A52C9', ground = '#453DA8'): string {
  return [
    paint(sky),
    sparkle(40, 44, 8, '#FFE2AE'),
    sparkle(196, 60, 10, '#FFE2AE'),
    sparkle(150, 26, 6, '#FFFFFF'),
    dot(88, 30, 2.5, '#FFFFFF', 0.8),
    dot(26, 104, 2.5, '#FFFFFF', 0.8),
    dot(216, 118, 3, '#FFFFFF', 0.8),
    ground && fill(oval(70, 250, 170, 62), ground) + fill(oval(220, 252, 120, 46), ground),
  ].join('');
}

export function snowfield(): string {
  const flakes: [number, number][] = [
    [30, 40],
    [84, 22],
    [150, 44],
    [208, 30],
    [56, 96],
    [196, 104],
    [20, 140],
    [222, 70],
    [118, 70],
  ];
  return [
    paint('#BFE0FA'),
    fill(oval(180, 206, 130, 50), '#E3F2FD'),
    fill(oval(60, 242, 190, 70), '#FFFFFF'),
    ...flakes.map(([x, y], i) => dot(x, y, i % 2 ? 5 : 3.5, '#FFFFFF')),
  ].join('');
}

/** The blackboard of a classroom above a table. */
export function classroom(chalk = ''): string {
  return [
    paint('#FFF1D6'),
    form(box(18, 18, 204, 122, 10), tones.brown, { shade: 4, light: 3 }),
    fill(box(27, 27, 186, 104, 5), '#2F8F66'),
    chalk,
    fill('M0 164H240V240H0Z', '#F0C795'),
    fill('M0 164H240v7H0Z', '#FFFFFF', 0.4),
  ].join('');
}

/** The three pictures of a word; the main one is shown largest. A lesson loads dozens, so they stay small. */
export function word(name: string, main: string, first: string, second: string): Picture[] {
  const picture = (ending: string, drawing: string, side: number) => ({
    file: `sandbox/static/assets/sample/words/${name}${ending}.webp`,
    svg: drawing,
    width: side,
    height: side,
    quality: 74,
  });
  return [picture('', main, 320), picture('1', first, 260), picture('2', second, 260)];
}
