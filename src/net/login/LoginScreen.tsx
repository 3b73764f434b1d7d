import { useIsFocused } from '@react-navigation/native';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DUO_MODEL_ID, isIos, isTablet } from '@/base/device';
import { device } from '@/platform/device';
import { Picture } from '@/ui/Picture';
import { ThemedButton } from '@/ui/ThemedButton';
import { Ground, StyleSheet, s } from '@/ui/theme';
import { AppleButton } from './AppleButton';
import { readInviter } from './inviter';
import { LoginHero } from './LoginHero';
import { ModalAgreementConfirm } from './ModalAgreementConfirm';
import { OpeningCover } from './OpeningCover';
import { isReviewLoginOpen } from './reviewLogin';
import { SectionAgreement } from './SectionAgreement';
import { useAgreementGate } from './useAgreementGate';
import { useDialog } from './useDialog';
import { useInitialUrl } from './useInitialUrl';
import { useSignIn } from './useSignIn';
import { useWechatOffered } from './useWechatOffered';

const loadQrSignIn = async () => (await import('./QrSignIn')).QrSignIn;
const loadReviewLogin = async () => (await import('./ReviewLoginDialog')).ReviewLoginDialog;

export function LoginScreen() {
  const gate = useAgreementGate();
  const inviter = readInviter(useInitialUrl());
  const isFocused = useIsFocused();
  const qr = useDialog(loadQrSignIn);
  const review = useDialog(loadReviewLogin);
  const { signInWithWechat, signInWithApple } = useSignIn({ inviter, onMissingApp: qr.open });
  const isWechatOffered = useWechatOffered();
  const { isWide, artHeight, padding } = useLoginLayout(isWechatOffered);

  return (
    <View style={styles.page}>
      <Picture path="assets/guide/guide-bg.jpg" contentFit="cover" style={styles.background} />
      <View style={[styles.content, isWide && styles.wide, padding]}>
        <LoginHero
          artHeight={artHeight}
          onLongPressLogo={() => {
            if (isReviewLoginOpen) void review.open();
          }}
        />
        <View style={[styles.actions, isWide && styles.wideActions]}>
          <View style={styles.buttons}>
            {isWechatOffered && (
              <ThemedButton
                size="large"
                icon="weixin"
                iconSize={s(22)}
                style={styles.button}
                onPress={() => gate.pass(signInWithWechat)}
              >
                微信登录
              </ThemedButton>
            )}
            {isIos && <AppleButton onPress={() => gate.pass(signInWithApple)} />}
          </View>
          <SectionAgreement agreed={gate.agreed} onChange={gate.tick} />
        </View>
      </View>
      <ModalAgreementConfirm
        visible={gate.asking}
        onClose={gate.refuse}
        onConfirm={gate.confirm}
        onHidden={gate.settle}
      />
      {qr.Dialog && <qr.Dialog visible={qr.visible && isFocused} onClose={qr.onClose} inviter={inviter} />}
      {review.Dialog && <review.Dialog visible={review.visible} onClose={review.onClose} inviter={inviter} />}
      <OpeningCover />
    </View>
  );
}

/** Side by side on a turned tablet, else one above the other; the folding phone's outer screen is low. */
function useLoginLayout(isWechatOffered: boolean) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const isDuo = isIos && device.modelId === DUO_MODEL_ID;
  const isWide = width > height;
  return {
    isWide,
    artHeight: isDuo
      ? Math.min(s(258), height * (isWechatOffered ? 0.25 : 0.31))
      : s(isTablet && !isWide ? 330 : 258),
    padding: {
      paddingTop: isDuo ? Math.max(64, top + 16) : top + s(16),
      paddingBottom: isDuo ? Math.max(32, bottom) : bottom + s(24),
    },
  };
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Ground.page },
  background: { position: 'absolute', top: 0, width: '100%', aspectRatio: 375 / 813 },
  content: { flex: 1, gap: s(24) },
  wide: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: s(32) },
  actions: { alignItems: 'center', gap: s(20), paddingHorizontal: s(28) },
  wideActions: { flex: 1 },
  buttons: { width: '80%', maxWidth: s(320), gap: s(14) },
  button: { maxWidth: '100%' },
});
