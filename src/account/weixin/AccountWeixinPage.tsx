import { ScrollView, View } from 'react-native';
import { Portrait } from '@/net/student/Avatar';
import { WechatQrAuthPanel } from '@/net/wechat/WechatQrAuthPanel';
import { Picture } from '@/ui/Picture';
import { Header, ReportGradientPage } from '@/ui/page';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { card, column, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { Conflict } from './Conflict';
import { useWechatBinding } from './useWechatBinding';

/** Stands for a WeChat without a picture of its own. */
const WECHAT_PICTURE = 'assets/mine/link-manage.png';

/** Where a parent's WeChat is bound to the pupil's account. */
export function AccountWeixinPage() {
  const { loading, busy, bound, conflict, code, renewCode, settle } = useWechatBinding();
  return (
    <ReportGradientPage>
      <Header title="家长微信" titleColor={Ink.onColor} bgTransparent hairline={false} />
      <ScrollView contentContainerStyle={[column, styles.content]}>
        <View style={styles.card}>
          {loading ? (
            <Spinner label="加载中" style={styles.waiting} />
          ) : conflict ? (
            <>
              <Owner picture={conflict.weixin.avatar} name={conflict.weixin.nick} />
              <Conflict conflict={conflict} busy={busy} onSettle={settle} />
            </>
          ) : bound ? (
            <>
              <Owner picture={bound.avatar} name={bound.nick} />
              <Lines text={'您已完成微信账号绑定\n后续您也可以通过微信小程序管理和查看'} />
              <Picture path="assets/mine/qrcode-miniapp.jpg" label="小程序二维码" style={styles.code} />
              <Lines text={'微信扫一扫\n打开小程序'} />
            </>
          ) : (
            <>
              <Owner />
              <Lines text={'绑定家长微信后，\n家长可在微信小程序“穗岚书舟”中，\n远程管理和查看使用情况'} />
              <Text role="heading" style={styles.title}>
                用手机微信扫码授权
              </Text>
              <WechatQrAuthPanel
                {...code}
                qrStatus={busy ? 'loading' : code.qrStatus}
                onRetry={() => void renewCode()}
              />
            </>
          )}
        </View>
      </ScrollView>
    </ReportGradientPage>
  );
}

const Owner = ({ picture, name }: { picture?: string; name?: string }) => (
  <View style={styles.owner}>
    <Portrait path={picture || WECHAT_PICTURE} size={s(72)} />
    {!!name && <Text style={styles.name}>{name}</Text>}
  </View>
);

const Lines = ({ text }: { text: string }) => <Text style={styles.lines}>{text}</Text>;

const styles = StyleSheet.create({
  content: { padding: s(20), paddingTop: s(12) },
  card: { ...card, alignItems: 'center', gap: s(16), paddingHorizontal: s(20), paddingVertical: s(28) },
  waiting: { paddingVertical: s(80) },
  owner: { alignItems: 'center', gap: s(8) },
  name: { ...Type.title, fontWeight: '600', color: Ink.strong },
  lines: { ...Type.body, textAlign: 'center', color: Ink.soft },
  code: { width: s(180), height: s(180) },
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
});
