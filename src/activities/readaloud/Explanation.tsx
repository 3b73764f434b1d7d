import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';

interface ExplanationProps {
  title: string;
  children?: ReactNode;
  onClose(): void;
}

/** A dark card over a page that explains a word or a phrase of its sentence. A tap anywhere closes it. */
export const Explanation = ({ title, children, onClose }: ExplanationProps) => (
  <Pressable role="button" aria-label="关闭解释" onPress={onClose} style={styles.page}>
    <View role="dialog" aria-label={title} style={styles.card}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  </Pressable>
);

export const explanationText = { ...Type.lead, color: Ink.onColor, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    zIndex: 20,
    alignItems: 'center',
    justifyContent: 'center',
    padding: s(24),
    backgroundColor: 'rgba(17, 24, 28, 0.4)',
  },
  card: {
    minWidth: s(220),
    maxWidth: s(420),
    alignItems: 'center',
    gap: s(12),
    padding: s(24),
    borderRadius: s(Radius.big),
    backgroundColor: 'rgba(17, 24, 28, 0.92)',
  },
  title: { ...Type.display, fontWeight: '600', color: Ink.onColor, textAlign: 'center' },
});
