import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { getFileUrl } from '@/base/files';
import { device } from '@/platform/device';
import { MyImage } from '@/practice/frame/MyImage';
import { duoPracticeImageSize, isDuoOuterScreen } from '@/ui/page';
import { StyleSheet } from '@/ui/theme';
import { isReadyFlag, picturePath, type WordDefinition, wordMeaning } from './definitions';
import { NoPicCard } from './NoPicCard';

export interface WordPictureProps {
  definition: WordDefinition;
  /** 1 shows the word, 2 its example. */
  variant: 1 | 2;
  /** Whether the word itself stands in for a picture that isn't there; it would give an answer away. */
  hasCard?: boolean;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** The picture of a word. */
export function WordPicture({ definition, variant, hasCard = false, children }: WordPictureProps) {
  const size = usePictureSize();
  const { word, base } = definition;
  const path = hasCard && !isReadyFlag(base, 'picReady') ? '' : picturePath(base?.pic, variant);
  return (
    <View style={styles.place}>
      {hasCard && !path ? (
        <NoPicCard scrollable word={word} meaning={wordMeaning(definition)} {...size} />
      ) : (
        <MyImage src={path ? getFileUrl(path) : 'error'} label={hasCard ? word : undefined} {...size} />
      )}
      {children}
    </View>
  );
}

/** Undefined where picture and card keep their own size. */
function usePictureSize() {
  const { width, height } = useWindowDimensions();
  if (isDuoOuterScreen(device.os, device.modelId, width, height)) return duoPracticeImageSize(width, height);
  if (!isTablet) return undefined;
  if (width < height) return { width: 0.7 * width, height: 0.38 * width };
  return { width: (height / 3) * (35 / 19), height: height / 3 };
}

const styles = StyleSheet.create({ place: { alignSelf: 'center' } });
