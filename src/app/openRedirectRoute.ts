import { isTab, type RouteParams, router } from '@/base/router';
import type { Link } from './links';
import { Config } from './routes';

/** Opens what a link or a remembered sign-out names; a path that no page has opens nothing. */
export function openRedirectRoute({ path, params }: Link) {
  // A practice reads its parameters once, so another one needs a page of its own.
  if (path === '/practice') router.push(path, params);
  else router.follow(path, isTab(path) ? readByTab(path, params) : params);
}

/** The tab bar writes the parameters of each tab into an address: one that is no plain value would break all tabs. */
function readByTab(path: string, params: RouteParams = {}): RouteParams {
  const { reads = [] } = Config.tabbar.list.find((tab) => tab.path === path) ?? {};
  const isPlain = (value: unknown) => typeof value === 'string' || typeof value === 'number';
  return Object.fromEntries(reads.map((name) => [name, params[name]]).filter(([, value]) => isPlain(value)));
}
