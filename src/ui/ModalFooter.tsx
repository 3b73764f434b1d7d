import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemedButton } from './ThemedButton';
import { column, Ink, StyleSheet, s } from './theme';
import type { UnionModalProps } from './UnionModal';

export function ModalFooter({ type = 'bottom', footer, footerSize = 'medium', ...props }: UnionModalProps) {
  const { bottom } = useSafeAreaInsets();
  const { showCancel = true, showConfirm = true } = props;
  if (footer !== undefined) return footer;
  if (!showCancel && !showConfirm) return null;
  const sheet = type === 'bottom';
  const half = sheet && showCancel && showConfirm && styles.half;
  return (
    <View
      style={[
        props.footerHairline && styles.hairline,
        { paddingBottom: sheet ? Math.max(bottom, s(12)) : s(20) },
      ]}
    >
      <View style={[styles.buttons, sheet && column]}>
        {showCancel && (
          <ThemedButton
            type="secondary"
            size={footerSize}
            disabled={props.cancelDisabled}
            onPress={() => (props.onCancel ?? props.onClose)?.()}
            style={[half, props.cancelButtonStyle]}
            textStyle={props.cancelTextStyle}
          >
            {props.cancelText ?? '取消'}
          </ThemedButton>
        )}
        {showConfirm && (
          <ThemedButton
            size={footerSize}
            disabled={props.confirmDisabled}
            gradientBackground={props.confirmButtonGradient}
            onPress={() => (props.onConfirm ?? props.onClose)?.()}
            style={[half, props.confirmButtonStyle]}
            textStyle={props.confirmTextStyle}
          >
            {props.confirmText ?? '确定'}
          </ThemedButton>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    // Large text makes some too long to stand side by side.
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: s(16),
    paddingHorizontal: s(20),
    paddingTop: s(12),
  },
  hairline: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Ink.line,
  },
  half: { flex: 1, maxWidth: '100%' },
});
