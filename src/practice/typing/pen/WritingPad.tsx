import { type Ref, useState } from 'react';
import { type TextInputInstance, type TextInputProps, View } from 'react-native';
import { KeyArea } from '@/platform/KeyArea';
import { IconFont } from '@/ui/IconFont';
import { Text, TextInput } from '@/ui/Text';
import { StyleSheet } from '@/ui/theme';
import { UNIT } from '../AnswerButton';
import { noSuggestProps } from '../noSuggestProps';

interface WritingPadProps
  extends Pick<TextInputProps, 'selection' | 'onSelectionChange' | 'onBlur' | 'editable'> {
  ref?: Ref<TextInputInstance>;
  value: string;
  onChangeText(text: string): void;
  /** The return key of a real keyboard. */
  onReturn(): void;
  /** What a screen reader says. */
  label: string;
  fontSize: number;
  /** From one line of writing to the next. */
  pitch: number;
  /** Height of a small letter: the distance of the four lines. */
  guide: number;
  /** Lines to write on before the text needs more. */
  leastLines?: number;
  centred?: boolean;
  /** At the top right while something is written. */
  status?: string;
}

/**
 * Ruled paper for a pen. The system turns the writing into text, and no keyboard comes up. Its texts keep their size
 * on phones that are set to large text, as the lines do.
 */
export function WritingPad({
  value,
  fontSize,
  pitch,
  guide,
  leastLines = 1,
  centred = false,
  status,
  ...props
}: WritingPadProps) {
  const [taken, setTaken] = useState(1);
  const lines = Math.max(taken, leastLines);
  /** The baseline of the first line, as the phone draws this font. */
  const [seen, setSeen] = useState<{ fontSize: number; baseline: number }>();
  const baseline = seen?.fontSize === fontSize ? seen.baseline : pitch / 2 + 0.35 * fontSize;
  const text = [
    styles.text,
    { fontSize, lineHeight: pitch, textAlign: centred ? 'center' : 'left' } as const,
  ];
  return (
    <View style={styles.paper}>
      <View style={styles.head}>
        {value ? (
          <Text allowFontScaling={false} style={styles.label}>
            你的答案
          </Text>
        ) : (
          <IconFont name="xiezuo" size={16 * UNIT} color="#6684C4" />
        )}
        {!!value && (
          <Text allowFontScaling={false} style={styles.label}>
            {status}
          </Text>
        )}
      </View>
      <KeyArea pen={props.editable === false ? 'off' : 'inside'} style={{ minHeight: lines * pitch }}>
        {Array.from({ length: lines }, (_, i) => (
          <Guides key={i} baseline={i * pitch + baseline} guide={guide} />
        ))}
        {/* Says how many lines the text takes, and where this phone's font has its baseline. */}
        <Text
          aria-hidden
          allowFontScaling={false}
          style={[text, styles.probe]}
          onLayout={({ nativeEvent }) => setTaken(Math.round(nativeEvent.layout.height / pitch))}
          onTextLayout={({ nativeEvent }) => {
            const [line] = nativeEvent.lines;
            if (!line?.ascender) return;
            const measured = Math.round(line.y + line.ascender);
            if (measured !== baseline) setSeen({ fontSize, baseline: measured });
          }}
        >
          {value || 'Aa'}
        </Text>
        {!value && <View style={[styles.caret, { top: baseline - 1.4 * guide, height: 1.5 * guide }]} />}
        <TextInput
          {...noSuggestProps({ allowStylus: true })}
          ref={props.ref}
          allowFontScaling={false}
          multiline
          scrollEnabled={false}
          showSoftInputOnFocus={false}
          submitBehavior="submit"
          caretHidden={!value}
          cursorColor="#5475B7"
          selectionColor="#5475B7"
          aria-label={props.label}
          value={value}
          editable={props.editable}
          selection={props.selection}
          onSelectionChange={props.onSelectionChange}
          onChangeText={props.onChangeText}
          onSubmitEditing={props.onReturn}
          onBlur={props.onBlur}
          style={[text, { height: lines * pitch }]}
        />
      </KeyArea>
    </View>
  );
}

/** For capitals, small letters, the baseline and tails. */
function Guides({ baseline, guide }: { baseline: number; guide: number }) {
  return [-2, -1, 0, 1].map((line) => (
    <View
      key={line}
      style={[
        styles.guide,
        { top: baseline + line * guide },
        line === -1 && styles.dashed,
        line === 0 && styles.baseline,
      ]}
    />
  ));
}

const styles = StyleSheet.create({
  paper: {
    borderWidth: 1,
    borderColor: '#6684C4',
    borderRadius: 14,
    paddingHorizontal: 24,
    paddingTop: 29,
    paddingBottom: 18,
    backgroundColor: '#F7F9FD',
  },
  head: {
    position: 'absolute',
    top: 12,
    left: 24,
    right: 24,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'none',
  },
  label: { fontSize: 13 * UNIT, color: '#6684C4' },
  text: {
    padding: 0,
    fontWeight: '500',
    color: '#18231C',
    includeFontPadding: false,
    textAlignVertical: 'top',
    outlineWidth: 0,
  },
  probe: { position: 'absolute', left: 0, right: 0, opacity: 0 },
  caret: { position: 'absolute', left: '50%', width: 2, backgroundColor: '#5475B7' },
  guide: {
    position: 'absolute',
    left: 0,
    right: 0,
    borderTopWidth: 1,
    borderColor: '#D3DDEB',
    pointerEvents: 'none',
  },
  dashed: { borderStyle: 'dashed', borderColor: '#CDD8E8' },
  baseline: { borderColor: '#B6C7DE' },
});
