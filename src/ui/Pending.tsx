import { useEffect, useState } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { RetryNotice } from './RetryNotice';
import { Colors, StyleSheet, s } from './theme';

interface PendingProps {
  /** It did not come. */
  failed?: boolean;
  onRetry(): unknown;
  style?: StyleProp<ViewStyle>;
}

/** Nobody needs to see a wait this short, in ms. */
const UNNOTICED = 400;

/** In place of something that a page loads. */
export function Pending({ failed = false, onRetry, style }: PendingProps) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), UNNOTICED);
    return () => clearTimeout(timer);
  }, []);
  if (failed) return <RetryNotice onRetry={onRetry} style={style} />;
  return (
    <View role="status" aria-label="加载中" style={[styles.spinner, style]}>
      {isLong && <ActivityIndicator color={Colors.light.tint} />}
    </View>
  );
}

const styles = StyleSheet.create({ spinner: { paddingVertical: s(24) } });
