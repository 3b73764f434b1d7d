import { View } from 'react-native';
import { hasWayBack } from '@/base/router';
import { PlainPage } from '@/ui/page';
import { RetryNotice } from '@/ui/RetryNotice';
import { StyleSheet, s } from '@/ui/theme';

/** In place of a page whose code did not arrive or that broke while drawing. */
export function PageFailed({ onRetry }: { onRetry(): void }) {
  return (
    <PlainPage showBackButton={hasWayBack()} hairline={false}>
      <View style={styles.middle}>
        <RetryNotice text="页面没有打开，请检查网络后重试" onRetry={onRetry} />
      </View>
    </PlainPage>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', paddingBottom: s(80) },
});
