import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { useNativeDriver } from '@/ui/animation';
import { GradientView } from '@/ui/GradientView';
import { Text } from '@/ui/Text';
import { useAnnounce } from '@/ui/useAnnounce';
import { aiExplainStyles as styles } from './styles';
import type { TeacherChatView } from './TeacherChat';

const THINKING = 'AI老师正在思考';
const NO_REPLY = '暂未收到回复，请重试';
const CYCLE = 1500;
const DOTS = [0, 1, 2];

/** Says under the talk that the teacher is thinking or did not answer. */
export function RenderStatus({ status }: Pick<TeacherChatView, 'status'>) {
  useAnnounce(status === 'waiting' ? THINKING : status === 'error' && NO_REPLY);
  if (status === 'waiting') return <Waiting />;
  if (status === 'empty') return null;
  return (
    <View role="alert" style={styles.requestError}>
      <GradientView colors={['rgba(17,24,28,0)', 'rgba(17,24,28,0.2)']} style={styles.requestErrorLine} />
      <Text style={styles.requestErrorText}>{NO_REPLY}</Text>
      <GradientView colors={['rgba(17,24,28,0.2)', 'rgba(17,24,28,0)']} style={styles.requestErrorLine} />
    </View>
  );
}

function Waiting() {
  const [cycle] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(cycle, { toValue: DOTS.length, duration: CYCLE, useNativeDriver }),
    );
    loop.start();
    return () => loop.stop();
  }, [cycle]);
  return (
    <View accessible role="status" aria-label={THINKING} style={styles.waiting}>
      {DOTS.map((dot) => {
        const opacity = cycle.interpolate({
          inputRange: [dot, dot + 0.5, dot + 1],
          outputRange: [0.25, 1, 0.25],
          extrapolate: 'clamp',
        });
        return <Animated.View key={dot} style={[styles.ball, { opacity }]} />;
      })}
    </View>
  );
}
