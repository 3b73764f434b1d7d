import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { sayDisabled } from './sayDisabled';

export interface TapProps
  extends Omit<PressableProps, 'children' | 'style' | 'aria-label' | 'aria-valuetext'> {
  /** What a screen reader says, and what tests press. */
  label: string;
  /** What else a row or a card shows, such as its figures. Phones say the label alone otherwise. */
  details?: readonly (string | false | null | undefined)[];
  /** Whether a button that stays pressed is on. */
  'aria-pressed'?: boolean;
  /** Whether it is the one at hand among several. */
  'aria-current'?: boolean | 'page';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Anything that can be pressed and isn't a `ThemedButton`: a row, a card, an option. It fades while it is held, unless
 * its style has an opacity of its own. For an icon alone there is `IconTap`.
 */
export function Tap({ label, details, style, role = 'button', ...props }: TapProps) {
  const isOff = props['aria-disabled'];
  const isOn = props['aria-pressed'] ?? props['aria-current'];
  return (
    <Pressable
      // Phones know neither "pressed" nor "current", and browsers no selected button.
      aria-selected={isOn === undefined ? undefined : !!isOn}
      {...props}
      ref={isOff == null ? undefined : sayDisabled(isOff)}
      role={role}
      aria-label={label}
      aria-valuetext={details?.filter(Boolean).join('，') || undefined}
      style={({ pressed }) => [pressed && { opacity: 0.7 }, style]}
    />
  );
}
