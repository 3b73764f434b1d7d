import { APP_LINK_BASE, WECHAT_APP_ID } from '@/base/settings';
import { normalizeAppPath } from './share/paths';

export { normalizeIncomingAppPath } from './share/paths';

/** WeChat's answer to a sign-in or a share comes as a link too; it opens no page and invites nobody. */
export function isWechatAnswer(link: string): boolean {
  return !!WECHAT_APP_ID && link.replace(/\?.*/s, '').includes(WECHAT_APP_ID);
}

/** The web address that opens an in-app path: on the maker's site, or in the app where it is installed. */
export function buildAppLink(path: string): string {
  if (/^https?:\/\//i.test(path)) return path;
  const appPath = normalizeAppPath(path);
  return /^[a-z][\w+.-]*:\/\//i.test(appPath) ? appPath : APP_LINK_BASE + appPath;
}
