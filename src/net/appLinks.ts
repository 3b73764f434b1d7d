import { APP_LINK_BASE } from '@/base/settings';
import { normalizeAppPath } from './share/paths';

export { buildMiniProgramPath, normalizeAppPath, normalizeIncomingAppPath } from './share/paths';

/** The web address that opens an in-app path: on the maker's site, or in the app where it is installed. */
export function buildAppLink(path: string): string {
  if (/^https?:\/\//i.test(path)) return path;
  const appPath = normalizeAppPath(path);
  return /^[a-z][\w+.-]*:\/\//i.test(appPath) ? appPath : APP_LINK_BASE + appPath;
}
