import type { TextStyle, ViewStyle } from 'react-native';

type Check = (value: unknown) => boolean;

const length: Check = (value) => typeof value === 'number' && Number.isFinite(value);
const color: Check = (value) =>
  typeof value === 'string' && /^(#[\da-f]{3,8}|rgba?\([\d., %]+\))$/i.test(value);
const oneOf =
  (...values: string[]): Check =>
  (value) =>
    values.includes(String(value));

const TEXT: Record<string, Check> = {
  color,
  backgroundColor: color,
  fontSize: length,
  lineHeight: length,
  letterSpacing: length,
  fontWeight: oneOf('normal', 'bold', '100', '200', '300', '400', '500', '600', '700', '800', '900'),
  fontStyle: oneOf('normal', 'italic'),
  textDecorationLine: oneOf('none', 'underline', 'line-through'),
};

const BOX: Record<string, Check> = {
  backgroundColor: color,
  borderRadius: length,
  padding: length,
  paddingHorizontal: length,
  paddingVertical: length,
  margin: length,
  marginTop: length,
  marginBottom: length,
  marginLeft: length,
};

function pick(style: unknown, known: Record<string, Check>): object {
  const entries = typeof style === 'object' && style ? Object.entries(style) : [];
  return Object.fromEntries(
    entries.filter(([name, value]) => Object.hasOwn(known, name) && known[name]?.(value)),
  );
}

/** What an article may say of the look of its words: a phone ends the app over a style that it doesn't know. */
export const honouredText = (style: unknown): TextStyle => pick(style, TEXT);
export const honouredBox = (style: unknown): ViewStyle => pick(style, BOX);
