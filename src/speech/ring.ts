import { s } from '@/ui/theme';
import type { CanvasProgressProps } from './CanvasProgress.types';

/** The measures of a progress ring on this screen. */
export function ringOf({ strokeWidth = 16, radius = 80, outerSize }: CanvasProgressProps) {
  const [stroke, r] = [s(strokeWidth), s(radius)];
  const size = outerSize ? s(outerSize) : 2 * r + stroke;
  const length = 2 * Math.PI * r;
  const path = {
    // From the top, clockwise, in two halves: an arc can't end where it began.
    d: `M${size / 2} ${size / 2 - r}a${r} ${r} 0 0 1 0 ${2 * r}a${r} ${r} 0 0 1 0 ${-2 * r}`,
    fill: 'none',
    strokeWidth: stroke,
    strokeLinecap: 'round',
    strokeDasharray: length,
  } as const;
  return { size, length, path };
}
