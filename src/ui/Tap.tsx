import type { ReactNode } from 'react';
import { Platform, Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { inBrowser } from './inBrowser';

export interface TapProps
  extends Omit<PressableProps, 'children' | 'style' | 'aria-label' | 'accessibilityValue'> {
  /** What a screen reader says, and what tests press. */
  label: string;
  /** What else a row or a card shows, such as its figures. Screen readers say the label alone otherwise. */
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
export function Tap({ label, details, style, role = 'button', hitSlop, children, ...props }: TapProps) {
  const isOff = props['aria-disabled'] ?? props.disabled;
  const isOn = props['aria-pressed'] ?? props['aria-current'];
  const shown = details?.filter(Boolean).join('，') || undefined;
  return (
    <Pressable
      // Phones know neither "pressed" nor "current", and browsers no selected button.
      accessibilityState={isOn === undefined ? undefined : { selected: !!isOn }}
      {...props}
      ref={inBrowser({ 'aria-disabled': isOff, 'aria-description': shown })}
      role={role}
      aria-label={label}
      accessibilityValue={shown === undefined ? undefined : { text: shown }}
      hitSlop={hitSlop}
      style={({ pressed }) => [pressed && { opacity: 0.7 }, style]}
    >
      {Platform.OS === 'web' && !!hitSlop && <View style={reach(hitSlop)} />}
      {children}
    </Pressable>
  );
}

/** Browsers don't know `hitSlop`: an empty view beyond the edges takes the taps there. */
function reach(slop: NonNullable<TapProps['hitSlop']>): ViewStyle {
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof slop === 'number' ? { top: slop, right: slop, bottom: slop, left: slop } : slop;
  return { position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left };
}
