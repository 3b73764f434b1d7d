import { buildGradientStops, type GradientDirection, getCoords } from './gradient';
import { drawingOf, IconFont, type IconFontProps } from './IconFont';
import { Canvas } from './icons/Canvas';
import { BOX } from './icons/drawing';

interface GradientIconProps extends Omit<IconFontProps, 'color'> {
  /** Colours such as "#fabf2b 78%"; a single one colours the icon plainly. */
  colors?: readonly string[];
  direction?: GradientDirection;
}

export function GradientIcon({ name, colors = [], direction = 'right', ...rest }: GradientIconProps) {
  const drawing = drawingOf(name);
  if (!drawing || colors.length < 2) return <IconFont name={name} color={colors[0]} {...rest} />;
  const { x1, y1, x2, y2 } = getCoords(direction);
  const at = (percent: string) => (Number.parseFloat(percent) / 100) * (drawing.box ?? BOX);
  const line = { x1: at(x1), y1: at(y1), x2: at(x2), y2: at(y2) };
  return <Canvas drawing={drawing} gradient={{ line, stops: buildGradientStops(colors) }} {...rest} />;
}
