import type { ReactNode } from 'react';
import { StyleSheet } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';

interface DarkDialogProps {
  show: boolean;
  setShow(show: boolean): void;
  /** Names it to a screen reader. */
  title?: string;
  children: ReactNode;
}

/** Puts cards alone on the dark screen. */
export const DarkDialog = ({ show, setShow, title, children }: DarkDialogProps) => (
  <UnionModal
    type="center"
    visible={show}
    title={title}
    onClose={() => setShow(false)}
    header={null}
    footer={null}
    overlayStyle={styles.backdrop}
    wrapStyle={styles.stage}
  >
    {children}
  </UnionModal>
);

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.85)' },
  stage: { width: '100%', maxWidth: '100%', backgroundColor: 'transparent', overflow: 'visible' },
});
