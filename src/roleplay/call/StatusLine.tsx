import { View } from 'react-native';
import { useStorePart } from '@/base/Store';
import { Text } from '@/ui/Text';
import { Colors, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { SoundBars } from './SoundBars';
import type { VoiceCall } from './VoiceCall';
import type { CallView } from './view';

interface StatusLineProps {
  call: Pick<VoiceCall, 'current' | 'subscribe'>;
  /** Whether it also tells of what has no words for pupils, such as "AI Calling...". */
  showsAll: boolean;
}

/** Whose turn it is. */
export function StatusLine({ call, showsAll }: StatusLineProps) {
  const callStatus = useStorePart(call, (view) => view.callStatus);
  const hasBegun = useStorePart(call, ({ utterance }) => utterance !== '');
  const isListening = callStatus === 'Listening...';
  return (
    <View role="status" style={[styles.line, isListening && styles.turn]}>
      {isListening &&
        (hasBegun ? (
          <SoundBars color={Ink.onColor} />
        ) : (
          <View style={styles.dots}>
            {[0, 1, 2].map((dot) => (
              <View key={dot} style={styles.dot} />
            ))}
          </View>
        ))}
      <Text style={[styles.text, callStatus === 'Retrying' && styles.warning]}>
        {wordsFor(callStatus, hasBegun) ?? (showsAll ? callStatus : '')}
      </Text>
    </View>
  );
}

function wordsFor(status: CallView['callStatus'], hasBegun: boolean): string | undefined {
  switch (status) {
    case 'Listening...':
      return hasBegun ? '正在听' : '你可以开始说话';
    case 'Thinking...':
      return '正在思考';
    case 'Retrying':
      return '网络延迟，正在重连...';
    case '录音失败':
      return status;
  }
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(8),
    minHeight: s(38),
    paddingHorizontal: s(20),
    borderRadius: s(19),
  },
  // The pupil's turn is seen at a glance.
  turn: { backgroundColor: Colors.light.tint },
  dots: { flexDirection: 'row', gap: s(4) },
  dot: { width: s(5), height: s(5), borderRadius: s(3), backgroundColor: Ink.onColor },
  text: { ...Type.lead, color: Ink.onColor },
  warning: { color: '#F5D35C' },
});
