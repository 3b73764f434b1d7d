export type GradientDirection = 'right' | 'left' | 'top' | 'bottom' | 'tl' | 'tr' | 'bl' | 'br';

export interface GradientStop {
  color: string;
  /** 0 to 1 */
  offset: number;
  /** 0 to 1 */
  opacity: number;
}

/** The points where the first and the last colour lie, in percent of the box. */
interface GradientLine {
  x1: string;
  y1: string;
  x2: string;
  y2: string;
}

/** Reads colours such as "#16D0AE", "#fff 37%" or "rgba(0,0,0,.2) 50%"; without positions they lie evenly. */
export function buildGradientStops(colors: readonly string[]): GradientStop[] {
  return colors.map((entry, i) => {
    const [, before, percent] = /^(.*?)(-?\d+\.?\d*|-?\.\d+)%$/s.exec(entry.trim()) ?? [];
    const color = (before ?? entry).trim() || '#000';
    const offset = percent ? Math.min(1, Math.max(0, Number(percent) / 100)) : i / (colors.length - 1 || 1);
    const channels = /rgba?\(([^)]*)\)/.exec(color)?.[1]?.split(',').map(Number);
    if (!channels) return { color, offset, opacity: 1 };
    return { color: `rgb(${channels.slice(0, 3).join(',')})`, offset, opacity: channels[3] ?? 1 };
  });
}

const SIDES: Record<GradientDirection, string> = {
  right: 'right',
  left: 'left',
  top: 'top',
  bottom: 'bottom',
  tl: 'top left',
  tr: 'top right',
  bl: 'bottom left',
  br: 'bottom right',
};

const sideOf = (direction: string) => SIDES[direction as GradientDirection] ?? SIDES.right;

/** The line of a named direction; an unknown one runs to the right. */
export function getCoords(direction: string): GradientLine {
  const side = sideOf(direction);
  const [x1, x2] = side.includes('left')
    ? ['100%', '0%']
    : side.includes('right')
      ? ['0%', '100%']
      : ['0%', '0%'];
  const [y1, y2] = side.includes('top')
    ? ['100%', '0%']
    : side.includes('bottom')
      ? ['0%', '100%']
      : ['0%', '0%'];
  return { x1, y1, x2, y2 };
}

/** The line through the middle of the box at an angle: 0 points up, 90 to the right. It ends at the box's edges. */
export function getCssAngleGradientLine(angle: number): GradientLine {
  if (!Number.isFinite(angle)) return getCoords('top');
  const radians = (angle * Math.PI) / 180;
  const [x, y] = [Math.sin(radians), -Math.cos(radians)];
  const reach = 0.5 / Math.max(Math.abs(x), Math.abs(y));
  const percent = (fraction: number) => `${Math.round(fraction * 10000) / 100}%`;
  return {
    x1: percent(0.5 - reach * x),
    y1: percent(0.5 - reach * y),
    x2: percent(0.5 + reach * x),
    y2: percent(0.5 + reach * y),
  };
}

/**
 * The text of `backgroundImage`, which phones and browsers draw by themselves, at any size.
 * `towards` is a named direction or an angle in degrees.
 */
export function linearGradient(colors: readonly string[], towards: string | number = 'right'): string {
  const stops = buildGradientStops(colors.length === 1 ? [...colors, ...colors] : colors).map(
    ({ color, offset, opacity }) =>
      `${color.replace(/^rgb\((.*)\)$/, `rgba($1,${opacity})`)} ${Math.round(offset * 10000) / 100}%`,
  );
  const line = typeof towards === 'number' ? `${towards}deg` : `to ${sideOf(towards)}`;
  return `linear-gradient(${line}, ${stops.join(', ')})`;
}
