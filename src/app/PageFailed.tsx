import { View } from 'react-native';
import { hasWayBack } from '@/base/router';
import { Header } from '@/ui/page';
import { RetryNotice } from '@/ui/RetryNotice';
import { Ground, StyleSheet, s } from '@/ui/theme';

/** In place of a page whose code did not arrive or that broke while drawing. */
export function PageFailed({ onRetry }: { onRetry(): void }) {
  return (
    <View style={styles.page}>
      <Header showBackButton={hasWayBack()} hairline={false} />
      <View style={styles.middle}>
        <RetryNotice text="页面没有打开，请检查网络后重试" onRetry={onRetry} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.page },
  middle: { flex: 1, justifyContent: 'center', paddingBottom: s(80) },
});
