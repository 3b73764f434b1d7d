import type { Shape } from './icons/drawing';

const AXES = [0, 1, 2, 3, 4];
const RINGS = 5;
/** A part of the chart's side. */
const RADIUS = 0.28;
const LINE = '#9FD9BC';

/** Axis 0 points up, the others follow clockwise. */
const directionOf = (axis: number) => {
  const angle = (2 * Math.PI * axis) / AXES.length - Math.PI / 2;
  return { x: Math.cos(angle), y: Math.sin(angle) };
};

/** Five scores from 0 to 100, whatever came. */
export const radarValues = (data: readonly unknown[] = []): number[] =>
  AXES.map((axis) => Math.min(Math.max(Number(data[axis]) || 0, 0), 100));

/** The corners of a pentagon, as a polygon takes them. */
export const pentagonPoints = (cx: number, cy: number, radii: number | number[]): string =>
  AXES.map((axis) => {
    const { x, y } = directionOf(axis);
    const r = typeof radii === 'number' ? radii : (radii[axis] ?? 0);
    return `${cx + r * x},${cy + r * y}`;
  }).join(' ');

/** The web of rings and axes, and the scores on it, in a square of this side. */
export function radarShapes(values: number[], side: number): Shape[] {
  const c = side / 2;
  const radius = side * RADIUS;
  const rings = Array.from({ length: RINGS }, (_, at): Shape => {
    const isOuter = at === RINGS - 1;
    const points = pentagonPoints(c, c, (radius / RINGS) * (at + 1));
    return ['polygon', { points, stroke: LINE, strokeWidth: 1, ...(!isOuter && { strokeDasharray: '4 6' }) }];
  });
  const axes = AXES.map((axis): Shape => {
    const { x, y } = directionOf(axis);
    const end = { x2: c + radius * x, y2: c + radius * y };
    return ['line', { x1: c, y1: c, ...end, stroke: LINE, strokeWidth: 1 }];
  });
  const points = pentagonPoints(
    c,
    c,
    values.map((value) => (radius * value) / 100),
  );
  return [...rings, ...axes, ['polygon', { points, fill: 'currentColor', stroke: 'none' }]];
}

/** Where the label of an axis begins, in a square that leaves a margin around the chart. */
export function labelPlace(axis: number, side: number, margin: number, scale: (size: number) => number) {
  const { x, y } = directionOf(axis);
  const distance = side * RADIUS + scale(28);
  const aside = axis === 0 ? 0 : Math.sign(x) * scale(22);
  const middle = margin + side / 2;
  return {
    left: middle + distance * x + aside - scale(40),
    top: middle + distance * y - scale(20),
    textAlign: x > 0.2 ? 'left' : x < -0.2 ? 'right' : 'center',
  } as const;
}
