import { useWindowDimensions, View } from 'react-native';
import type { PictureOption } from '@/practice/results';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { useDuoOuterScreen } from '@/ui/page';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ground, Ink, ms, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { useTurnedTablet } from '@/ui/useTurnedTablet';

interface MapImageOptionProps {
  item: PictureOption;
  label: string;
  /** Before the word was heard the picture keeps only its room. */
  isShown: boolean;
  /** On the chosen picture. */
  mark?: 'right' | 'wrong';
  caption?: string;
  onPress(): void;
  onImageError(): void;
}

const marks = {
  right: { icon: 'duihao', color: Ink.tint, says: '，正确' },
  wrong: { icon: 'close', color: '#FF8684', says: '，错误' },
} as const;

/** A picture that may belong to the word. */
export function MapImageOption({ item, label, isShown, mark, caption, ...on }: MapImageOptionProps) {
  const size = useSize();
  const { icon, color, says } = mark ? marks[mark] : {};
  return (
    <Tap
      role="radio"
      label={label + (says ?? '')}
      aria-checked={!!mark}
      aria-hidden={!isShown}
      disabled={!isShown}
      onPress={on.onPress}
      style={[styles.box, size, !isShown && styles.hidden]}
    >
      {item.isErrImg || !item.src ? (
        <View style={styles.missing}>
          <IconFont name="tupianjiazaishibai02" size={ms(40)} color={Ink.faint} />
        </View>
      ) : (
        <Picture path={item.src} contentFit="cover" style={styles.picture} onError={on.onImageError} />
      )}
      {!!caption && <Text style={styles.caption}>{caption}</Text>}
      {icon && (
        <View style={[styles.mark, { backgroundColor: color }]}>
          <IconFont name={icon} size={ms(26)} color={Ink.onColor} />
        </View>
      )}
    </Tap>
  );
}

/** Such that both pictures of a word are in sight together. */
function useSize() {
  const { width, height } = useWindowDimensions();
  const isOuter = useDuoOuterScreen();
  if (useTurnedTablet()) return { width: 0.6 * height, height: 0.34 * height };
  return isOuter
    ? { width: 0.6 * width, height: 0.34 * width }
    : { width: 0.8 * width, height: 0.45 * width };
}

const MARK = s(48);

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: s(Radius.default),
    backgroundColor: Ground.quiet,
  },
  hidden: { opacity: 0 },
  picture: StyleSheet.absoluteFill,
  missing: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: s(6),
    textAlign: 'center',
    ...Type.lead,
    color: Ink.onColor,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  mark: {
    width: MARK,
    height: MARK,
    borderRadius: MARK / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
