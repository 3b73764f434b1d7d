import { useEffect, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';
import type { AttemptView, Failure } from './attempt';
import { DotsLoading } from './DotsLoading';

/** What the pupil can do about a failure. */
export const HINTS: Partial<Record<Failure, string>> = {
  refused: '需要麦克风权限才能录音',
  silent: '麦克风无法使用，请检查后再试',
  full: '手机存储空间不足，请清理后再试',
  late: '网络有点慢，请稍后再试',
  broken: '网络异常，请稍后重试',
};

interface EvaluateLoadingProps {
  /** The attempt's phase; without one the view shows the waiting. */
  phase?: AttemptView<unknown, unknown>['phase'];
  /** Whether no score comes, or why. */
  error?: Failure | boolean;
  /** What the pupil reads then, instead of the usual words. */
  text?: string;
  /** Takes one line only. */
  isLine?: boolean;
}

/** Stands under a recorded answer while its score is awaited, and says when none comes. */
export function EvaluateLoading({ phase = 'waiting', error, text, isLine = false }: EvaluateLoadingProps) {
  const box = [styles.box, isLine && styles.line];
  const hint = text ?? (error && error !== true ? HINTS[error] : undefined) ?? '没听清，请大声一点';
  const isWaiting = phase === 'waiting' || phase === 'grading';
  useAnnounce(error ? hint : isWaiting && '识别中');
  if (error) {
    return (
      <View role="alert" style={box}>
        <IconFont name="audio-fill" size={ms(isLine ? 18 : 28)} color={Ink.tint} />
        <Text style={styles.text}>{hint}</Text>
      </View>
    );
  }
  return isWaiting ? <Waiting box={box} /> : null;
}

function Waiting({ box }: { box: StyleProp<ViewStyle> }) {
  // Most scores come so soon that the dots would only flicker.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const appearing = Animated.timing(opacity, { toValue: 1, delay: 400, duration: 200, useNativeDriver });
    appearing.start();
    return () => appearing.stop();
  }, [opacity]);
  return (
    <Animated.View role="status" style={[box, { opacity }]}>
      <DotsLoading />
      <Text style={styles.text}>识别中</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { height: s(80), alignItems: 'center', justifyContent: 'center', gap: s(10) },
  line: { height: s(32), flexDirection: 'row' },
  text: { ...Type.label, color: Ink.soft },
});
