import type { ViewProps } from 'react-native';
import type { GradientStop } from '../gradient';
import type { Drawing } from './drawing';

export interface CanvasProps extends ViewProps {
  drawing: Drawing;
  size: number;
  /** Without one the drawing shows its own colour. */
  color?: string;
  /** Takes the colour's place; the line is in units of the drawing's box. */
  gradient?: { line: { x1: number; y1: number; x2: number; y2: number }; stops: GradientStop[] };
}
