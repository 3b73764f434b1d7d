import type { Area } from '@/platform/photos.types';

/** Two opposite edges, as fractions of the picture. */
type Span = readonly [low: number, high: number];

export interface Frame {
  x: Span;
  y: Span;
}

/** Which of the edges a finger holds. */
export interface Grip {
  x: readonly [boolean, boolean];
  y: readonly [boolean, boolean];
}

export const WHOLE: Frame = { x: [0, 1], y: [0, 1] };

export const areaOf = ({ x: [left, right], y: [top, bottom] }: Frame): Area => ({
  left,
  top,
  width: right - left,
  height: bottom - top,
});

const SMALLEST = 0.1;

const clamp = (value: number, low: number, high: number) => Math.min(Math.max(value, low), high);

/** Holds the edges that are near a point, or the whole frame. `reach` is how far a finger may miss an edge. */
export function gripAt(
  frame: Frame,
  point: Record<'x' | 'y', number>,
  reach: Record<'x' | 'y', number>,
): Grip {
  const near = (axis: 'x' | 'y') =>
    frame[axis].map((edge) => Math.abs(edge - point[axis]) <= reach[axis]) as [boolean, boolean];
  const grip = { x: near('x'), y: near('y') };
  return [...grip.x, ...grip.y].some(Boolean) ? grip : { x: [true, true], y: [true, true] };
}

/** The frame after what is held has been dragged so far. It stays within the picture. */
export const dragFrame = (frame: Frame, grip: Grip, by: Record<'x' | 'y', number>): Frame => ({
  x: dragSpan(frame.x, grip.x, by.x),
  y: dragSpan(frame.y, grip.y, by.y),
});

function dragSpan([low, high]: Span, [holdsLow, holdsHigh]: readonly [boolean, boolean], by: number): Span {
  if (holdsLow && holdsHigh) {
    const shift = clamp(by, -low, 1 - high);
    return [low + shift, high + shift];
  }
  return [
    holdsLow ? clamp(low + by, 0, high - SMALLEST) : low,
    holdsHigh ? clamp(high + by, low + SMALLEST, 1) : high,
  ];
}
