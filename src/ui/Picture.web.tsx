import { View, type ViewStyle } from 'react-native';
import { getFileUrl } from '@/base/files';
import type { PictureProps } from './Picture.types';
import { StyleSheet } from './theme';

/** A picture of the file storage. The browser itself keeps what it has shown. */
export function Picture({ path, label, contentFit = 'contain', ...props }: PictureProps) {
  const { contentPosition, blurRadius, onLoad, onError } = props;
  const address = getFileUrl(path);
  return (
    <View aria-hidden={!label || undefined} style={[styles.box, props.style as ViewStyle]}>
      {!!address && (
        <img
          // A new picture never shows the one before while it loads.
          key={address}
          src={address}
          alt={label ?? ''}
          draggable={false}
          onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) =>
            onLoad?.({ width, height })
          }
          onError={({ currentTarget }) => {
            // A browser would draw a broken frame.
            currentTarget.style.opacity = '0';
            onError?.(address);
          }}
          style={{
            position: 'absolute',
            width: '100%',
            height: '100%',
            objectFit: contentFit,
            objectPosition:
              typeof contentPosition === 'object' ? `50% ${contentPosition.top}` : contentPosition,
            filter: blurRadius ? `blur(${blurRadius}px)` : undefined,
          }}
        />
      )}
    </View>
  );
}

/** Keeps a picture ready, so that it shows at once. Says whether it came. */
export async function fetchPicture(address: string): Promise<boolean> {
  const image = new Image();
  image.src = address;
  await image.decode();
  return true;
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
