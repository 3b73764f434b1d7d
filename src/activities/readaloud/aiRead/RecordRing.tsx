import { View } from 'react-native';
import { AI_PURPLE } from '@/practice/sentence/leadLook';
import { CanvasProgress } from '@/speech/CanvasProgress';
import { hexAlpha, StyleSheet, s } from '@/ui/theme';

interface RecordRingProps {
  /** Seconds. */
  duration: number;
  isRunning: boolean;
  /** Design units. */
  size: number;
}

const LINE = 3;

/** Fills as the time to read runs out. */
export const RecordRing = ({ duration, isRunning, size }: RecordRingProps) => (
  <View style={[styles.ring, { width: s(size), height: s(size), borderRadius: s(size / 2) }]}>
    <View style={styles.filling}>
      {isRunning && (
        <CanvasProgress
          duration={Math.max(1, duration)}
          radius={(size - LINE) / 2}
          strokeWidth={LINE}
          outerSize={size}
          colors={{ top: AI_PURPLE, bottom: AI_PURPLE }}
        />
      )}
    </View>
    <View style={styles.dot} />
  </View>
);

const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: s(LINE),
    borderColor: hexAlpha(AI_PURPLE, 0.2),
  },
  filling: { position: 'absolute', top: -s(LINE), left: -s(LINE) },
  dot: { width: s(10), height: s(10), borderRadius: s(5), backgroundColor: AI_PURPLE },
});
