import { Image, type ImageProps } from 'expo-image';
import { getFileUrl } from '@/base/files';

export interface PictureProps extends Omit<ImageProps, 'source' | 'alt' | 'aria-label'> {
  /** The picture's path in the file storage, or a full address. Pictures that the app carries come from the app. */
  path?: string | null;
  /** What a screen reader says; a picture without one is an ornament. */
  label?: string;
}

/** A picture of the file storage, kept on the phone once it was shown. */
export function Picture({ path, label, ...props }: PictureProps) {
  return (
    <Image
      cachePolicy="disk"
      contentFit="contain"
      {...props}
      source={getFileUrl(path) || null}
      alt={label}
      aria-hidden={!label || undefined}
    />
  );
}
