import { Store } from '@/base/Store';
import { Turn } from '@/base/Turn';
import type { QrAuthRequest, WeChat } from '@/platform/wechat.types';

export type QrStatus =
  'loading' | 'ready' | 'scanned' | 'authorizing' | 'authorized' | 'expired' | 'unauthorized';

export interface QrAuthState {
  /** Base64 text of a PNG picture. */
  qrcodeBase64: string | null;
  qrStatus: QrStatus;
}

interface QrAuthParts {
  wechat: Pick<WeChat, 'authByQrCode' | 'stopAuth'>;
  appId: string;
  getWxSignature(appId: string, nonce: string, timestamp: string): Promise<unknown>;
  randomText(): string;
  now(): number;
  toast: { say(text: string, duration?: number): void };
}

const EMPTY: QrAuthState = { qrcodeBase64: null, qrStatus: 'loading' };

/** One authorisation by a code that the pupil scans with WeChat on another phone. */
export class WechatQrAuth extends Store<QrAuthState> {
  /** Gets WeChat's authorisation code. Failing brings the picture back. */
  onAuthorized: (code: string) => Promise<void> = async () => {};

  private finishing = false;
  /** Tells the callbacks of an earlier code from those of the current one. */
  private runs = new Turn();

  constructor(private parts: QrAuthParts) {
    super(EMPTY);
  }

  start = async (): Promise<void> => {
    const { appId, getWxSignature, randomText, now, wechat } = this.parts;
    this.reset();
    const isLatest = this.runs.mark();
    const nonceStr = randomText();
    const timeStamp = String(Math.floor(now() / 1000));
    let signature: string | undefined;
    try {
      signature = signatureOf(await getWxSignature(appId, nonceStr, timeStamp));
    } catch (error) {
      console.warn('getWxSignature failed', error);
      if (isLatest()) this.fail('二维码授权初始化失败，请稍后重试');
      return;
    }
    if (!isLatest()) return;
    if (!signature) {
      this.fail('未获取到有效签名');
      return;
    }
    const request = { appId, scope: 'snsapi_userinfo', nonceStr, timeStamp, signature };
    await wechat.authByQrCode({ ...request, ...this.callbacks(isLatest) }).catch(() => {});
  };

  stop = async (): Promise<void> => {
    this.reset();
    await this.parts.wechat.stopAuth().catch(() => {});
  };

  reset = (): void => {
    this.runs.next();
    this.finishing = false;
    this.update(EMPTY);
  };

  /** With or without a picture, the panel then offers a new code. */
  private fail(reason: string) {
    this.parts.toast.say(reason);
    this.update({ qrStatus: 'expired' });
  }

  private callbacks(isLatest: () => boolean) {
    const whileCurrent =
      <Args extends unknown[], Result>(react: (...args: Args) => Result) =>
      (...args: Args) =>
        isLatest() ? react(...args) : undefined;
    return {
      onQrcode: whileCurrent((qrcodeBase64: string) => this.update({ qrcodeBase64, qrStatus: 'ready' })),
      onScanned: whileCurrent(() => this.update({ qrStatus: 'scanned' })),
      onTimeout: whileCurrent(() => this.update({ qrStatus: 'expired' })),
      onCanceled: whileCurrent(() => this.update({ qrStatus: 'unauthorized' })),
      onFinish: whileCurrent((code: string) => this.finish(code, isLatest)),
      onError: whileCurrent(({ errStr }: { errStr?: string }) => {
        this.fail(errStr || '微信授权失败，请稍后重试');
      }),
    } satisfies Partial<QrAuthRequest>;
  }

  private async finish(code: string, isLatest: () => boolean) {
    if (!code || this.finishing) return;
    this.finishing = true;
    this.update({ qrStatus: 'authorizing' });
    try {
      await this.onAuthorized(code);
      if (isLatest()) this.update({ qrStatus: 'authorized' });
    } catch (error) {
      if (isLatest()) {
        this.finishing = false;
        this.update({ qrStatus: 'ready' });
      }
      throw error;
    }
  }
}

function signatureOf(reply: unknown): string | undefined {
  const { signature, sign } = (reply ?? {}) as { signature?: unknown; sign?: unknown };
  const text = signature || sign || reply;
  return typeof text === 'string' && text ? text : undefined;
}
