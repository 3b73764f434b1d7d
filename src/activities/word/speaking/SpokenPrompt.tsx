import { Text, View } from 'react-native';
import type { Failure } from '@/speech/attempt';
import { EvaluateLoading } from '@/speech/EvaluateLoading';
import { IconFont, type IconName } from '@/ui/IconFont';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';
import type { Spoken } from './useSpokenWord';

/** What the pupil does now, until there is something to score. */
export function SpokenPrompt({
  phase,
  error,
  repeats,
  playing,
}: Pick<Spoken, 'phase' | 'error' | 'repeats' | 'playing'>) {
  if (error) return <EvaluateLoading error={error} />;
  const { icon, text, isOn } = promptOf(playing === 'model' ? 'listening' : phase, repeats);
  return (
    <View role="status" style={[styles.prompt, isOn && styles.on]}>
      <IconFont name={icon} size={ms(16)} color={isOn ? Colors.light.tint : '#8B9490'} />
      <Text style={[styles.text, isOn && styles.onText]}>{text}</Text>
    </View>
  );
}

function promptOf(moment: string, repeats?: Failure): { icon: IconName; text: string; isOn: boolean } {
  if (moment === 'listening') return { icon: 'erduo', text: '仔细听发音', isOn: true };
  const isRecording = moment === 'recording';
  if (repeats === 'unheard' || repeats === 'short') {
    return { icon: 'audio', text: '没听清，请大声一点', isOn: isRecording };
  }
  if (isRecording) return { icon: 'audio', text: '轮到你了，大声读出来', isOn: true };
  if (moment === 'starting') return { icon: 'audio', text: '准备录音…', isOn: false };
  return { icon: 'audio', text: '点击话筒，跟着读一读', isOn: false };
}

const styles = StyleSheet.create({
  prompt: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(6),
    paddingHorizontal: s(14),
    paddingVertical: s(7),
    borderRadius: s(20),
    backgroundColor: '#fff',
  },
  on: { backgroundColor: hexAlpha(Colors.light.tint, 0.12) },
  text: { fontSize: ms(14), lineHeight: ms(20), color: '#8B9490' },
  onText: { color: '#1F9D63' },
});
