import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Ground, StyleSheet } from '../theme';
import { covered } from './covered';
import { Header, type HeaderProps } from './Header';

interface PlainPageProps extends HeaderProps {
  /** What the page is filled with. */
  ground?: string;
  /** Lies over all of the page. */
  cover?: ReactNode;
  children: ReactNode;
}

/** A header, and below it whatever the page shows. */
export const PlainPage = ({ ground = Ground.page, cover, children, ...header }: PlainPageProps) => (
  <View style={[styles.page, { backgroundColor: ground }]}>
    <View {...covered(!!cover)} style={styles.page}>
      <Header {...header} />
      {children}
    </View>
    {cover}
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
