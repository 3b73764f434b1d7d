import { IconFont, type IconFontProps } from './IconFont';
import { Tap, type TapProps } from './Tap';
import { Ink, ms, s } from './theme';

export interface IconTapProps extends Omit<TapProps, 'children'> {
  icon: IconFontProps['name'];
  /** In design units. */
  size?: number;
  color?: string;
}

/** An icon that can be pressed. A finger may miss it by a little. */
export function IconTap({ icon, size = 20, color = Ink.strong, ...tap }: IconTapProps) {
  return (
    <Tap hitSlop={s(10)} {...tap}>
      <IconFont name={icon} size={ms(size)} color={color} />
    </Tap>
  );
}
