import type { ReactNode } from 'react';
import { View } from 'react-native';
import { IconFont, type IconFontProps } from './IconFont';
import { Tap, type TapProps } from './Tap';
import { Text } from './Text';
import { Ink, ms, StyleSheet, s, Type } from './theme';

interface CaptionTapProps extends Omit<TapProps, 'children'> {
  icon: IconFontProps['name'];
  /** What stands under the icon: the label unless told; nothing when empty. */
  caption?: string;
  color?: string;
  /** Whether the icon points the other way. */
  isMirrored?: boolean;
  /** Lies over the icon. */
  children?: ReactNode;
}

/** An icon that can be pressed, with a word under it. Without `onPress` it is off. */
export function CaptionTap({
  label,
  icon,
  caption = label,
  color = Ink.soft,
  isMirrored = false,
  style,
  children,
  ...tap
}: CaptionTapProps) {
  const isOff = !tap.onPress;
  return (
    <Tap
      label={label}
      aria-disabled={isOff}
      disabled={isOff}
      {...tap}
      style={[styles.box, isOff && styles.off, style]}
    >
      <View style={styles.icon}>
        <IconFont name={icon} size={ms(24)} color={color} style={isMirrored && styles.mirrored} />
        {children}
      </View>
      {!!caption && (
        <Text numberOfLines={1} style={[styles.caption, { color }]}>
          {caption}
        </Text>
      )}
    </Tap>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', gap: s(4) },
  off: { opacity: 0.35 },
  mirrored: { transform: [{ scaleX: -1 }] },
  icon: { width: ms(32), height: ms(28), alignItems: 'center', justifyContent: 'center' },
  caption: { ...Type.tiny, fontVariant: ['tabular-nums'] },
});
