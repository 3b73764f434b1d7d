import { View } from 'react-native';
import { Pending } from '@/ui/Pending';
import { Header } from '@/ui/page';
import { RetryNotice } from '@/ui/RetryNotice';
import { Ground, StyleSheet } from '@/ui/theme';

interface GuidePendingProps {
  failed: boolean;
  onRetry(): void;
}

/** In place of the study guide until its list of articles is there. */
export const GuidePending = ({ failed, onRetry }: GuidePendingProps) => (
  <View style={styles.page}>
    <Header title="学习指南" />
    {failed ? <RetryNotice text="加载失败，请稍后重试" onRetry={onRetry} /> : <Pending onRetry={onRetry} />}
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Ground.page } });
