import { useState } from 'react';
import { Pressable, Text, TextInput, View } from 'react-native';
import { linearGradient } from '@/ui/gradient';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';

export interface ChatComposerProps {
  value: string;
  onChange(text: string): void;
  onSend(): void;
  onClose(): void;
  placeholder: string;
  closeLabel?: string;
  /** A reply is awaited. */
  busy: boolean;
  busyLabel?: string;
  /** The caller's own reason not to send. */
  sendDisabled?: boolean;
  /** A line under the row. */
  disclaimer?: string;
}

/** Grows with its text up to this, then scrolls. */
const INPUT = { min: s(44), max: s(118) };

/** The row in which a pupil writes to an AI partner. */
export function ChatComposer({ value, placeholder, busy, closeLabel = '完成', ...props }: ChatComposerProps) {
  const [textHeight, setTextHeight] = useState(0);
  const cantSend = busy || props.sendDisabled || value.trim() === '';
  const height = value ? Math.min(INPUT.max, Math.max(INPUT.min, textHeight)) : INPUT.min;
  return (
    <View style={styles.composer}>
      <View style={styles.row}>
        <TextInput
          multiline
          value={value}
          onChangeText={props.onChange}
          placeholder={placeholder}
          placeholderTextColor={hexAlpha(Colors.light.text, 0.4)}
          aria-label={placeholder}
          onContentSizeChange={({ nativeEvent }) => setTextHeight(nativeEvent.contentSize.height)}
          style={[styles.input, { height }]}
        />
        <Pressable
          role="button"
          disabled={cantSend}
          aria-disabled={cantSend}
          onPress={props.onSend}
          style={({ pressed }) => [
            styles.button,
            styles.send,
            pressed && styles.pressed,
            cantSend && styles.faint,
          ]}
        >
          <Text style={styles.sendText}>{busy ? (props.busyLabel ?? '发送中') : '发送'}</Text>
        </Pressable>
        <Pressable
          role="button"
          onPress={props.onClose}
          style={({ pressed }) => [styles.button, styles.close, pressed && styles.pressed]}
        >
          <Text style={styles.closeText}>{closeLabel}</Text>
        </Pressable>
      </View>
      {!!props.disclaimer && <Text style={styles.disclaimer}>{props.disclaimer}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  composer: {
    width: '100%',
    maxWidth: s(640),
    alignSelf: 'center',
    gap: s(6),
    paddingHorizontal: s(16),
    paddingVertical: s(8),
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: s(8) },
  input: {
    flex: 1,
    paddingHorizontal: s(14),
    paddingVertical: s(11),
    borderRadius: s(22),
    backgroundColor: '#F5F5F7',
    fontSize: ms(15),
    lineHeight: ms(20),
    color: Colors.light.text,
    textAlignVertical: 'center',
    outlineWidth: 0,
  },
  button: {
    minWidth: s(60),
    height: s(44),
    paddingHorizontal: s(12),
    borderRadius: s(22),
    alignItems: 'center',
    justifyContent: 'center',
  },
  send: { backgroundImage: linearGradient(['#16D0AE', '#3BC97C']) },
  sendText: { fontSize: ms(15), fontWeight: '500', color: '#fff' },
  close: { backgroundColor: '#F5F5F7' },
  closeText: { fontSize: ms(15), color: hexAlpha(Colors.light.text, 0.6) },
  pressed: { opacity: 0.7 },
  faint: { opacity: 0.5 },
  disclaimer: {
    fontSize: ms(10),
    lineHeight: ms(14),
    textAlign: 'center',
    color: hexAlpha(Colors.light.text, 0.4),
  },
});
