import { type StyleProp, View, type ViewStyle } from 'react-native';
import { setingStyles } from './setingStyles';
import { Text } from './Text';
import { ThemedButton } from './ThemedButton';
import { Ink, StyleSheet, s } from './theme';

interface RetryNoticeProps {
  text?: string;
  onRetry(): unknown;
  /** The text's colour, for a dark page. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Stands in for what could not be loaded, and offers another try. */
export function RetryNotice({ text = '网络异常，没有加载出来', onRetry, color, style }: RetryNoticeProps) {
  return (
    <View style={[styles.notice, style]}>
      <Text style={[setingStyles.groupTitleAfter, color && { color }]}>{text}</Text>
      <ThemedButton type="secondary" size="small" onPress={() => void onRetry()} textStyle={styles.retry}>
        重试
      </ThemedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: s(12), paddingVertical: s(24) },
  retry: { fontWeight: '600', color: Ink.tint },
});
