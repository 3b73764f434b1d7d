import { router } from '@/base/router';
import type { Link } from './links';
import { Config } from './routes';

const tabs = new Set(Config.tabbar.list.map(({ path }) => path));
const pages = new Set(Config.pages.map(({ path }) => path));

/** Opens what a link or a remembered sign-out names; a path that no page has opens nothing. */
export function openRedirectRoute({ path, params }: Link) {
  if (tabs.has(path)) router.switchTab(path, params);
  // A practice reads its parameters once, so another one needs a page of its own.
  else if (path === '/practice') router.push(path, params);
  else if (pages.has(path)) router.navigate(path, params);
}
