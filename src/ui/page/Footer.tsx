import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors, column, Ground, hexAlpha, StyleSheet, s } from '../theme';

export interface FooterProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  hairline?: boolean;
}

/** The bar at the bottom of a page, usually with its buttons: on a tablet they are as wide as a column of text. */
export function Footer({ children, style, hairline = false }: FooterProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      style={[styles.footer, { paddingBottom: Math.max(bottom, s(8)) }, hairline && styles.hairline, style]}
    >
      <View style={styles.row}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    paddingHorizontal: s(20),
    paddingTop: s(8),
    backgroundColor: Ground.page,
    pointerEvents: 'box-none',
  },
  row: {
    ...column,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(16),
    // The column within its margins.
    maxWidth: s(520),
    pointerEvents: 'box-none',
  },
  hairline: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: hexAlpha(Colors.light.text, 0.2) },
});
