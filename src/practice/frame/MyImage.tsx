import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Text } from '@/ui/Text';
import { ms, StyleSheet, s, Type } from '@/ui/theme';

interface MyImageProps {
  /** The picture's address; "error" for one that is known to be missing. */
  src?: string;
  width?: number;
  height?: number;
  /** Shrinks the frame to the picture's own shape. */
  fitOriginalRatio?: boolean;
  /** What a screen reader says. */
  label?: string;
}

/** The framed picture of an exercise. */
export function MyImage({ src, fitOriginalRatio = false, ...props }: MyImageProps) {
  // A new key lets another picture start without the failure and the shape of the one before.
  return <Frame key={`${src}${fitOriginalRatio}`} {...props} src={src} fitOriginalRatio={fitOriginalRatio} />;
}

function Frame({ src, fitOriginalRatio, label, ...wanted }: MyImageProps) {
  const window = useWindowDimensions();
  const [ratio, setRatio] = useState(0);
  const [failed, setFailed] = useState(src === 'error');
  const frame = pictureFrame(window, wanted, fitOriginalRatio ? ratio : 0);

  function content() {
    if (!src) return null;
    if (failed) return <Missing />;
    return (
      <Picture
        path={src}
        label={label}
        contentFit="cover"
        style={styles.picture}
        onLoad={({ width, height }) => setRatio(height > 0 ? width / height : 0)}
        onError={(reason) => {
          console.warn('图片加载失败:', reason);
          setFailed(true);
        }}
      />
    );
  }

  return <View style={[styles.frame, frame]}>{content()}</View>;
}

function Missing() {
  return (
    <View style={styles.missing}>
      <IconFont name="tupianjiazaishibai02" size={ms(40)} color="#ACACAC" />
      <Text style={styles.missingText}>图片加载失败</Text>
    </View>
  );
}

interface Size {
  width: number;
  height: number;
}

/** On a turned tablet a picture leaves room for what belongs to it. `ratio` is 0 for a frame of its own shape. */
export function pictureFrame(window: Size, wanted: Partial<Size>, ratio: number): Size {
  const width = wanted.width ?? 0.9 * window.width;
  const height = wanted.height ?? 0.5 * window.width;
  const isTurned = isTablet && window.width > window.height;
  const shownHeight = isTurned ? Math.min(height, window.height / 3) : height;
  const shownWidth = (shownHeight * width) / height;
  if (!ratio) return { width: shownWidth, height: shownHeight };
  const fitted = Math.min(shownHeight, shownWidth / ratio);
  return { width: fitted * ratio, height: fitted };
}

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    maxWidth: '100%',
    overflow: 'hidden',
    borderRadius: s(8),
    borderWidth: 0.5,
    borderColor: '#979797',
  },
  picture: { flex: 1 },
  missing: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(8),
    backgroundColor: '#F5F5F5',
  },
  missingText: { ...Type.body, color: '#ACACAC' },
});
