import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Where something is, against its own place. What is left out is as usual. */
export interface Frame {
  x?: number;
  y?: number;
  scale?: number;
  scaleX?: number;
  /** Degrees. */
  turn?: number;
  opacity?: number;
}

export interface MovingProps {
  /** What it passes through, evenly in time. */
  frames: readonly [Frame, Frame, ...Frame[]];
  /** Milliseconds. */
  time: number;
  /** The control points of a cubic Bézier curve; without them it moves evenly. */
  easing?: readonly [number, number, number, number];
  /** Begins again and again. */
  repeats?: boolean;
  /** While false it waits at the first frame; turned off later, it goes back. */
  isOn?: boolean;
  /** Runs when the last frame is reached. */
  onEnd?(): void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Starts fast, goes a little too far and comes back. */
export const BOUNCE = [0.34, 1.56, 0.64, 1] as const;
/** Slows down towards the end. */
export const SETTLE = [0.2, 0.7, 0.3, 1] as const;
