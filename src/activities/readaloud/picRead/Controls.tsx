import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet } from '@/base/device';
import { formatSeconds } from '@/base/time';
import { CanvasProgress } from '@/speech/CanvasProgress';
import { DotsLoading } from '@/speech/DotsLoading';
import { useCountdown } from '@/speech/useCountdown';
import { IconFont } from '@/ui/IconFont';
import { IconTap } from '@/ui/IconTap';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { TextTap } from '@/ui/TextTap';
import { hexAlpha, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { useHelp } from '../help';
import type { PictureReading } from './usePictureSentence';

/** Explanations, the model or the recording, and the way past a sentence. */
export function Controls({ reading }: { reading: PictureReading }) {
  const { attempt, isHeard, toggle, skip } = reading;
  const { phase, willRepeat, bar } = attempt;
  const isWaiting = !isHeard && (phase === 'waiting' || phase === 'grading');
  const [isExplained, setExplained] = useHelp();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.controls, { paddingBottom: Math.max(bottom, s(20)) }]}>
      <View style={styles.side}>
        <IconTap
          label={isExplained ? '收起提示' : '显示提示'}
          icon={isExplained ? 'idea' : 'a-014_tishi'}
          size={24}
          color={Ink.onColor}
          onPress={() => setExplained(!isExplained)}
        />
      </View>
      {bar.show ? (
        <Ring key={phase} {...bar} />
      ) : (
        <View style={styles.middle}>
          {!willRepeat && (
            <Tap label={isHeard ? '暂停' : '播放'} onPress={toggle} style={styles.play}>
              {isWaiting ? (
                <DotsLoading color={Ink.onColor} />
              ) : (
                <IconFont name={isHeard ? 'repause' : 'a-Slice3'} size={ms(32)} color={Ink.onColor} />
              )}
            </Tap>
          )}
        </View>
      )}
      <View style={[styles.side, styles.end]}>
        {bar.show && <TextTap label="取消" color={Ink.onColor} onPress={bar.onCancel} />}
        {!bar.show && skip && <TextTap label="跳过" icon="skip" color={Ink.onColor} onPress={skip} />}
      </View>
    </View>
  );
}

/** How much of the recording's time is left; a tap ends it. */
function Ring({ countdown = 0, isRunning, onClick }: PictureReading['attempt']['bar']) {
  const left = useCountdown(countdown, isRunning, onClick);
  return (
    <View style={[styles.middle, isTablet && styles.beside]}>
      <View style={styles.ring}>
        {isRunning && <CanvasProgress duration={countdown} radius={28} strokeWidth={4} outerSize={RING} />}
        <Tap label="结束" onPress={onClick} style={styles.stop}>
          <View style={styles.dot} />
        </Tap>
      </View>
      {/* The last second shows 00:00. */}
      <Text style={styles.time}>{formatSeconds(Math.max(left - 1, 0))}</Text>
    </View>
  );
}

/** Design units. */
const RING = 64;

const styles = StyleSheet.create({
  controls: { flexDirection: 'row', alignItems: 'center', minHeight: s(110) },
  side: { flex: 1 },
  end: { alignItems: 'flex-end' },
  middle: { width: s(120), alignItems: 'center', gap: s(4) },
  beside: { flexDirection: 'row', justifyContent: 'center', gap: s(12) },
  play: {
    width: s(64),
    height: s(64),
    borderRadius: s(32),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: hexAlpha('#ffffff', 0.2),
  },
  // It keeps its place also while the recording connects.
  ring: { width: s(RING), height: s(RING) },
  stop: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  dot: { width: ms(18), height: ms(18), borderRadius: ms(4), backgroundColor: Ink.onColor },
  time: { ...Type.note, color: Ink.onColor, fontVariant: ['tabular-nums'] },
});
