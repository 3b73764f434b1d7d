import type { ViewProps } from 'react-native';
import { Canvas } from './icons/Canvas';
import type { Drawing } from './icons/drawing';
import { drawings, type IconName } from './icons/drawings';

export type { IconName };

export interface IconFontProps extends ViewProps {
  /** Names that come from the maker's files may be unknown; they draw nothing. */
  name?: IconName | (string & {});
  size: number;
  color?: string;
}

const seen = new Map<string, Drawing>();

/** The drawing of a name, made when it is first asked for. */
export function drawingOf(name?: string): Drawing | undefined {
  if (!name || !Object.hasOwn(drawings, name)) return undefined;
  const drawing = seen.get(name) ?? drawings[name as IconName]();
  seen.set(name, drawing);
  return drawing;
}

/** A small pictogram. It is decoration, and silent to a screen reader, unless it has a label of its own. */
export function IconFont({ name, ...rest }: IconFontProps) {
  const drawing = drawingOf(name);
  return drawing ? <Canvas drawing={drawing} {...rest} /> : null;
}

export function IconPrinter({
  size = 24,
  ...rest
}: Omit<IconFontProps, 'name' | 'size'> & { size?: number }) {
  return <IconFont name="printer" size={size} {...rest} />;
}
