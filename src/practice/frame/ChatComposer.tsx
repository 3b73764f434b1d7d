import { useState } from 'react';
import { View } from 'react-native';
import { linearGradient } from '@/ui/gradient';
import { Tap } from '@/ui/Tap';
import { Text, TextInput } from '@/ui/Text';
import { column, Gradients, Ground, Ink, ms, noRing, StyleSheet, s, Type } from '@/ui/theme';

interface ChatComposerProps {
  value: string;
  onChange(text: string): void;
  onSend(): void;
  onClose(): void;
  placeholder: string;
  closeLabel?: string;
  /** Whether a reply is awaited. */
  busy: boolean;
  busyLabel?: string;
  /** The caller's own reason not to send. */
  sendDisabled?: boolean;
  /** A line under the row. */
  disclaimer?: string;
}

/** The height of the text field: it grows with its text up to `max`, then scrolls. */
const INPUT = { min: s(44), max: s(118) };

/** The row in which a pupil writes to an AI partner. */
export function ChatComposer({ value, placeholder, busy, closeLabel = '完成', ...props }: ChatComposerProps) {
  const [textHeight, setTextHeight] = useState(0);
  const cantSend = busy || props.sendDisabled || value.trim() === '';
  const sendLabel = busy ? (props.busyLabel ?? '发送中') : '发送';
  const height = value ? Math.min(INPUT.max, Math.max(INPUT.min, textHeight)) : INPUT.min;
  return (
    <View style={styles.composer}>
      <View style={styles.row}>
        <TextInput
          multiline
          value={value}
          onChangeText={props.onChange}
          placeholder={placeholder}
          aria-label={placeholder}
          onContentSizeChange={({ nativeEvent }) => setTextHeight(nativeEvent.contentSize.height)}
          style={[styles.input, { height }]}
        />
        <Tap
          label={sendLabel}
          disabled={cantSend}
          onPress={props.onSend}
          style={[styles.button, styles.send, cantSend && styles.faint]}
        >
          <Text style={styles.sendText}>{sendLabel}</Text>
        </Tap>
        <Tap label={closeLabel} onPress={props.onClose} style={[styles.button, styles.close]}>
          <Text style={styles.closeText}>{closeLabel}</Text>
        </Tap>
      </View>
      {!!props.disclaimer && <Text style={styles.disclaimer}>{props.disclaimer}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  composer: {
    ...column,
    gap: s(6),
    paddingHorizontal: s(16),
    paddingVertical: s(8),
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: s(8) },
  input: {
    ...Type.body,
    ...noRing,
    flex: 1,
    paddingHorizontal: s(14),
    paddingVertical: s(11),
    borderRadius: s(22),
    backgroundColor: Ground.quiet,
    color: Ink.strong,
    textAlignVertical: 'center',
  },
  button: {
    minWidth: s(60),
    height: s(44),
    paddingHorizontal: s(12),
    borderRadius: s(22),
    alignItems: 'center',
    justifyContent: 'center',
  },
  send: { backgroundImage: linearGradient(Gradients.green) },
  sendText: { ...Type.body, fontWeight: '500', color: Ink.onColor },
  close: { backgroundColor: Ground.quiet },
  closeText: { ...Type.body, color: Ink.soft },
  faint: { opacity: 0.5 },
  disclaimer: {
    ...Type.tiny,
    lineHeight: ms(14),
    textAlign: 'center',
    color: Ink.muted,
  },
});
