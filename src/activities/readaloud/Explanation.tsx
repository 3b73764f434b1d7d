import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { Cover } from '@/ui/Cover';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';

interface ExplanationProps {
  title: string;
  titleColor?: string;
  /** What it means. */
  text?: string;
  /** Says the title. Without it a tap on the card closes it, too. */
  onSay?(): void;
  /** Between title and text. */
  children?: ReactNode;
  onClose(): void;
}

/** A dark card over a page that explains a word or a phrase of its sentence. */
export function Explanation({
  title,
  titleColor = Ink.onColor,
  text,
  onSay,
  children,
  onClose,
}: ExplanationProps) {
  return (
    <Cover label={title} onClose={onClose} style={styles.page}>
      <Pressable role="button" aria-label="关闭解释" onPress={onClose} style={StyleSheet.absoluteFill} />
      <Tap label={onSay ? '播放读音' : title} onPress={onSay ?? onClose} style={styles.card}>
        <Text role="heading" style={[styles.title, { color: titleColor }]}>
          {title}
        </Text>
        {children}
        {!!text && <Text style={styles.text}>{text}</Text>}
      </Tap>
    </Cover>
  );
}

const styles = StyleSheet.create({
  page: {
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
  title: { ...Type.display, fontWeight: '600', textAlign: 'center' },
  text: { ...Type.lead, color: Ink.onColor, textAlign: 'center' },
});
