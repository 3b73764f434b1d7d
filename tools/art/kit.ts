// The house style of every illustration: palette, shapes and the few things that many drawings share.
// All helpers return SVG text; a drawing is a string joined from them.

/** A picture to be rendered; `file` is relative to the repository and its ending decides the format. */
export type Picture = { file: string; svg: string; width: number; height: number; quality?: number };

/** The three tones of a form: base, shade on the lower right, light on the upper left. */
export type Tone = readonly [base: string, dark: string, light: string];

export type Point = readonly [x: number, y: number];

/** Corners or points of a curve, as pairs or written in a row: '0 0 10 0 5 8'. */
export type Points = readonly Point[] | string;

export const INK = '#2B3440';
export const CREAM = '#FFF6E5';
export const BLUSH = '#FF8684';

export const tones = {
  green: ['#3BC97C', '#1F9D63', '#7BE0A8'],
  mint: ['#16D0AE', '#0FAE93', '#6FE6D0'],
  darkGreen: ['#1F9D63', '#167A4C', '#3BC97C'],
  gold: ['#FFB43D', '#FD9700', '#FFCE7A'],
  orange: ['#FD9700', '#E57F00', '#FFB84D'],
  sand: ['#FFCE7A', '#FDB650', '#FFE2AE'],
  straw: ['#FFEFD0', '#FFDDA3', '#FFF9EC'],
  purple: ['#7169FF', '#554CDB', '#9995FF'],
  lilac: ['#9995FF', '#7169FF', '#C3C0FF'],
  red: ['#F0605D', '#CF4340', '#FF8684'],
  coral: ['#FF8684', '#F0605D', '#FFB3AE'],
  peach: ['#FE9B86', '#F57E68', '#FFC2B3'],
  pink: ['#FFC2C4', '#FFA3A6', '#FFE0E1'],
  sky: ['#6CC5FF', '#3FA5E8', '#A5DCFF'],
  ice: ['#BFE6FF', '#93D0F7', '#E3F5FF'],
  cream: ['#FFF6E5', '#F7E3C3', '#FFFFFF'],
  white: ['#FFFFFF', '#E4ECF3', '#FFFFFF'],
  brown: ['#B97A4B', '#8A5A3B', '#D39A6D'],
  cocoa: ['#8A5A3B', '#6C432A', '#B97A4B'],
  grey: ['#A9B8C6', '#8698A9', '#CBD6E0'],
  slate: ['#56657A', '#3D495B', '#7788A0'],
  ink: ['#3A4554', '#2B3440', '#56657A'],
} as const satisfies Record<string, Tone>;

// ---- outlines (path data) ----

const n = (value: number) => String(Math.round(value * 100) / 100);

export function oval(cx: number, cy: number, rx: number, ry = rx): string {
  return `M${n(cx - rx)} ${n(cy)}a${n(rx)} ${n(ry)} 0 1 1 ${n(2 * rx)} 0a${n(rx)} ${n(ry)} 0 1 1 ${n(-2 * rx)} 0Z`;
}

export function box(x: number, y: number, width: number, height: number, radius = 8): string {
  const r = Math.min(radius, width / 2, height / 2);
  const arc = (dx: number, dy: number) => `a${n(r)} ${n(r)} 0 0 1 ${n(dx)} ${n(dy)}`;
  return `M${n(x + r)} ${n(y)}h${n(width - 2 * r)}${arc(r, r)}v${n(height - 2 * r)}${arc(-r, r)}h${n(2 * r - width)}${arc(-r, -r)}v${n(2 * r - height)}${arc(r, -r)}Z`;
}

function pairs(points: Points): readonly Point[] {
  if (typeof points !== 'string') return points;
  const numbers = points.split(' ').map(Number);
  return numbers.flatMap((x, i) => (i % 2 ? [] : [[x, numbers[i + 1]!] as const]));
}

/** A polygon with rounded corners. */
export function soft(corners: Points, radius = 8): string {
  const points = pairs(corners);
  const parts = points.map((corner, i) => {
    const towards = (other: Point): Point => {
      const length = Math.hypot(other[0] - corner[0], other[1] - corner[1]) || 1;
      const t = Math.min(radius / length, 0.5);
      return [corner[0] + (other[0] - corner[0]) * t, corner[1] + (other[1] - corner[1]) * t];
    };
    const from = towards(points.at(i - 1)!);
    const to = towards(points[(i + 1) % points.length]!);
    return `${i ? 'L' : 'M'}${n(from[0])} ${n(from[1])}Q${n(corner[0])} ${n(corner[1])} ${n(to[0])} ${n(to[1])}`;
  });
  return `${parts.join('')}Z`;
}

/** A smooth closed curve through the points. */
export function blob(marks: Points): string {
  const points = pairs(marks);
  const at = (i: number) => points[(i + points.length) % points.length]!;
  const curves = points.map((p, i) => {
    const [before, next, after] = [at(i - 1), at(i + 1), at(i + 2)];
    const a: Point = [p[0] + (next[0] - before[0]) / 6, p[1] + (next[1] - before[1]) / 6];
    const b: Point = [next[0] - (after[0] - p[0]) / 6, next[1] - (after[1] - p[1]) / 6];
    return `C${n(a[0])} ${n(a[1])} ${n(b[0])} ${n(b[1])} ${n(next[0])} ${n(next[1])}`;
  });
  return `M${n(points[0]![0])} ${n(points[0]![1])}${curves.join('')}Z`;
}

// ---- painted shapes ----

/** A plain filled outline. */
export function fill(d: string, color: string, opacity = 1): string {
  return `<path d="${d}" fill="${color}"${opacity < 1 ? ` fill-opacity="${opacity}"` : ''}/>`;
}

/** A stroke with round ends, for stems, whiskers, strings and the like. */
export function line(d: string, color: string, width = 4): string {
  return `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
}

export function dot(cx: number, cy: number, r: number, color: string, opacity = 1): string {
  return fill(oval(cx, cy, r), color, opacity);
}

function idOf(text: string): string {
  let hash = 5381;
  for (const char of text) hash = (Math.imul(hash, 33) ^ char.charCodeAt(0)) >>> 0;
  return `c${hash.toString(36)}`;
}

/** `inner`, cut to the outline `d`. */
export function within(d: string, inner: string): string {
  const id = idOf(d);
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${inner}</g>`;
}

const steps: Record<string, number> = { M: 2, L: 2, T: 2, H: 1, V: 1, C: 6, S: 4, Q: 4, A: 7, Z: 0 };

/** A rectangle outline that surely contains the outline `d` with `margin` to spare. */
function around(d: string, margin: number): string {
  let [x, y] = [0, 0];
  const xs: number[] = [];
  const ys: number[] = [];
  for (const [, command = '', list = ''] of d.matchAll(/([a-z])([^a-z]*)/gi)) {
    const numbers = (list.match(/-?(\d+\.?\d*|\.\d+)/g) ?? []).map(Number);
    const kind = command.toUpperCase();
    const relative = command !== kind;
    for (let i = 0; i < numbers.length; i += steps[kind] || 1) {
      const part = numbers.slice(i, i + steps[kind]!);
      const [ox, oy] = relative ? [x, y] : [0, 0];
      if (kind === 'H') x = ox + part[0]!;
      else if (kind === 'V') y = oy + part[0]!;
      else {
        const reach = kind === 'A' ? 2 * Math.max(part[0]!, part[1]!) : 0;
        const points = kind === 'A' ? part.slice(5) : part;
        for (let p = 0; p < points.length; p += 2) {
          xs.push(ox + points[p]! - reach, ox + points[p]! + reach);
          ys.push(oy + points[p + 1]! - reach, oy + points[p + 1]! + reach);
        }
        x = ox + points.at(-2)!;
        y = oy + points.at(-1)!;
      }
      xs.push(x);
      ys.push(y);
    }
  }
  const [left, top] = [Math.min(...xs) - margin, Math.min(...ys) - margin];
  return `M${n(left)} ${n(top)}H${n(Math.max(...xs) + margin)}V${n(Math.max(...ys) + margin)}H${n(left)}Z`;
}

/**
 * A form in its three tones: a crescent of shade on the lower right and one of light on the upper left.
 * `shade` and `light` are the widths of the crescents; 0 leaves one out. `inner` is painted on the form, below them.
 */
export function form(
  d: string,
  tone: Tone,
  { shade = 8, light = 4, inner = '' }: { shade?: number; light?: number; inner?: string } = {},
): string {
  const crescent = (shift: number, color: string) =>
    `<path transform="translate(${n(shift)} ${n(shift)})" d="${around(d, Math.abs(shift))}${d}" fill="${color}" fill-rule="evenodd"/>`;
  const marks = [light ? crescent(light, tone[2]) : '', inner, shade ? crescent(-shade, tone[1]) : ''].join(
    '',
  );
  return fill(d, tone[0]) + (marks && within(d, marks));
}

/** Moves, turns (around the origin of `inner`) and scales a drawing. */
export function put(
  inner: string,
  {
    x = 0,
    y = 0,
    scale = 1,
    turn = 0,
    flip = false,
  }: { x?: number; y?: number; scale?: number; turn?: number; flip?: boolean },
): string {
  const steps = [`translate(${n(x)} ${n(y)})`];
  if (turn) steps.push(`rotate(${n(turn)})`);
  if (scale !== 1 || flip) steps.push(`scale(${flip ? -scale : scale} ${scale})`);
  return `<g transform="${steps.join(' ')}">${inner}</g>`;
}

/** Turns a drawing around a point of its own. */
export function turned(inner: string, angle: number, cx: number, cy: number): string {
  return `<g transform="rotate(${n(angle)} ${n(cx)} ${n(cy)})">${inner}</g>`;
}

// ---- things many drawings share ----

/** The soft shadow on the ground under a thing that stands there. */
export function shadow(cx: number, cy: number, rx: number, ry = rx * 0.16): string {
  return `<ellipse cx="${n(cx)}" cy="${n(cy)}" rx="${n(rx)}" ry="${n(ry)}" fill="#11181C" fill-opacity=".08"/>`;
}

export function eye(cx: number, cy: number, r = 5): string {
  return dot(cx, cy, r, INK) + dot(cx - r * 0.3, cy - r * 0.35, r * 0.36, '#FFFFFF');
}

/** Two eyes, a smile and pink cheeks, centred between the eyes. `gap` is the distance from the middle to an eye. */
export function face(
  cx: number,
  cy: number,
  {
    scale = 1,
    gap = 15,
    smile = 10,
    cheeks = true,
    color = INK,
  }: { scale?: number; gap?: number; smile?: number; cheeks?: boolean; color?: string } = {},
): string {
  const cheek = (side: number) =>
    `<ellipse cx="${side * (gap + 8)}" cy="11" rx="6.5" ry="4.5" fill="${BLUSH}" fill-opacity=".55"/>`;
  return put(
    [
      cheeks ? cheek(-1) + cheek(1) : '',
      eye(-gap, 0),
      eye(gap, 0),
      smile ? line(`M-6 ${smile}Q0 ${smile + 7} 6 ${smile}`, color, 3) : '',
    ].join(''),
    { x: cx, y: cy, scale },
  );
}

/** A leaf that grows from (x, y); angle 0 points up, positive angles lean to the right. */
export function leaf(x: number, y: number, length = 36, angle = 45, tone: Tone = tones.green): string {
  const w = length * 0.34;
  const d = `M0 0C${n(-w * 1.3)} ${n(-length * 0.35)} ${n(-w)} ${n(-length * 0.8)} 0 ${n(-length)}C${n(w)} ${n(-length * 0.8)} ${n(w * 1.3)} ${n(-length * 0.35)} 0 0Z`;
  const half = `M0 0C${n(w * 1.3)} ${n(-length * 0.35)} ${n(w)} ${n(-length * 0.8)} 0 ${n(-length)}Z`;
  return put(fill(d, tone[0]) + fill(half, tone[1], 0.55), { x, y, turn: angle });
}

/** The gleam on a round or glossy thing. */
export function shine(cx: number, cy: number, rx: number, ry: number, angle = 0, opacity = 0.5): string {
  return turned(fill(oval(cx, cy, rx, ry), '#FFFFFF', opacity), angle, cx, cy);
}

/** A cloud of about 100×56 around its middle. */
export function cloud(x: number, y: number, scale = 1, color = '#FFFFFF', opacity = 1): string {
  const d = 'M-34 26C-52 26-54 2-36 0C-36-18-14-24-6-12C4-32 34-24 30-2C50-4 52 26 32 26Z';
  return put(fill(d, color, opacity), { x, y, scale });
}

/** A four-pointed sparkle. */
export function sparkle(x: number, y: number, r = 8, color = '#FFFFFF'): string {
  const k = r * 0.22;
  return fill(
    `M${n(x)} ${n(y - r)}Q${n(x + k)} ${n(y - k)} ${n(x + r)} ${n(y)}Q${n(x + k)} ${n(y + k)} ${n(x)} ${n(y + r)}Q${n(x - k)} ${n(y + k)} ${n(x - r)} ${n(y)}Q${n(x - k)} ${n(y - k)} ${n(x)} ${n(y - r)}Z`,
    color,
  );
}

/** Lettering; a stroke in its own colour makes the strokes rounder and fuller. */
export function text(
  x: number,
  y: number,
  content: string,
  {
    size = 24,
    color = INK,
    full = size * 0.04,
    anchor = 'middle',
    spacing = 0,
  }: {
    size?: number;
    color?: string;
    full?: number;
    anchor?: 'start' | 'middle' | 'end';
    spacing?: number;
  } = {},
): string {
  const escaped = content.replace(/&/g, '&amp;').replace(/</g, '&lt;');
  return `<text x="${n(x)}" y="${n(y)}" font-family="Noto Sans CJK SC" font-weight="700" font-size="${size}" letter-spacing="${spacing}" text-anchor="${anchor}" fill="${color}" stroke="${color}" stroke-width="${n(full)}" stroke-linejoin="round">${escaped}</text>`;
}

/** Wraps a drawing into a whole SVG document. */
export function svg(width: number, height: number, ...body: string[]): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body.join('')}</svg>`;
}
