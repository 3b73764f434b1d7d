import { navigationRef, router } from '@/base/router';
import type { PhotoUse } from './pickPhotos';

/**
 * Shows what was saved, or that it is still being made. "Back" then leads neither through the editor nor to the page
 * under it, which would go on showing what was there before.
 */
export function showSaved(use: PhotoUse, id: number, isMade = true) {
  const page = `/${use}/detail` as const;
  const open = navigationRef.getRootState()?.routes.map(({ name }) => name) ?? [];
  const at = open.lastIndexOf(page);
  if (at >= 0) router.back(open.length - 1 - at);
  if (isMade) router.replace(page, { id });
  else router.replace(`/${use}/edit`, { id, wait: true });
}
