import { ThemedButton, type ThemedButtonProps } from '../ThemedButton';
import { StyleSheet, s } from '../theme';

/** A page's own button: as wide as the footer leaves it room. */
export function FooterButton({ style, ...rest }: ThemedButtonProps) {
  return <ThemedButton size="large" {...rest} style={[styles.button, style]} />;
}

const styles = StyleSheet.create({ button: { flex: 1, maxWidth: s(360) } });
