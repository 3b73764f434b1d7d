import { View } from 'react-native';
import { APP_VERSION, SUPPORT_EMAIL } from '@/base/settings';
import { system } from '@/platform/system';
import { SetupPage } from '@/ui/page';
import { setingStyles } from '@/ui/setingStyles';
import { Text } from '@/ui/Text';
import { TextTap } from '@/ui/TextTap';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';

/** Where pupils and parents can write to. */
export function AccountFeedbackPage() {
  async function write() {
    try {
      await system.openAddress(`mailto:${SUPPORT_EMAIL}`);
    } catch (error) {
      console.warn('The mail address could not be opened', error);
      system.alert('无法打开邮件', '是否复制邮箱到剪贴板？', [
        { text: '取消', style: 'cancel' },
        { text: '复制', onPress: () => void system.copyText(SUPPORT_EMAIL) },
      ]);
    }
  }
  return (
    <SetupPage title="帮助反馈" footer={<Text style={styles.version}>{`version: ${APP_VERSION}`}</Text>}>
      <View style={styles.middle}>
        <Text style={setingStyles.guideDesc}>请联系我们客服邮箱</Text>
        <TextTap label={SUPPORT_EMAIL} onPress={() => void write()} textStyle={styles.address} />
      </View>
    </SetupPage>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: s(12), paddingTop: s(80) },
  address: { ...Type.heading, fontWeight: '600' },
  version: { ...Type.note, paddingVertical: s(4), color: Ink.muted },
});
