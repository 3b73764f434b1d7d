import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Ground, Radius, StyleSheet, s } from '@/ui/theme';

interface BookCoverProps {
  path?: string;
  /** In design units. */
  width: number;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** The picture of a book, or its empty shape. */
export function BookCover({ path, width, children }: BookCoverProps) {
  return (
    <View style={[styles.cover, { width: s(width) }]}>
      <Picture path={path} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    aspectRatio: 3 / 4,
    borderRadius: s(Radius.small),
    overflow: 'hidden',
    backgroundColor: Ground.pale,
  },
});
