import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DUO_MODEL_ID, isIos } from '@/base/device';
import { device } from '@/platform/device';
import { Picture } from '@/ui/Picture';
import { Header, useDuoOuterScreen } from '@/ui/page';
import { Text } from '@/ui/Text';
import { ThemedButton } from '@/ui/ThemedButton';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';

interface PicReadTipsPageProps {
  /** Whether every sentence has its picture. */
  isReady: boolean;
  onStart(): void;
}

const isDuo = isIos && device.modelId === DUO_MODEL_ID;

/** Invites to read a story in pictures. */
export function PicReadTipsPage({ isReady, onStart }: PicReadTipsPageProps) {
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const isLow = useDuoOuterScreen();
  const below = isLow ? Math.max(bottom + s(12), 0.06 * height) : s(width > height ? 24 : 65);
  return (
    <View style={styles.page}>
      <Picture
        path="assets/action/pic_read/picReadBg.png"
        contentFit="cover"
        contentPosition={isDuo ? 'top' : 'center'}
        style={styles.picture}
      />
      <Header transparent hairline={false} showBackSolid />
      <View style={[styles.invitation, { paddingBottom: below }]}>
        <ThemedButton
          disabled={!isReady}
          gradientBackground={['#fff']}
          onPress={onStart}
          style={styles.start}
          textStyle={styles.startText}
        >
          {isReady ? '开始朗读' : '加载中...'}
        </ThemedButton>
        <View style={styles.rule} />
        <Text style={styles.motto}>每一次勇敢的开口，每一个新奇的阅读，都是你们成长路上的璀璨星光。</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', backgroundColor: '#30364A' },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  invitation: { alignItems: 'center', gap: s(16), paddingHorizontal: s(32) },
  start: { width: s(200), height: s(48) },
  startText: { ...Type.title, fontWeight: '600', color: Ink.tint },
  rule: { width: s(240), borderTopWidth: 1, borderStyle: 'dashed', borderColor: 'rgba(255, 255, 255, 0.7)' },
  motto: { ...Type.label, maxWidth: s(300), textAlign: 'center', color: Ink.onColor },
});
