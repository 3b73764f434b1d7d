export interface CanvasProgressProps {
  /** Seconds in which the ring fills, once. */
  duration: number;
  /** Design units. */
  strokeWidth?: number;
  /** Design units, to the middle of the stroke. */
  radius?: number;
  /** Design units; the ring's own size unless told. */
  outerSize?: number;
  /** `RING_COLORS` unless told. */
  colors?: { top: string; bottom: string };
  onComplete?(): void;
}

/** The ring fills from the top, clockwise. */
export const RING_COLORS = { top: '#16D0AE', bottom: '#3BC97C' } as const;
