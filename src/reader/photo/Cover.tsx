import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { backButton } from '@/platform/backButton';
import { Ground, StyleSheet } from '@/ui/theme';

interface CoverProps {
  label: string;
  /** The system's "back" closes what lies over the page, and not the page. */
  onClose(): void;
  children: ReactNode;
}

/** Covers the whole page, which stays as it is underneath. */
export function Cover({ label, onClose, children }: CoverProps) {
  const close = useEffectEvent(onClose);
  useEffect(() => backButton.closes(() => close()), []);
  return (
    <View role="dialog" aria-label={label} aria-modal style={styles.cover}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: Ground.page },
});
