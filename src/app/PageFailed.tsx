import { Text, View } from 'react-native';
import { Header } from '@/ui/page';
import { ThemedButton } from '@/ui/ThemedButton';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';
import { hasWayBack } from './wayBack';

/** In place of a page whose code did not arrive or that broke while drawing. */
export function PageFailed({ onRetry }: { onRetry(): void }) {
  return (
    <View style={styles.page}>
      <Header showBackButton={hasWayBack()} hairline={false} />
      <View style={styles.middle}>
        <Text style={styles.text}>页面没有打开，请检查网络后重试</Text>
        <ThemedButton onPress={onRetry}>重试</ThemedButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: s(20), paddingBottom: s(80) },
  text: { fontSize: ms(15), lineHeight: ms(22), color: hexAlpha(Colors.light.text, 0.6) },
});
