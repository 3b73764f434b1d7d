import { View } from 'react-native';
import { Dialog } from '@/ui/Dialog';
import { IconFont, type IconName } from '@/ui/IconFont';
import { Colors, Ink, ms, StyleSheet, s } from '@/ui/theme';

interface CallDialogProps {
  show: boolean;
  icon?: IconName;
  title?: string;
  content: string;
  /** Without it the pupil can only confirm. */
  onCancel?(): void;
  onConfirm(): void;
}

/** A question or a notice over a call. */
export function CallDialog({ icon = 'phone-close', onCancel, onConfirm, ...rest }: CallDialogProps) {
  return (
    <Dialog
      {...rest}
      icon={
        <View style={[styles.icon, icon === 'point' && styles.warning]}>
          <IconFont name={icon} size={ms(26)} color={Ink.onColor} />
        </View>
      }
      // Also for the system's "back".
      setShow={onCancel ?? onConfirm}
      showCancel={!!onCancel}
      confirmText="确认"
      confirm={onCancel && onConfirm}
    />
  );
}

const styles = StyleSheet.create({
  icon: {
    width: s(56),
    height: s(56),
    borderRadius: s(28),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.light.red,
  },
  warning: { backgroundColor: Colors.light.gold },
});
