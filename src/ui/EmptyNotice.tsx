import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Picture } from './Picture';
import { Text } from './Text';
import { Ink, StyleSheet, s, Type } from './theme';

interface EmptyNoticeProps {
  /** Why there is nothing, or what to do about it. */
  text: string;
  /** Rilo reads, speaks, has made a plan, or waits for figures. */
  picture?: 'favorite' | 'oral_bg' | 'plan-exist' | 'report';
  /** The text's colour, for a dark page. */
  color?: string;
  /** A button that leads on. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Stands in the middle of a page or list that has nothing to show yet. */
export function EmptyNotice({ text, picture = 'favorite', color = Ink.soft, ...props }: EmptyNoticeProps) {
  return (
    <View style={[styles.notice, props.style]}>
      <Picture path={`assets/empty/${picture}.png`} style={styles.picture} />
      <Text style={[styles.text, { color }]}>{text}</Text>
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: s(16), padding: s(24) },
  picture: { width: s(180), height: s(150), flexShrink: 1 },
  text: { ...Type.body, textAlign: 'center' },
});
