import { router } from '@/base/router';
import type { Link } from './links';

/** Opens what a link or a remembered sign-out names; a path that no page has opens nothing. */
export function openRedirectRoute({ path, params }: Link) {
  // A practice reads its parameters once, so another one needs a page of its own.
  if (path === '/practice') router.push(path, params);
  else router.follow(path, params);
}
