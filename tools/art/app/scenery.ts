// The quiet river landscape behind the large pictures.
import { cloud, dot, fill, put } from '../kit.ts';
import { bookHull, ear, sail } from './emblem.ts';
import { otter, type Pose } from './otter.ts';
import { water } from './props.ts';

/** A rounded hill that rises to `top` at cx and meets y at cx ± half. */
export function hill(cx: number, y: number, half: number, top: number, color: string): string {
  return fill(
    `M${cx - half} ${y}C${cx - half * 0.6} ${y} ${cx - half * 0.5} ${top} ${cx} ${top}C${cx + half * 0.5} ${top} ${cx + half * 0.6} ${y} ${cx + half} ${y}Z`,
    color,
  );
}

/** Rilo in the book boat; the spine is at (0, 0), the water line at y 30. The otter stands right of the sail. */
export function sailing(pose: Pose = {}): string {
  return [
    put(sail(), { x: -34, y: -8, scale: 1.06 }),
    put(otter({ bust: true, ...pose }), { x: 44, y: 26, scale: 0.76 }),
    bookHull(),
  ].join('');
}

/** Reeds of wheat on a bank, growing from (x, y). */
export function wheat(x: number, y: number, scale = 1): string {
  return [
    put(ear(), { x: x - 24 * scale, y, scale: scale * 0.8, turn: -14 }),
    put(ear(), { x: x + 22 * scale, y, scale: scale * 0.86, turn: 12 }),
    put(ear(), { x, y, scale }),
  ].join('');
}

/** A round tree that stands at (x, y). */
export function tree(x: number, y: number, r: number, color: string, trunk: string): string {
  return fill(`M${x - r * 0.12} ${y}V${y - r}H${x + r * 0.12}V${y}Z`, trunk) + dot(x, y - r * 1.5, r, color);
}

export { cloud, water };
