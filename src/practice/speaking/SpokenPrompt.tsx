import { View } from 'react-native';
import { EvaluateLoading } from '@/speech/EvaluateLoading';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Colors, Ground, hexAlpha, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import type { Spoken } from './useSpoken';

interface Moment extends Pick<Spoken, 'phase'>, Partial<Pick<Spoken, 'error' | 'repeats' | 'playing'>> {
  /** Whether it is a second try. */
  isAgain?: boolean;
  /** What to do, before and after the pupil has pressed the microphone; else it is to read after the model. */
  ask?: string;
  turn?: string;
  /** What the pupil reads when nothing was heard; else the usual words. */
  unheard?: string;
}

/** What the pupil does now, until there is something to score. */
export function SpokenPrompt(moment: Moment) {
  const { phase, error } = moment;
  if (error || phase === 'waiting' || phase === 'grading') {
    const isUnheard = error === 'unheard' || error === 'short';
    return (
      <EvaluateLoading isLine phase={phase} error={error} text={isUnheard ? moment.unheard : undefined} />
    );
  }
  const isListening = moment.playing === 'model';
  const isOn = isListening || phase !== 'idle';
  const icon = isListening ? 'erduo' : 'audio';
  return (
    <View role="status" style={[styles.prompt, isOn && styles.on]}>
      <IconFont name={icon} size={ms(16)} color={isOn ? Colors.light.tint : '#8B9490'} />
      <Text style={[styles.text, isOn && styles.onText]}>{textOf(moment)}</Text>
    </View>
  );
}

function textOf({ phase, repeats, playing, isAgain, ...texts }: Moment) {
  const { ask = '点击话筒，跟着读一读', turn = '轮到你了，大声读出来' } = texts;
  if (playing === 'model') return isAgain ? AGAIN : '仔细听发音';
  if (phase === 'idle') return ask;
  if (repeats === 'unheard' || repeats === 'short') return '没听清，请大声一点';
  if (phase === 'starting') return '准备录音…';
  return isAgain ? AGAIN : turn;
}

const AGAIN = '再读一遍，你可以读得更好';

const styles = StyleSheet.create({
  prompt: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(6),
    paddingHorizontal: s(14),
    paddingVertical: s(7),
    borderRadius: s(20),
    backgroundColor: Ground.page,
  },
  on: { backgroundColor: hexAlpha(Colors.light.tint, 0.12) },
  text: { ...Type.label, color: Ink.muted },
  onText: { color: '#1F9D63' },
});
