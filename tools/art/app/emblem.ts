// The app's emblem: a boat whose hull is an open book and whose sail is an ear of wheat.
import { fill, form, line, put, type Tone, tones } from '../kit.ts';

const n = (value: number) => Math.round(value * 100) / 100;

/** A plump grain that grows from (x, y); angle 0 points up. */
export function grain(x: number, y: number, length: number, angle: number, tone: Tone = tones.gold): string {
  const w = length * 0.36;
  const side = (s: number) =>
    `C${n(s * w * 1.15)} ${n(-length * 0.22)} ${n(s * w * 1.05)} ${n(-length * 0.7)} 0 ${n(-length)}`;
  const d = `M0 0${side(-1)}C${n(w * 1.05)} ${n(-length * 0.7)} ${n(w * 1.15)} ${n(-length * 0.22)} 0 0Z`;
  const half = `M0 0${side(1)}Q${n(w * 0.25)} ${n(-length * 0.5)} 0 0Z`;
  return put(fill(d, tone[0]) + fill(half, tone[1]), { x, y, turn: angle });
}

/** An upright ear of wheat of about 52×130 on a stem that ends at (0, 0). */
export function ear(tone: Tone = tones.gold, stem = tones.darkGreen[0]): string {
  const rows = [0, 1, 2, 3];
  return [
    line('M0 0Q3 -40 0 -96', stem, 5),
    ...rows.map((i) => {
      const y = -30 - i * 21;
      const size = 40 - i * 3;
      return grain(-1, y, size, -36 + i * 2, tone) + grain(1, y, size, 36 - i * 2, tone);
    }),
    grain(0, -104, 36, 0, tone),
  ].join('');
}

/** The hull: an open book of about 236 wide, its spine at (0, 0), its keel at y 56. */
export function bookHull(cover: Tone = tones.green): string {
  const hull =
    'M-114 -40Q-120 -49 -109 -48C-72 -40 -30 -26 0 0C30 -26 72 -40 109 -48Q120 -49 114 -40C106 8 82 56 26 56H-26C-82 56 -106 8 -114 -40Z';
  const page = (s: number) =>
    `M0 -8C${s * 18} -38 ${s * 62} -54 ${s * 98} -57Q${s * 106} -57 ${s * 104} -49C${s * 94} -8 ${s * 50} 4 0 32Z`;
  const print = (s: number) =>
    line(`M${s * 18} -14C${s * 34} -28 ${s * 58} -37 ${s * 84} -41`, '#F3DFB8', 4.5) +
    line(`M${s * 18} 2C${s * 34} -11 ${s * 54} -19 ${s * 76} -24`, '#F3DFB8', 4.5);
  return [
    form(hull, cover, { shade: 9, light: 0 }),
    fill(page(-1), '#FFFDF7'),
    fill(page(1), '#FFF1D6'),
    print(-1),
    print(1),
    line('M0 -6V30', '#E9CFA0', 3),
  ].join('');
}

/** The sail: a great ear of wheat with a leaf before it, on a stem that ends at (0, 0). */
export function sail(): string {
  const leaf = 'M-12 -30C-54 -30 -92 -48 -84 -62C-70 -88 -40 -124 -20 -150Q-13 -156 -12 -146Z';
  return [
    fill(leaf, tones.green[0]),
    fill('M-12 -30C-34 -62 -32 -112 -20 -150Q-13 -156 -12 -146Z', tones.green[1]),
    put(ear(), { x: -2, scale: 1.55, turn: 10 }),
  ].join('');
}

/** The whole emblem, about 236 wide; the sail's tip is at y -216, the keel at y 56. */
export function boat(): string {
  return put(sail(), { y: -6 }) + bookHull();
}
