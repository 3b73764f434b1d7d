import { requireNativeModule } from 'expo';
import type { WeChat } from './wechat.types';

export const wechat: WeChat = requireNativeModule<WeChat>('WeChat');
