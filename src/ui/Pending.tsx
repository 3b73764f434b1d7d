import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { RetryNotice } from './RetryNotice';
import { Colors, StyleSheet, s } from './theme';
import { useLongWait } from './useLongWait';

interface PendingProps {
  /** It did not come. */
  failed?: boolean;
  onRetry(): unknown;
  style?: StyleProp<ViewStyle>;
}

/** In place of something that a page loads. */
export function Pending({ failed = false, onRetry, style }: PendingProps) {
  const isLong = useLongWait();
  if (failed) return <RetryNotice onRetry={onRetry} style={style} />;
  return (
    <View role="status" aria-label="加载中" style={[styles.spinner, style]}>
      {isLong && <ActivityIndicator color={Colors.light.tint} />}
    </View>
  );
}

const styles = StyleSheet.create({ spinner: { paddingVertical: s(24) } });
