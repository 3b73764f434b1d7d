import { showAlert } from './alert';
import { drawQrCode } from './drawQrCode';
import { pause, standIn } from './standIn';
import type { ShareScene, WeChat } from './wechat.types';

/** What the other side does; the first of each list is what it does by itself. */
interface WeChatStandIn {
  installed: boolean;
  auth: 'agree' | 'cancel' | 'other state' | 'error';
  qr: 'agree' | 'refuse' | 'expire' | 'error';
  share: 'take' | 'cancel' | 'error';
  /** Who signs in: the end of the code, which the sandbox reads. */
  who: string;
  /** Milliseconds between the steps of a sign-in. */
  delay: number;
}

const behaviour = () => standIn<WeChatStandIn>('wechat');
const code = (kind: 'app' | 'qr') => `${kind}-code-${behaviour().who ?? 'sample'}`;

let qrAuth: ReturnType<typeof setInterval> | undefined;

/** Opens WeChat and, unless a test wants an answer, says what happens there on a phone. */
async function openWeChat(happens: string) {
  const { installed = true, share: answer } = behaviour();
  if (!installed) throw new Error('WeChat is not installed');
  if (answer === 'cancel') throw new Error('User canceled');
  if (answer === 'error') throw new Error('WeChat refused the share');
  if (!answer) showAlert('微信', `在手机上，这里会打开微信${happens}`);
}

const share = ({ title, scene }: { title?: string; scene: ShareScene }) =>
  openWeChat(`，把${title ? `“${title}”` : '这张图片'}${scene ? '分享到朋友圈' : '转发给朋友'}`);

/** Plays the WeChat app; see `standIn` for how to steer it. */
export const wechat: WeChat = {
  async registerApp() {},
  isWXAppInstalled: async () => behaviour().installed ?? true,
  async sendAuthRequest({ state, onCode, onCanceled, onError }) {
    const { auth, delay = 300 } = behaviour();
    await pause(delay);
    if (auth === 'cancel') return onCanceled();
    if (auth === 'error') return onError({ errCode: -1, errStr: '微信授权失败' });
    const response = { code: code('app'), state: auth === 'other state' ? 'another' : state };
    onCode(response.code, response);
  },
  async authByQrCode(request) {
    clearInterval(qrAuth);
    const { qr, delay = 1200 } = behaviour();
    const steps: (() => void | Promise<void>)[] = [
      () => request.onQrcode(drawQrCode(request.nonceStr)),
      request.onScanned,
    ];
    if (qr === 'expire') steps[1] = request.onTimeout;
    else if (qr === 'refuse') steps.push(request.onCanceled);
    else if (qr === 'error') steps.push(() => request.onError({ errCode: -1, errStr: '微信授权失败' }));
    else steps.push(() => request.onFinish(code('qr')));
    qrAuth = setInterval(() => {
      Promise.resolve(steps.shift()?.()).catch(() => {});
      if (!steps.length) clearInterval(qrAuth);
    }, delay);
  },
  async stopAuth() {
    clearInterval(qrAuth);
  },
  shareMiniProgram: share,
  shareWebpage: share,
  shareLocalImage: share,
  launchMiniProgram: () => openWeChat('小程序'),
};
