import { Modal, ScrollView, View } from 'react-native';
import { isAndroid } from '@/base/device';
import { APP_VERSION } from '@/base/settings';
import { system } from '@/platform/system';
import { Text } from '../Text';
import { TextTap } from '../TextTap';
import { ThemedButton } from '../ThemedButton';
import { Colors, Ground, Ink, ms, noRing, StyleSheet, s, Type } from '../theme';
import { useWindowTurn } from '../useWindowTurn';
import type { UpdateInfo } from './decision';

export interface UpdatePromptProps {
  mode: 'suggest' | 'force';
  info: UpdateInfo;
  dismiss(): void;
  dismissForever(): void;
}

function openDownload(url: string) {
  system.openAddress(url).catch(() => {
    system.alert(
      '打开更新失败',
      isAndroid ? '请手动到官网下载最新版本' : '请手动到 App Store 搜索「穗岚书舟」更新',
    );
  });
}

export default function UpdatePrompt({ mode, info, dismiss, dismissForever }: UpdatePromptProps) {
  const forced = mode === 'force';
  const { hasTurn } = useWindowTurn(true);
  const title = forced ? '请更新到最新版本' : '发现新版本';
  return (
    <Modal
      visible={hasTurn}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={() => {
        if (!forced) dismiss();
      }}
      aria-label={title}
    >
      <View style={styles.backdrop}>
        {/* The card takes the keyboard's focus before any of its buttons. */}
        <View tabIndex={-1} style={styles.card}>
          <View style={styles.badge}>
            <Text aria-hidden style={styles.badgeText}>
              穗
            </Text>
          </View>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.version}>
            <Text style={styles.newVersion}>v{info.versionName}</Text>
            {`\u3000·\u3000当前 v${APP_VERSION}`}
          </Text>
          {forced && <Text style={styles.warning}>● 本次为重要更新,需更新后继续使用</Text>}
          {info.changelog.length > 0 && <Changelog lines={info.changelog} />}
          <View style={styles.buttons}>
            {!forced && (
              <ThemedButton type="secondary" onPress={dismiss} style={styles.later}>
                稍后再说
              </ThemedButton>
            )}
            <ThemedButton onPress={() => openDownload(info.url)} style={styles.update}>
              {isAndroid ? '立即更新' : '前往 App Store'}
            </ThemedButton>
          </View>
          {isAndroid && !!info.sizeText && <Text style={styles.note}>从官网下载安装 · {info.sizeText}</Text>}
          {!forced && (
            <TextTap
              label="此版本不再提醒"
              onPress={dismissForever}
              style={styles.below}
              textStyle={styles.silence}
            />
          )}
        </View>
      </View>
    </Modal>
  );
}

function Changelog({ lines }: { lines: string[] }) {
  return (
    <View style={styles.changelog}>
      <Text style={styles.changelogTitle}>更新内容</Text>
      <ScrollView style={styles.changes}>
        {lines.map((line, i) => (
          <View key={i} style={styles.change}>
            <View style={styles.bullet} />
            <Text style={styles.changeText}>{line}</Text>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const BADGE = s(64);

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: s(28),
    // Room for the half of the badge that stands out of the card.
    paddingTop: BADGE / 2 + s(12),
    paddingBottom: s(12),
    backgroundColor: 'rgba(18, 28, 22, 0.46)',
  },
  card: {
    ...noRing,
    width: '100%',
    maxWidth: s(520),
    maxHeight: '100%',
    alignItems: 'center',
    paddingHorizontal: s(24),
    paddingTop: BADGE / 2 + s(16),
    paddingBottom: s(20),
    borderRadius: s(20),
    backgroundColor: Ground.page,
  },
  badge: {
    position: 'absolute',
    top: -BADGE / 2,
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: s(18),
    backgroundColor: Colors.light.tint,
  },
  badgeText: { fontSize: ms(32), lineHeight: ms(40), fontWeight: '700', color: Ink.onColor },
  title: { ...Type.heading, fontWeight: '600', color: Ink.strong },
  version: { ...Type.note, marginTop: s(6), color: Ink.muted },
  newVersion: { fontWeight: '600', color: Ink.tint },
  warning: { ...Type.note, marginTop: s(12), color: Ink.wrong },
  changelog: {
    flexShrink: 1,
    alignSelf: 'stretch',
    marginTop: s(16),
    padding: s(14),
    borderRadius: s(12),
    backgroundColor: Ground.quiet,
  },
  changelogTitle: { ...Type.label, fontWeight: '600', color: Ink.strong },
  changes: { flexGrow: 0, flexShrink: 1, maxHeight: s(140), marginTop: s(4) },
  change: { flexDirection: 'row', marginTop: s(6) },
  bullet: {
    width: s(5),
    height: s(5),
    marginTop: ms(20) / 2 - s(2.5),
    marginRight: s(8),
    borderRadius: s(3),
    backgroundColor: Colors.light.tint,
  },
  changeText: { ...Type.label, flex: 1, color: Ink.soft },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: s(12), marginTop: s(20) },
  later: { flex: 4, maxWidth: '100%', paddingHorizontal: s(8) },
  update: { flex: 5, maxWidth: '100%', paddingHorizontal: s(8) },
  below: { marginTop: s(12) },
  note: { ...Type.tiny, marginTop: s(12), color: Ink.muted },
  silence: { ...Type.tiny, color: Ink.muted, textDecorationLine: 'underline' },
});
