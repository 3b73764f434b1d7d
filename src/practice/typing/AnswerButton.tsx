import { type StyleProp, View, type ViewStyle } from 'react-native';
import { isTablet } from '@/base/device';
import { IconFont, type IconName } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { StyleSheet, s } from '@/ui/theme';
import { PressableScale, type PressableScaleProps } from './PressableScale';
import { useSettled } from './useSettled';

export interface AnswerButtonProps extends Pick<PressableScaleProps, 'scaleTo' | 'accessibilityHint'> {
  label: string;
  onPress?(): void;
  icon?: IconName;
  disabled?: boolean;
  /** The one that leads on. */
  primary?: boolean;
  /** Without a ground of its own. */
  plain?: boolean;
  highlighted?: boolean;
  muted?: boolean;
  style?: StyleProp<ViewStyle>;
  /** What all of the button's sizes are multiplied by. */
  scale?: number;
  labelSize?: number;
  iconAfterLabel?: boolean;
  /** Under the icon in place of beside it. */
  stacked?: boolean;
  mirrorIcon?: boolean;
  /** How a tool looks while it has nothing to do: one that edits the text, or one that moves in it. */
  disabledAppearance?: 'editing' | 'movement';
}

/** The scale of buttons and labels: tablets are held further away, and on narrow phones all must fit in one row. */
export const UNIT = isTablet ? 1.25 : Math.min(1, s(1));

/** A button around an answer that is typed or written: previous, hint, sound, tools, submit, next. */
export function AnswerButton({
  label,
  icon,
  scale = UNIT,
  labelSize = 14,
  style,
  ...look
}: AnswerButtonProps) {
  const { disabled = false, primary = false } = look;
  const isSettled = useSettled(primary ? label : '');
  const isOff = disabled || !isSettled;
  const color = inkOf(look);
  const parts = [
    icon && (
      <View key="icon" style={look.mirrorIcon && styles.mirrored}>
        <IconFont name={icon} size={Math.round(16 * scale)} color={color} />
      </View>
    ),
    <Text
      key="label"
      numberOfLines={1}
      adjustsFontSizeToFit
      style={[styles.label, { color, fontSize: Math.round(labelSize * scale) }]}
    >
      {label}
    </Text>,
  ];
  return (
    <PressableScale
      scaleTo={look.scaleTo ?? 0.96}
      aria-label={label}
      aria-disabled={isOff}
      aria-pressed={look.highlighted}
      // Phones know no pressed button.
      aria-selected={look.highlighted}
      accessibilityHint={look.accessibilityHint}
      disabled={isOff}
      onPress={look.onPress}
      style={[
        styles.button,
        scale !== 1 && {
          minHeight: Math.round(44 * scale),
          borderRadius: 9 * scale,
          paddingHorizontal: 8 * scale,
        },
        { backgroundColor: groundOf(look) },
        style,
      ]}
      pressedStyle={styles.pressed}
    >
      <View style={[styles.row, look.stacked && styles.stacked, { gap: (look.stacked ? 1 : 5) * scale }]}>
        {look.iconAfterLabel ? parts.toReversed() : parts}
      </View>
    </PressableScale>
  );
}

type Look = Pick<
  AnswerButtonProps,
  'disabled' | 'disabledAppearance' | 'muted' | 'primary' | 'highlighted' | 'plain'
>;

function inkOf({ disabled, disabledAppearance, muted, primary, highlighted }: Look) {
  if (disabled) return disabledAppearance === 'editing' ? '#61736A' : '#75857C';
  if (muted) return '#75857C';
  if (primary) return '#FFFFFF';
  return highlighted ? '#278451' : '#17613B';
}

function groundOf({ disabled, disabledAppearance, primary, plain, highlighted }: Look) {
  if (disabled && disabledAppearance) return disabledAppearance === 'editing' ? '#E9EFEB' : '#F2F5F3';
  if (disabled && !plain) return '#E5ECE7';
  if (highlighted) return '#E7F5EC';
  if (plain) return 'transparent';
  return primary ? '#208751' : '#F2F6F3';
}

const styles = StyleSheet.create({
  button: {
    // In a narrow window of a tablet a row of them is wider than the page.
    flexShrink: 1,
    maxWidth: '100%',
    minHeight: 44,
    justifyContent: 'center',
    borderRadius: 10,
    paddingHorizontal: 8,
  },
  pressed: { backgroundColor: '#DCECE2' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  stacked: { flexDirection: 'column' },
  label: { flexShrink: 1, fontWeight: '600', textAlign: 'center' },
  mirrored: { transform: [{ scaleX: -1 }] },
});
