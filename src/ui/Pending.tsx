import { type StyleProp, View, type ViewStyle } from 'react-native';
import { RetryNotice } from './RetryNotice';
import { Spinner } from './Spinner';
import { StyleSheet, s } from './theme';
import { useLongWait } from './useLongWait';

export interface PendingProps {
  /** Whether the loading has failed. */
  failed?: boolean;
  /** What the page says then, when there is more to say than that the network fails. */
  failure?: string;
  onRetry(): unknown;
  /** The text's colour, for a dark page. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Stands in for a part of a page that is loading or that did not load. */
export function Pending({ failed = false, failure, onRetry, color, style }: PendingProps) {
  const isLong = useLongWait();
  if (failed) return <RetryNotice text={failure} onRetry={onRetry} color={color} style={style} />;
  return (
    <View role="status" aria-label="加载中" style={[styles.spinner, style]}>
      {isLong && <Spinner />}
    </View>
  );
}

const styles = StyleSheet.create({ spinner: { paddingVertical: s(24) } });
