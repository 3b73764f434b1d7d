import { View } from 'react-native';
import { router } from '@/base/router';
import { Picture } from '@/ui/Picture';
import { ThemedButton } from '@/ui/ThemedButton';
import { StyleSheet, s } from '@/ui/theme';
import type { PlanTabKind } from './PlanTab';

const INVITATIONS = {
  study: { picture: 'study.png', label: '开始学习规划', route: '/studyGuide/1' },
  word: { picture: 'word.png', label: '选择单词书', route: '/wordPlan/1' },
} as const;

/** What a tab shows to a pupil without plans. */
export function Welcome({ type = 'study' }: { type?: PlanTabKind }) {
  const { picture, label, route } = INVITATIONS[type];
  return (
    <View style={styles.page}>
      <Picture path="assets/guide/guide-bg.jpg" contentFit="cover" style={styles.ground} />
      <Picture path={`assets/guide/guide-${picture}`} style={styles.picture} />
      <ThemedButton size="large" onPress={() => router.navigate(route)} style={styles.button}>
        {label}
      </ThemedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: s(24), overflow: 'hidden' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, aspectRatio: 375 / 813 },
  picture: { width: s(300), height: s(414), flexShrink: 1 },
  button: { marginTop: s(64), minWidth: s(200) },
});
