import type { KeyValueStore } from '@/platform/keyValueStore.types';

interface WeChatRegistrationParts {
  isIos: boolean;
  store: KeyValueStore;
  /** Registers the app with the WeChat kit. */
  register(): Promise<void>;
}

const AGREED_KEY = 'qz-privacy-agreed';

/** The privacy agreement, and the WeChat kit that on Android may not start before it. */
export class WeChatRegistration {
  private registered = false;

  constructor(private parts: WeChatRegistrationParts) {}

  bootstrapWeChat = async (): Promise<void> => {
    if (this.parts.isIos || (await this.hasAgreedPrivacy())) this.ensureWeChatRegistered();
  };

  /** One registration for the whole run; a failed one is tried again at the next call. */
  ensureWeChatRegistered = (): void => {
    if (this.registered) return;
    this.registered = true;
    this.parts.register().catch((error: unknown) => {
      this.registered = false;
      console.warn('WeChat registerApp failed', error);
    });
  };

  hasAgreedPrivacy = async (): Promise<boolean> => {
    const agreed = await this.parts.store.get(AGREED_KEY).catch(() => null);
    return agreed === '1';
  };

  markPrivacyAgreed = async (): Promise<void> => {
    await this.parts.store
      .set(AGREED_KEY, '1')
      .catch((error: unknown) => console.warn('persist privacy-agreed failed', error));
    if (!this.parts.isIos) this.ensureWeChatRegistered();
  };
}
