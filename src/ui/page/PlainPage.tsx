import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Ground, StyleSheet } from '../theme';
import { Header, type HeaderProps } from './Header';

interface PlainPageProps extends HeaderProps {
  /** What the page is filled with. */
  ground?: string;
  children: ReactNode;
}

/** A header, and below it whatever the page shows. */
export const PlainPage = ({ ground = Ground.page, children, ...header }: PlainPageProps) => (
  <View style={[styles.page, { backgroundColor: ground }]}>
    <Header {...header} />
    {children}
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
