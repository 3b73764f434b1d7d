import { Image, View } from 'react-native';
import { useLoaded } from '@/base/useLoaded';
import { Picture } from '@/ui/Picture';
import { Spinner } from '@/ui/Spinner';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { TextTap } from '@/ui/TextTap';
import { Ground, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { UnionModal } from '@/ui/UnionModal';
import { invitationPage } from './links';
import type { ReportQuery } from './query';
import { getMiniProgramCode } from './requests';
import type { useSubscription } from './useSubscription';

interface SubscriptionDialogsProps
  extends Pick<ReturnType<typeof useSubscription>, 'open' | 'close' | 'closing'> {
  query: ReportQuery;
}

/** The dialogs on the way to a subscription. Only one is open at a time. */
export const SubscriptionDialogs = ({ query, open, close, closing }: SubscriptionDialogsProps) => (
  <>
    <UnionModal
      {...closing}
      visible={open === 'choice'}
      title="订阅报告"
      titleStyle={styles.choiceTitle}
      headerHairline
      showConfirm={false}
      onClose={close}
    >
      <Choice text="订阅我的报告" onPress={() => close('subscribe')} />
      <Choice text="邀请他人订阅" onPress={() => close('choose whom to invite')} />
    </UnionModal>
    <UnionModal
      {...closing}
      type="center"
      visible={open === 'invitation'}
      title="邀请他人订阅报告"
      showClose
      onOverlayClose={false}
      cancelText="取消邀请"
      confirmText="确认邀请"
      onConfirm={() => close('invite')}
      onClose={close}
    >
      <View style={styles.body}>
        <Picture path="assets/invite-pop.jpg" style={styles.picture} />
        <Text style={styles.text}>
          邀请老师或家人订阅我的报告，这样他们{'\n'}就能及时接收我每日和每周的学习报告。
        </Text>
        <Text style={styles.warning}>注意: 请不要邀请其它陌生人订阅。</Text>
      </View>
    </UnionModal>
    <UnionModal
      type="center"
      visible={open === 'code'}
      title="扫码进入小程序订阅"
      showConfirm={false}
      cancelText="关闭"
      footerSize="small"
      onOverlayClose={false}
      onClose={close}
    >
      <MiniProgramCode path={invitationPage(query)} />
    </UnionModal>
  </>
);

const Choice = ({ text, onPress }: { text: string; onPress(): void }) => (
  <Tap label={text} onPress={onPress} style={styles.choice}>
    <Text style={styles.choiceText}>{text}</Text>
  </Tap>
);

/** The code is asked for each time that the dialog opens. */
function MiniProgramCode({ path }: { path: string }) {
  const { answer, failed, retry } = useLoaded(() =>
    getMiniProgramCode(path).catch(() => {
      toast.say('二维码生成失败', 1500);
      return null;
    }),
  );
  return (
    <View style={styles.body}>
      <View style={styles.code}>
        {answer ? (
          <Image aria-label="小程序码" source={{ uri: answer }} style={StyleSheet.absoluteFill} />
        ) : (
          !failed && <Spinner label="加载中" />
        )}
      </View>
      <Text style={styles.text}>请使用另一台微信设备扫码进入小程序，再按页面提示完成订阅</Text>
      {failed && <TextTap label="点击重试" onPress={retry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  choiceTitle: { ...Type.label, fontWeight: '400', textAlign: 'center', color: Ink.muted },
  choice: {
    alignItems: 'center',
    paddingVertical: s(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Ink.line,
  },
  choiceText: { ...Type.lead, color: Ink.strong },
  body: { alignItems: 'center', gap: s(12), paddingHorizontal: s(20), paddingTop: s(12) },
  picture: { width: s(120), height: s(120) },
  text: { ...Type.label, textAlign: 'center', color: Ink.soft },
  warning: { ...Type.note, color: Ink.wrong },
  code: {
    width: s(180),
    height: s(180),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Ink.line,
    backgroundColor: Ground.quiet,
  },
});
