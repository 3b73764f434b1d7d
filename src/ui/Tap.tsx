import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { sayDisabled } from './sayDisabled';

export interface TapProps extends Omit<PressableProps, 'children' | 'style' | 'aria-label'> {
  /** What a screen reader says, and what tests press. */
  label: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Anything that can be pressed and isn't a `ThemedButton`: a row, a card, an option. It fades while it is held, unless
 * its style has an opacity of its own. For an icon alone there is `IconTap`.
 */
export function Tap({ label, style, role = 'button', ...props }: TapProps) {
  const isOff = props['aria-disabled'];
  return (
    <Pressable
      {...props}
      ref={isOff == null ? undefined : sayDisabled(isOff)}
      role={role}
      aria-label={label}
      style={({ pressed }) => [pressed && { opacity: 0.7 }, style]}
    />
  );
}
