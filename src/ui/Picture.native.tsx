import { Image } from 'expo-image';
import { getFileUrl } from '@/base/files';
import type { PictureProps } from './Picture.types';

/** A picture of the file storage, kept on the phone once it was shown. */
export function Picture({ path, label, contentFit = 'contain', onLoad, onError, ...props }: PictureProps) {
  return (
    <Image
      {...props}
      cachePolicy="disk"
      contentFit={contentFit}
      source={getFileUrl(path) || null}
      alt={label}
      aria-hidden={!label || undefined}
      onLoad={({ source }) => onLoad?.(source)}
      onError={({ error }) => onError?.(error)}
    />
  );
}

/** Keeps a picture ready, so that it shows at once. Says whether it came. */
export const fetchPicture = (address: string): Promise<boolean> => Image.prefetch(address);
