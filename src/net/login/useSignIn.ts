import { isIos } from '@/base/device';
import { appleSignIn } from '@/platform/appleSignIn';
import { wechat } from '@/platform/wechat';
import { toast } from '@/ui/toast';
import { loginWithApple, loginWithWechat, useAuth } from '../auth';
import { registerWithWeChat } from '../wechat';
import { randomText } from '../wechat/randomText';
import { requestAppleCredential } from './appleSignIn';
import { requestWechatCode } from './wechatSignIn';

interface SignInOptions {
  /** The student whose link brought the pupil here. */
  inviter?: number;
  /** Shows a code to scan where WeChat isn't installed. */
  onMissingApp(): void;
}

export function useSignIn({ inviter, onMissingApp }: SignInOptions) {
  const { refresh } = useAuth();

  async function signInByCode(code: string) {
    if (await loginWithWechat(code, inviter)) await refresh();
  }

  async function signInWithWechat() {
    await requestWechatCode(
      {
        wechat,
        register: registerWithWeChat,
        isIos,
        newState: () => `${Date.now()}_${randomText()}`,
        toast,
      },
      { onCode: (code) => void signInByCode(code), onMissingApp },
    );
  }

  async function signInWithApple() {
    const credential = await requestAppleCredential({ appleSignIn, toast });
    if (credential && (await loginWithApple(credential, inviter))) await refresh();
  }

  return { signInWithWechat, signInWithApple };
}
