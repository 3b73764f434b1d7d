import type { Photo } from '@/platform/photos.types';

/** The ending under which a picture is stored, by its name or else by its type. */
export function getAvatarExt({ fileName = '', mimeType = '' }: Partial<Photo>): string {
  const ending = /\.([^.]+)$/.exec(fileName)?.[1] ?? /\/([^/]+)$/.exec(mimeType)?.[1] ?? '';
  return ending.replace(/[^a-z\d]/gi, '').toLowerCase() || 'jpg';
}

/** A file of its own for each upload: one that is still on its way is never overwritten. */
export const getStableAvatarPath = (caches: string, now: number, ext: string) =>
  `${caches}/avatar-upload-${now}.${ext}`;
