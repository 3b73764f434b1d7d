import { isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from './Text';
import { Ink, StyleSheet, s, Type } from './theme';
import { UnionModal } from './UnionModal';

interface DialogProps {
  show: boolean;
  /** Called with false to close. */
  setShow(show: boolean): void;
  icon?: ReactNode;
  title?: ReactNode;
  content?: ReactNode;
  confirm?(): void;
  cancel?(): void;
  confirmText?: string;
  cancelText?: string;
  showConfirm?: boolean;
  showCancel?: boolean;
  onHidden?(): void;
  onDismiss?(): void;
}

/** A small question in the middle of the screen. Only its buttons and the system's back answer it. */
export function Dialog({ show, setShow, icon, title, confirm, cancel, ...rest }: DialogProps) {
  // Until the dialog has faded out, its buttons can still be pressed: only the first tap is an answer.
  const answer = (then?: () => void) => () => {
    if (!show) return;
    setShow(false);
    then?.();
  };
  return (
    <UnionModal
      {...rest}
      title={title}
      type="center"
      visible={show}
      onOverlayClose={false}
      onClose={answer()}
      onCancel={answer(cancel)}
      onConfirm={answer(confirm)}
      header={
        icon || title ? (
          <View style={styles.header}>
            {icon}
            {isValidElement(title)
              ? title
              : !!title && (
                  <Text role="heading" style={styles.title}>
                    {title}
                  </Text>
                )}
          </View>
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    gap: s(16),
    paddingTop: s(24),
    paddingHorizontal: s(20),
    paddingBottom: s(4),
  },
  title: { ...Type.title, fontWeight: '600', textAlign: 'center', color: Ink.strong },
});
