import { isTrustedAppUrl, readTrustedAddress } from '../trustedAddresses';

/** One platform's newest release. */
export interface UpdateInfo {
  latestVersionCode: number;
  /** The download page, or the store's page on iOS. */
  url: string;
  /** Builds below this one must update. */
  minVersionCode: number;
  versionName: string;
  changelog: string[];
  sizeText?: string;
}

export interface UpdateManifest {
  android?: UpdateInfo;
  ios?: UpdateInfo;
}

export type UpdateDecision =
  { mode: 'none'; info?: undefined } | { mode: 'suggest' | 'force'; info: UpdateInfo };

/** An app that was installed through a store gets its updates there. */
export const STORE_INSTALLERS = [
  'com.tencent.android.qqdownloader',
  'com.xiaomi.market',
  'com.xiaomi.mipicks',
  'com.huawei.appmarket',
  'com.hihonor.appmarket',
  'com.oppo.market',
  'com.heytap.market',
  'com.bbk.appstore',
  'com.vivo.appstore',
  'com.meizu.mstore',
  'com.lenovo.leos.appstore',
  'zte.com.market',
  'cn.nubia.neostore',
  'com.sec.android.app.samsungapps',
  'com.baidu.appsearch',
  'com.qihoo.appstore',
  'com.wandoujia.phoenix2',
  'com.yingyonghui.market',
  'com.pp.assistant',
  'com.taobao.appcenter',
  'cn.goapk.market',
  'com.coolapk.market',
  'com.mappn.gfan',
  'com.android.vending',
];

export const isStoreInstall = (installer?: string | null) =>
  !!installer && STORE_INSTALLERS.includes(installer);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
const isText = (value: unknown): value is string => typeof value === 'string';

function parseInfo(value: unknown): UpdateInfo | undefined {
  if (!isRecord(value)) return undefined;
  const { latestVersionCode, url, minVersionCode, versionName, changelog, sizeText } = value;
  if (typeof latestVersionCode !== 'number' || !isText(url) || !isTrustedAppUrl(url)) return undefined;
  return {
    latestVersionCode,
    url: readTrustedAddress(url),
    minVersionCode: typeof minVersionCode === 'number' ? minVersionCode : 0,
    versionName: isText(versionName) ? versionName : '',
    changelog: Array.isArray(changelog) ? changelog.filter(isText) : [],
    sizeText: isText(sizeText) ? sizeText : undefined,
  };
}

export function parseManifest(value: unknown): UpdateManifest | undefined {
  if (!isRecord(value)) return undefined;
  const android = parseInfo(value.android);
  const ios = parseInfo(value.ios);
  return android || ios ? { android, ios } : undefined;
}

interface UpdateFacts {
  platform: 'android' | 'ios';
  currentVersionCode: number;
  installer?: string | null;
  /** The version that the pupil wants to hear no more about. */
  dismissedVersionCode?: number;
}

export function decideUpdate({
  manifest,
  ...facts
}: UpdateFacts & { manifest?: UpdateManifest }): UpdateDecision {
  const info = manifest?.[facts.platform];
  if (!info || facts.currentVersionCode >= info.latestVersionCode) return { mode: 'none' };
  if (facts.platform === 'android' && isStoreInstall(facts.installer)) return { mode: 'none' };
  if (facts.currentVersionCode < info.minVersionCode) return { mode: 'force', info };
  const silenced = (facts.dismissedVersionCode ?? Number.NEGATIVE_INFINITY) >= info.latestVersionCode;
  return silenced ? { mode: 'none' } : { mode: 'suggest', info };
}

/** Without a readable manifest the app runs on without a word. */
export async function resolveUpdateDecision({
  fetchManifest,
  ...facts
}: UpdateFacts & { fetchManifest(): Promise<unknown> }): Promise<UpdateDecision> {
  try {
    return decideUpdate({ ...facts, manifest: parseManifest(await fetchManifest()) });
  } catch {
    return { mode: 'none' };
  }
}
