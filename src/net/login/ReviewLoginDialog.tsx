import { useRef, useState } from 'react';
import { type TextInputInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { REVIEW_LOGIN_MARKER } from '@/base/settings';
import { TextInput } from '@/ui/Text';
import { Colors, Ground, Ink, noRing, StyleSheet, s, Type } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';
import { loginWithApple, useAuth } from '../auth';
import { checkReviewLogin } from './reviewLogin';
import { useKeyboardHeight } from './useKeyboardHeight';

interface ReviewLoginDialogProps {
  visible: boolean;
  onClose(): void;
  inviter?: number;
}

/** Signs in the people who review the app for a store. */
export function ReviewLoginDialog({ visible, onClose, inviter }: ReviewLoginDialogProps) {
  const { refresh } = useAuth();
  const { top } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const [account, setAccount] = useState('');
  const [password, setPassword] = useState('');
  const [error, setError] = useState<string>();
  const [busy, setBusy] = useState(false);
  const passwordInput = useRef<TextInputInstance>(null);

  async function submit() {
    if (busy) return;
    const mistake = checkReviewLogin(account, password);
    setError(mistake);
    if (mistake) return;
    setBusy(true);
    if (await loginWithApple({ identityToken: '', fullName: REVIEW_LOGIN_MARKER }, inviter)) {
      onClose();
      await refresh();
      return;
    }
    setBusy(false);
    setError('登录失败，请重试');
  }

  function close() {
    if (busy) return;
    setError(undefined);
    onClose();
  }

  return (
    <UnionModal
      type="center"
      visible={visible}
      title="测试登录"
      after={error}
      afterStyle={styles.error}
      confirmText={busy ? '登录中...' : '登录'}
      confirmDisabled={busy}
      onConfirm={submit}
      onClose={close}
      containerStyle={{ paddingTop: top, paddingBottom: keyboard }}
    >
      <View style={styles.form}>
        <TextInput
          aria-label="账号"
          placeholder="请输入账号"
          value={account}
          onChangeText={setAccount}
          readOnly={busy}
          inputMode="email"
          autoCapitalize="none"
          autoCorrect={false}
          enterKeyHint="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordInput.current?.focus()}
          style={styles.input}
        />
        <TextInput
          ref={passwordInput}
          aria-label="密码"
          placeholder="请输入密码"
          value={password}
          onChangeText={setPassword}
          readOnly={busy}
          secureTextEntry
          enterKeyHint="go"
          onSubmitEditing={submit}
          style={styles.input}
        />
      </View>
    </UnionModal>
  );
}

const styles = StyleSheet.create({
  error: { color: Colors.light.red },
  form: { gap: s(12), paddingHorizontal: s(20), paddingVertical: s(4) },
  input: {
    ...Type.body,
    ...noRing,
    height: s(46),
    paddingHorizontal: s(14),
    borderRadius: s(8),
    backgroundColor: Ground.quiet,
    color: Ink.strong,
  },
});
