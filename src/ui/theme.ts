import { Dimensions, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { DUO_MODEL_ID, isIos, isLargeTablet, isTablet } from '@/base/device';
import { device } from '@/platform/device';

export { StyleSheet };

const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 812;

// Every factor is fixed at start, so that style tables are built once and stay right after a turn.
const window = Dimensions.get('window');
const isDuo = isIos && device.modelId === DUO_MODEL_ID;
// A browser's low window is no larger phone.
const widthRatio = (isDuo ? 466 : Math.min(window.width, window.height)) / DESIGN_WIDTH;
const heightRatio = (isDuo ? 678 : window.height) / DESIGN_HEIGHT;
const tabletFactor = isLargeTablet ? 1.4 : isTablet ? 1.2 : undefined;
const moderateFactor = Math.min(1 + (widthRatio - 1) * (isTablet ? 0.5 : 1), 1.3);

/** Scales a design size of a box: widths, heights, paddings, gaps, radii. */
export const s = (size: number) => size * (tabletFactor ?? widthRatio);
/** Scales a design size by the screen's height. */
export const vs = (size: number) => size * (tabletFactor ?? heightRatio);
/** Scales type and icons, which grow less than boxes. */
export const ms = (size: number) => size * moderateFactor;

export const Colors = {
  light: {
    icon: '#687076',
    text: '#11181C',
    background: '#fff',
    tint: '#3BC97C',
    tintGrad: '#16D0AE',
    gold: '#fd9700',
    goldGrad: '#FFCE7A',
    purple: '#7169FF',
    purpleGrad: '#9995FF',
    red: '#FF8684',
    redGrad: '#FE9B86',
  },
  /** Never shown as a whole: screens take its golds for cups and rewards. */
  dark: {
    icon: '#9BA1A6',
    text: '#ECEDEE',
    background: '#151718',
    tint: '#fff',
    tintGrad: '#ECEDEE',
    gold: '#FFCE7A',
    goldGrad: '#FFEFD0',
    goldText: '#9F6227',
    purple: '#A573FF',
    purpleGrad: '#F4ABCE',
    purpleText: '#6800C5',
  },
} as const;

/** Corner radii in design units. */
export const Radius = { default: 12, big: 16, small: 8 } as const;

export const Fonts = isIos
  ? { sans: 'system-ui', serif: 'ui-serif', rounded: 'ui-rounded', mono: 'ui-monospace' }
  : { sans: 'normal', serif: 'serif', rounded: 'normal', mono: 'monospace' };

const type = (fontSize: number, lineHeight: number) => ({
  fontSize: ms(fontSize),
  lineHeight: ms(lineHeight),
});

/** The eight text sizes. A style takes one with `...Type.body`. */
export const Type = {
  /** Badges and figures under icons. */
  tiny: type(12, 17),
  /** Captions, hints, what stands under a title. */
  note: type(13, 18),
  /** Labels of controls and second lines. */
  label: type(14, 20),
  /** Running text. */
  body: type(15, 22),
  /** Rows and buttons that matter. */
  lead: type(16, 23),
  /** The title of a card, a dialog or a page. */
  title: type(18, 25),
  /** The sentence or question of an exercise. */
  heading: type(20, 28),
  /** The one word or figure that a page is about. */
  display: type(24, 34),
} as const;

/** The colours of texts, icons and lines, from the strongest. */
export const Ink = {
  strong: Colors.light.text,
  soft: 'rgba(17, 24, 28, 0.7)',
  muted: 'rgba(17, 24, 28, 0.6)',
  faint: 'rgba(17, 24, 28, 0.35)',
  line: 'rgba(17, 24, 28, 0.15)',
  /** What is chosen or right, and links. */
  tint: Colors.light.tint,
  /** What went wrong. */
  wrong: '#EC654C',
  /** On a coloured or dark ground. */
  onColor: '#fff',
} as const;

/** The colours that pages, boxes and controls are filled with. */
export const Ground = {
  page: '#fff',
  /** A page on which cards lie. */
  backdrop: '#f9fcfb',
  /** Quiet boxes, unchosen options and controls that are off. */
  quiet: '#F5F5F7',
  /** Content that stands out a little: an example, the question, a table's head. */
  pale: '#F1FAF6',
  /** What is chosen or right. */
  tint: '#E3F9F5',
  /** What went wrong. */
  wrong: '#FFF1EF',
  /** Cups and rewards. */
  gold: '#FFF6E3',
  /** The AI teacher. */
  purple: '#F3F2FF',
} as const;

/** Colours that run from left to right over buttons, marks and scores. */
export const Gradients = {
  green: [Colors.light.tintGrad, Colors.light.tint],
  amber: ['#FABF2B', '#FD9700'],
  red: ['#F15887', '#FE9B86'],
} as const;

/** The app has one look, whatever the phone is set to. */
export const useColorScheme = () => 'light' as const;

type ThemeColor = keyof typeof Colors.light & keyof typeof Colors.dark;

/** A theme colour by name, unless the caller brings one of its own. */
export function useThemeColor(own: { light?: string; dark?: string }, name: ThemeColor): string {
  const scheme = useColorScheme();
  return own[scheme] ?? Colors[scheme][name];
}

/** A hex colour with an alpha; any other text comes back unchanged. */
export function hexAlpha<Color extends string | null | undefined>(
  color: Color,
  alpha: number,
): Color | string {
  const hex = color?.trim();
  if (!hex?.startsWith('#')) return color;
  const digits = hex.length === 4 ? hex.replace(/[^#]/g, '$&$&') : hex;
  const channel = (at: number) => Number.parseInt(digits.slice(at, at + 2), 16) || 0;
  return `rgba(${channel(1)}, ${channel(3)}, ${channel(5)}, ${alpha})`;
}

/** One drop shadow for both platforms. */
export function shadow(shadowColor = 'rgba(0,0,0,0.25)', width = 0, height = 8, shadowRadius = 24) {
  return {
    shadowColor,
    shadowOffset: { width, height },
    shadowOpacity: isIos ? 0.2 : 1,
    shadowRadius,
    elevation: Math.round(0.6 * shadowRadius + 0.6 * Math.abs(height)),
  };
}

const TEXT_STYLES = new Set([
  'fontSize',
  'fontWeight',
  'lineHeight',
  'fontFamily',
  'fontStyle',
  'letterSpacing',
  'textDecorationLine',
  'textTransform',
  'fontVariant',
  'textAlign',
]);

/** Splits a style into what the text takes and what its box takes. */
export function parseStyle(style?: StyleProp<TextStyle | ViewStyle>) {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  return {
    textStyle: Object.fromEntries(entries.filter(([name]) => TEXT_STYLES.has(name))) as TextStyle,
    viewStyle: Object.fromEntries(entries.filter(([name]) => !TEXT_STYLES.has(name))) as ViewStyle,
  };
}

/** The white box on which pages put what belongs together. It brings no padding. */
export const card = {
  borderRadius: s(Radius.big),
  backgroundColor: Ground.page,
  // Not `shadow`, which an iPhone draws too faint for this colour.
  boxShadow: '0 2px 12px rgba(30, 90, 70, 0.08)',
} as const;

/** The same for one of many in a list. */
export const smallCard = {
  ...card,
  borderRadius: s(Radius.default),
  boxShadow: '0 2px 8px rgba(30, 90, 70, 0.08)',
} as const;

/** A column in the middle of a tablet's page: lines across all of it would be hard to follow. */
export const column = { width: '100%', maxWidth: s(560), alignSelf: 'center' } as const;

/** Takes away the browser's ring around a text field or a window, whose focus shows without it. */
export const noRing = { outlineStyle: 'solid', outlineWidth: 0 } as const;
