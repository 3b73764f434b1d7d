import type { TextStyle, ViewStyle } from 'react-native';
import { Colors, hexAlpha, ms, s } from '@/ui/theme';

const { text, tint } = Colors.light;

const type = (size: number, line: number, fontWeight: '500' | '600', color: string = text): TextStyle => ({
  fontSize: ms(size),
  lineHeight: ms(size) * line,
  fontWeight,
  color,
});

const item = type(17, 1.8, '500');

/** The look of a block without a class. */
export const plainText: TextStyle = { ...type(24, 1.5, '500'), textTransform: 'capitalize' };

/** How the words of a class look; the last class of a block has its way. */
export const articleTextStyles: Record<string, TextStyle> = {
  h0: item,
  h1: type(23, 1.4, '600', tint),
  h2: type(20, 1.6, '600', tint),
  l1: item,
  l2: item,
  l3: item,
  n1: item,
  n2: item,
  n3: item,
};

const box = (marginTop: number, indent = 0): ViewStyle => ({
  marginTop: s(marginTop),
  paddingLeft: s(indent),
});

export const articleViewStyles: Record<string, ViewStyle> = {
  h0: box(16),
  h1: {
    ...box(24, 12),
    paddingRight: s(8),
    paddingVertical: s(4),
    borderRadius: s(8),
    backgroundColor: 'rgba(89, 196, 138, 0.1)',
  },
  h2: box(24),
  l1: box(16, 24),
  n1: box(16, 24),
  l2: box(12, 50),
  n2: box(12, 50),
  l3: box(12, 76),
  n3: box(12, 76),
};

/** A dot in the middle of an item's first line. */
const dot = (left: number, look: ViewStyle): ViewStyle => ({
  position: 'absolute',
  left: s(left),
  top: (ms(17) * 1.8 - s(5)) / 2,
  width: s(5),
  height: s(5),
  borderRadius: s(2.5),
  ...look,
});

/** What stands before the first line: a dot, or the bar of a heading. */
export const articleBulletStyles: Record<string, ViewStyle> = {
  l1: dot(4, { backgroundColor: text }),
  l2: dot(30, { backgroundColor: '#fff', borderWidth: 1, borderColor: hexAlpha('#000000', 0.8) }),
  l3: dot(56, { backgroundColor: text }),
  h1: {
    position: 'absolute',
    left: 0,
    top: s(4) + (ms(23) * 0.4) / 2,
    width: s(4),
    height: ms(23),
    borderTopRightRadius: s(2),
    borderBottomRightRadius: s(2),
    backgroundColor: tint,
  },
};

/** Where an item's number stands. */
export const articleNumberStyles: Record<string, TextStyle> = {
  n1: { left: s(4) },
  n2: { left: s(28) },
  n3: { left: s(62) },
};
