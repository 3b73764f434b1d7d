import { View } from 'react-native';
import { Moving, SETTLE } from '@/ui/Moving';
import { Picture } from '@/ui/Picture';
import { StyleSheet } from '@/ui/theme';
import { cardPath } from '../records';

interface BurstProps {
  size: number;
  /** Before that it only loads. */
  isOn: boolean;
}

/** Rays that turn behind a new card, and stars that fly apart once. Lies in the middle of its box. */
export function Burst({ size, isOn }: BurstProps) {
  const box = { width: size, height: size, marginTop: -size / 2, marginLeft: -size / 2 };
  return (
    <View style={[styles.light, box]}>
      <Moving
        frames={[{ opacity: 0, scale: 0.5 }, {}]}
        time={700}
        easing={SETTLE}
        isOn={isOn}
        style={styles.whole}
      >
        <Moving frames={[{ turn: 0 }, { turn: 360 }]} time={16_000} repeats isOn={isOn} style={styles.whole}>
          <Picture path={cardPath('shine.webp')} style={styles.whole} />
        </Moving>
      </Moving>
      <Moving
        frames={[{ opacity: 0, scale: 0.3 }, { scale: 0.8 }, { opacity: 0, scale: 1.25 }]}
        time={1000}
        easing={SETTLE}
        isOn={isOn}
        style={styles.whole}
      >
        <Picture path={cardPath('sparks.webp')} style={styles.whole} />
      </Moving>
    </View>
  );
}

const styles = StyleSheet.create({
  light: { position: 'absolute', top: '50%', left: '50%', pointerEvents: 'none' },
  whole: StyleSheet.absoluteFill,
});
