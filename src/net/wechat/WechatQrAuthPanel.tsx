import { Image, View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { TextTap } from '@/ui/TextTap';
import { Colors, Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import type { QrAuthState, QrStatus } from './WechatQrAuth';

type Sign = 'none' | 'spinner' | 'tick' | 'warning';

/** What lies over the picture, and the two lines under it; without a second line the code can be renewed. */
const LOOKS: Record<QrStatus, [sign: Sign, text: string, hint?: string]> = {
  loading: ['spinner', '扫码仅用于授权', '不会登录本机的微信'],
  ready: ['none', '扫码仅用于授权', '不会登录本机的微信'],
  scanned: ['tick', '已扫码，请允许授权', '不会登录本机的微信'],
  authorizing: ['spinner', '已确认授权', '正在同步绑定结果'],
  authorized: ['tick', '授权已完成', '请稍候'],
  expired: ['warning', '二维码已失效'],
  unauthorized: ['warning', '用户未授权'],
};

/** The code to scan with WeChat on another phone, and how far that has come. */
export function WechatQrAuthPanel({ qrcodeBase64, qrStatus, onRetry }: QrAuthState & { onRetry(): void }) {
  const [sign, text, hint] = LOOKS[qrStatus];
  return (
    <View style={styles.panel}>
      <View style={[styles.frame, !qrcodeBase64 && styles.empty]}>
        {qrcodeBase64 && (
          <Image
            accessibilityLabel="微信登录二维码"
            source={{ uri: `data:image/png;base64,${qrcodeBase64}` }}
            style={[styles.picture, qrStatus !== 'ready' && styles.faded]}
          />
        )}
        <QrSign sign={sign} />
      </View>
      <View role="status" style={styles.lines}>
        <Text style={styles.text}>{text}</Text>
        {hint && <Text style={styles.hint}>{hint}</Text>}
      </View>
      {!hint && <TextTap label="点击刷新" onPress={onRetry} textStyle={styles.retry} />}
    </View>
  );
}

function QrSign({ sign }: { sign: Sign }) {
  if (sign === 'none') return null;
  if (sign === 'spinner') return <Spinner label="加载中" />;
  const isTick = sign === 'tick';
  return (
    <View style={[styles.sign, { backgroundColor: isTick ? Colors.light.tint : Colors.light.gold }]}>
      {isTick ? (
        <IconFont name="duihao" size={ms(26)} color={Ink.onColor} />
      ) : (
        <Text style={styles.mark}>!</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: s(4) },
  frame: {
    width: s(166),
    height: s(166),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: s(10),
  },
  empty: { borderRadius: s(12), backgroundColor: Ground.quiet },
  picture: { ...StyleSheet.absoluteFill, width: s(166), height: s(166) },
  faded: { opacity: 0.1 },
  sign: {
    width: s(48),
    height: s(48),
    borderRadius: s(24),
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: { color: Ink.onColor, fontSize: ms(28), lineHeight: ms(34), fontWeight: '700' },
  lines: { alignItems: 'center', gap: s(4) },
  text: { ...Type.body, fontWeight: '500', color: Ink.strong },
  hint: { ...Type.note, color: Ink.muted },
  retry: { fontWeight: '600' },
});
