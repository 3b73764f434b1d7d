import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { setingStyles } from './setingStyles';
import { ThemedButton } from './ThemedButton';
import { Colors, StyleSheet, s } from './theme';

/** In place of what could not be loaded. */
export function RetryNotice({ onRetry, style }: { onRetry(): unknown; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.notice, style]}>
      <Text style={setingStyles.groupTitleAfter}>网络异常，没有加载出来</Text>
      <ThemedButton type="secondary" size="small" onPress={() => void onRetry()} textStyle={styles.retry}>
        重试
      </ThemedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: s(12), paddingVertical: s(24) },
  retry: { fontWeight: '600', color: Colors.light.tint },
});
