import type { WeChat } from '@/platform/wechat.types';

interface WechatSignInParts {
  wechat: Pick<WeChat, 'isWXAppInstalled' | 'sendAuthRequest'>;
  register(): Promise<void>;
  isIos: boolean;
  /** A text that nobody can guess: WeChat's answer has to bring it back. */
  newState(): string;
  toast: { say(text: string, duration?: number): void };
}

/** Asks the WeChat app for an authorisation code; without the app a code to scan takes its place, but not on iPhones. */
export async function requestWechatCode(
  { wechat, register, isIos, newState, toast }: WechatSignInParts,
  { onCode, onMissingApp }: { onCode(code: string): void; onMissingApp(): void },
): Promise<void> {
  await register().catch((error: unknown) => console.warn('WeChat registerApp failed', error));
  if (!(await wechat.isWXAppInstalled().catch(() => false))) {
    if (isIos) toast.say('请先安装微信后再使用微信登录');
    else onMissingApp();
    return;
  }
  const state = newState();
  const request = wechat.sendAuthRequest({
    scopes: ['snsapi_userinfo'],
    state,
    onCode(code, response) {
      if (response.state === state) onCode(code);
      else toast.say('微信授权校验失败，请重试');
    },
    onCanceled: () => toast.say('微信授权已取消'),
    onError: ({ errStr }) => toast.say(errStr || '微信登录失败，请稍后重试'),
  });
  await request.catch(() => {});
}
