import { isIos } from '@/base/device';
import { WECHAT_APP_ID, WECHAT_UNIVERSAL_LINK } from '@/base/settings';
import { keyValueStore } from '@/platform/keyValueStore';
import { wechat } from '@/platform/wechat';
import { WeChatRegistration } from './WeChatRegistration';

export const registerWithWeChat = () => wechat.registerApp(WECHAT_APP_ID, WECHAT_UNIVERSAL_LINK);

export const { bootstrapWeChat, ensureWeChatRegistered, hasAgreedPrivacy, markPrivacyAgreed } =
  new WeChatRegistration({ isIos, store: keyValueStore, register: registerWithWeChat });
