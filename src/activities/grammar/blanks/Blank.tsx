import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { noSuggestProps } from '@/practice/typing';
import { Tap } from '@/ui/Tap';
import { Text, TextInput } from '@/ui/Text';
import { Ink, ms, StyleSheet, s } from '@/ui/theme';
import type { useTyping } from './useTyping';

const FONT = isTablet ? 24 : 20;
/** How wide the letters of an answer are on average, as a part of their height. */
const LETTER = 0.62;

interface BlankProps extends Omit<FieldBlankProps, 'field'> {
  typing: ReturnType<typeof useTyping>;
  /** The colour of the whole blank, once the answer is known. */
  isRight?: boolean;
  /** In place of the text: letters with a colour each. */
  children?: ReactNode;
  /** A tap on a blank that the page draws itself. */
  onPress?(): void;
}

/** One blank: a text field where the pupil types with the phone's keyboard, and a drawing of the answer otherwise. */
export function Blank({ typing, isRight, children, onPress, ...props }: BlankProps) {
  const { place, text, isActive } = props;
  const isKnown = isRight !== undefined;
  const ref = typing.sight.placeOf(place);
  if (typing.ways.system && !isKnown) {
    return (
      <View ref={ref}>
        <FieldBlank {...props} field={typing.fieldOf(place)} />
      </View>
    );
  }
  const look = isKnown && lookOf(isRight);
  return (
    <View ref={ref}>
      <Tap
        label={`第 ${place + 1} 空${text && `，${text}`}`}
        disabled={isKnown || !onPress}
        onPress={onPress}
        style={[styles.blank, isActive && styles.active, look && { borderBottomColor: look.color }]}
      >
        <Text style={[styles.text, !children && look]}>{children || text}</Text>
        {isActive && <Caret />}
      </Tap>
    </View>
  );
}

/** What is wrong is struck through, as not every pupil sees the colours. */
const lookOf = (isRight: boolean) =>
  isRight ? { color: Ink.tint } : ({ color: '#FF8684', textDecorationLine: 'line-through' } as const);

export const Letter = ({ text, isRight }: { text: string; isRight: boolean }) => (
  <Text style={lookOf(isRight)}>{text}</Text>
);

/** A browser blinks by itself; moved by the script, the caret would hold up each letter. */
const blinking = Platform.select<object>({
  web: {
    animationKeyframes: { from: { opacity: 1 }, to: { opacity: 0 } },
    animationDuration: '900ms',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
  },
});

function Caret() {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (blinking) return;
    const blink = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 900, useNativeDriver: true, isInteraction: false });
    const loop = Animated.loop(Animated.sequence([blink(0), blink(1)]));
    loop.start();
    return loop.stop;
  }, [opacity]);
  return <Animated.View style={[styles.caret, !blinking && { opacity }]} />;
}

interface FieldBlankProps {
  /** Counted from 0. */
  place: number;
  text: string;
  /** Where the next letter goes. */
  isActive: boolean;
  field: ReturnType<ReturnType<typeof useTyping>['fieldOf']>;
  onChange(text: string): void;
  /** The return key. */
  onReturn(): void;
}

/** As wide as its text. */
function FieldBlank({ place, text, isActive, field, onChange, onReturn }: FieldBlankProps) {
  const { width } = useWindowDimensions();
  const room = Math.max(s(80), width - s(70));
  const needed = text.length * ms(FONT) * LETTER + s(8);
  // A long answer shrinks, as far as it stays readable, before it scrolls.
  const fontSize = ms(FONT) * Math.max(Math.min(room / needed, 1), isTablet ? 1 : 0.8);
  return (
    <View style={[styles.blank, { maxWidth: room }, isActive && styles.active]}>
      {/* Nobody sees this text: it gives the field its width. */}
      <Text aria-hidden numberOfLines={1} style={[styles.text, styles.measure, { fontSize }]}>
        {text}
      </Text>
      <TextInput
        {...noSuggestProps({ allowStylus: isTablet })}
        {...field}
        aria-label={`第 ${place + 1} 空`}
        value={text}
        onChangeText={onChange}
        onSubmitEditing={onReturn}
        returnKeyType="next"
        submitBehavior="submit"
        style={[styles.text, styles.field, { fontSize }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  blank: {
    minWidth: s(65),
    minHeight: ms(34),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: s(2),
    paddingHorizontal: s(5),
    borderBottomWidth: s(2),
    borderBottomColor: Ink.faint,
  },
  active: { borderBottomColor: Ink.tint },
  text: { fontSize: ms(FONT), lineHeight: ms(34), fontWeight: '600', color: Ink.strong },
  caret: { ...blinking, width: s(2), height: ms(22), borderRadius: s(1), backgroundColor: Ink.tint },
  measure: { opacity: 0 },
  field: {
    ...StyleSheet.absoluteFill,
    minWidth: 0,
    padding: 0,
    textAlign: 'center',
  },
});
