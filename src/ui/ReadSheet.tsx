import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { StyleSheet, s } from './theme';
import { UnionModal } from './UnionModal';

export interface ReadSheetProps {
  show: boolean;
  title?: string;
  onClose(): void;
  children?: ReactNode;
}

/** A sheet to read, hear or watch something in, and to close again. */
export function ReadSheet({ show, title, onClose, children }: ReadSheetProps) {
  const { height } = useWindowDimensions();
  return (
    <UnionModal
      visible={show}
      onClose={onClose}
      title={title}
      showClose
      showCancel={false}
      showConfirm={false}
      maxHeight={height * 0.88}
      childrenStyle={styles.body}
    >
      {children}
    </UnionModal>
  );
}

const styles = StyleSheet.create({ body: { padding: s(20), paddingBottom: s(32) } });
