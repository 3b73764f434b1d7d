export type ShapeTag = 'path' | 'circle' | 'ellipse' | 'line' | 'polygon' | 'polyline' | 'rect';

/** An element of a vector drawing. The colour "currentColor" stands for the icon's own. */
export type Shape = [tag: ShapeTag, attributes: Record<string, string | number>];

export interface Drawing {
  shapes: Shape[];
  /** Side of the square that the shapes are drawn in; 24 when absent. */
  box?: number;
  /** Weight of the lines in units of the box. */
  weight?: number;
}

type Module = { default: Shape[] };

/** Lines only. */
export const lines = (module: Module): Drawing => ({ shapes: module.default });

/** Lines whose shapes are filled; with a list of positions only those. */
export const solid = (module: Module, ...only: number[]): Drawing => ({
  shapes: module.default.map(([tag, attributes], i) =>
    only.length === 0 || only.includes(i)
      ? [tag, { ...attributes, fill: 'currentColor' }]
      : [tag, attributes],
  ),
});

/** The first shape filled, with the rest in white on it. */
export const stamped = (module: Module): Drawing => ({
  shapes: module.default.map(([tag, attributes], i) => [
    tag,
    { ...attributes, ...(i === 0 ? { fill: 'currentColor' } : { stroke: '#fff' }) },
  ]),
});

/** Lines drawn for this app, as path data. */
export const drawn = (...paths: string[]): Drawing => ({ shapes: paths.map((d) => ['path', { d }]) });

/** Turned around the middle, by degrees. */
export const turned = ({ shapes, ...rest }: Drawing, degrees: number): Drawing => ({
  ...rest,
  shapes: shapes.map(([tag, attributes]) => [tag, { ...attributes, transform: `rotate(${degrees} 12 12)` }]),
});

export const BOX = 24;
const WEIGHT = 1.75;
const COLOR = '#666666';

/** All that a canvas needs to draw. */
export function paintedWith(drawing: Drawing, paint = COLOR) {
  const box = drawing.box ?? BOX;
  return {
    viewBox: `0 0 ${box} ${box}`,
    fill: 'none',
    stroke: paint,
    strokeWidth: drawing.weight ?? WEIGHT,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
    shapes: drawing.shapes.map(([tag, attributes]): Shape => {
      const entries = Object.entries(attributes);
      return [
        tag,
        Object.fromEntries(entries.map(([name, value]) => [name, value === 'currentColor' ? paint : value])),
      ];
    }),
  } as const;
}
