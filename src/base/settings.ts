import { device } from '@/platform/device';

// The bundler replaces each variable by its text only when it is named in full.
const env = {
  API_BASE: process.env.EXPO_PUBLIC_API_BASE,
  AI_BASE: process.env.EXPO_PUBLIC_AI_BASE,
  TCB_BASE: process.env.EXPO_PUBLIC_TCB_BASE,
  TRUSTED_HOSTS: process.env.EXPO_PUBLIC_TRUSTED_HOSTS,
  TRUSTED_DOMAINS: process.env.EXPO_PUBLIC_TRUSTED_DOMAINS,
  WEBVIEW_FALLBACK_URL: process.env.EXPO_PUBLIC_WEBVIEW_FALLBACK_URL,
  WECHAT_APP_ID: process.env.EXPO_PUBLIC_WECHAT_APP_ID,
  WECHAT_UNIVERSAL_LINK: process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK,
  WECHAT_MINI_PROGRAM_USERNAME: process.env.EXPO_PUBLIC_WECHAT_MINI_PROGRAM_USERNAME,
  APP_LINK_BASE: process.env.EXPO_PUBLIC_APP_LINK_BASE,
  SCORING_HOST: process.env.EXPO_PUBLIC_SCORING_HOST,
  SCORING_APP_ID: process.env.EXPO_PUBLIC_SCORING_APP_ID,
  RECOGNITION_HOST: process.env.EXPO_PUBLIC_RECOGNITION_HOST,
  RECOGNITION_API_HOST: process.env.EXPO_PUBLIC_RECOGNITION_API_HOST,
  RECOGNITION_APP_ID: process.env.EXPO_PUBLIC_RECOGNITION_APP_ID,
  STORAGE_HOST: process.env.EXPO_PUBLIC_STORAGE_HOST,
  STORAGE_REGION: process.env.EXPO_PUBLIC_STORAGE_REGION,
  PLAIN_CLOUDS: process.env.EXPO_PUBLIC_PLAIN_CLOUDS,
  CUSTOMER_SERVICE_URL: process.env.EXPO_PUBLIC_CUSTOMER_SERVICE_URL,
  SUPPORT_EMAIL: process.env.EXPO_PUBLIC_SUPPORT_EMAIL,
  SITE_RECORD_NUMBER: process.env.EXPO_PUBLIC_SITE_RECORD_NUMBER,
  PERSONA_PICTURE: process.env.EXPO_PUBLIC_PERSONA_PICTURE,
  REVIEW_LOGIN_ACCOUNT: process.env.EXPO_PUBLIC_REVIEW_LOGIN_ACCOUNT,
  REVIEW_LOGIN_PASSWORD: process.env.EXPO_PUBLIC_REVIEW_LOGIN_PASSWORD,
  REVIEW_LOGIN_MARKER: process.env.EXPO_PUBLIC_REVIEW_LOGIN_MARKER,
};

const text = (name: keyof typeof env) => env[name] ?? '';
const list = (name: keyof typeof env): string[] => text(name).split(',').filter(Boolean);

/** The main back end; ends in "/", and most paths begin with one. */
export const API_BASE = text('API_BASE');
/** The AI service; ends in "/". */
export const AI_BASE = text('AI_BASE');
/** The static file storage; ends in "/". */
export const TCB_BASE = text('TCB_BASE');
/** The app opens addresses of these hosts inside itself and takes updates from them. */
export const TRUSTED_HOSTS = list('TRUSTED_HOSTS');
/** Trusted together with all their subdomains. */
export const TRUSTED_DOMAINS = list('TRUSTED_DOMAINS');
/** The maker's web site: shown in place of an address that isn't trusted. */
export const WEBVIEW_FALLBACK_URL = text('WEBVIEW_FALLBACK_URL');

export const VERSION_MANIFEST_URL = `${TCB_BASE}app-version.json`;
export const UPDATE_CHECK_ENABLED = true;
export const APP_VERSION = device.versionName;

export const WECHAT_APP_ID = text('WECHAT_APP_ID');
export const WECHAT_UNIVERSAL_LINK = text('WECHAT_UNIVERSAL_LINK');
export const WECHAT_MINI_PROGRAM_USERNAME = text('WECHAT_MINI_PROGRAM_USERNAME');
/** The maker's site followed by "/app": what a shared link begins with. */
export const APP_LINK_BASE = text('APP_LINK_BASE');

/** The maker's chat for questions; opens outside the app. */
export const CUSTOMER_SERVICE_URL = text('CUSTOMER_SERVICE_URL');
export const SUPPORT_EMAIL = text('SUPPORT_EMAIL');
/** Under which the authorities know the maker's web site. */
export const SITE_RECORD_NUMBER = text('SITE_RECORD_NUMBER');

/** The address of the picture that Rilo has on the phone; the app draws one of its own while it is blank. */
export const PERSONA_PICTURE = text('PERSONA_PICTURE');

/** Hosts and application ids of the speech and storage clouds. Their keys come from the back end, for an hour at a time. */
export const CLOUDS = {
  /** The sandbox speaks plain http and ws; no signature covers the scheme. */
  secure: !text('PLAIN_CLOUDS'),
  scoringHost: text('SCORING_HOST'),
  scoringAppId: text('SCORING_APP_ID'),
  recognitionHost: text('RECOGNITION_HOST'),
  recognitionApiHost: text('RECOGNITION_API_HOST'),
  recognitionAppId: text('RECOGNITION_APP_ID'),
  storageHost: text('STORAGE_HOST'),
  storageRegion: text('STORAGE_REGION') || 'ap-shanghai',
};

/** The store reviewers' sign-in; it is off while any of the three is blank. */
export const REVIEW_LOGIN_ACCOUNT = text('REVIEW_LOGIN_ACCOUNT');
export const REVIEW_LOGIN_PASSWORD = text('REVIEW_LOGIN_PASSWORD');
export const REVIEW_LOGIN_MARKER = text('REVIEW_LOGIN_MARKER');
