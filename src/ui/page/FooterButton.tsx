import { ThemedButton, type ThemedButtonProps } from '../ThemedButton';
import { StyleSheet, s } from '../theme';

/** A page's own button: as wide as the footer leaves it room. */
export function FooterButton({ style, ...rest }: ThemedButtonProps) {
  return <ThemedButton size="large" {...rest} style={[styles.button, style]} />;
}

const styles = StyleSheet.create({
  // Three of them share the footer of a narrow phone, and two that of a tablet's third.
  button: { flex: 1, minWidth: 0, maxWidth: s(360), paddingHorizontal: s(12) },
});
