import { useEffect, useState } from 'react';
import { Animated, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet } from '@/base/device';
import { formatSeconds } from '@/base/time';
import { device } from '@/platform/device';
import { useNativeDriver } from '@/ui/animation';
import { GradientView } from '@/ui/GradientView';
import { isDuoOuterScreen } from '@/ui/page';
import { Tap } from '@/ui/Tap';
import { TapShield } from '@/ui/TapShield';
import { Text } from '@/ui/Text';
import { Ground, hexAlpha, Ink, ms, StyleSheet, s, shadow, Type } from '@/ui/theme';
import { CanvasProgress } from './CanvasProgress';
import { RING_COLORS } from './CanvasProgress.types';
import { useCountdown } from './useCountdown';

export interface RecordingProps {
  show: boolean;
  /** Whether the microphone is open already; until then the time stands still. */
  isRunning?: boolean;
  /** Seconds that the recording may take. */
  countdown?: number;
  /** Lets the bar shrink on the folding phone's outer screen. */
  compactDuoOuter?: boolean;
  /** The bar lies in a panel, not across a turned tablet. */
  inPanel?: boolean;
  /** Stops the recording. */
  onClick(): void;
  /** Drops the recording. */
  onCancel(): void;
}

/** The bar over the bottom of an activity while the pupil records. It only shows: the attempt holds the microphone. */
export function Recording({ show, countdown = 5, ...props }: RecordingProps) {
  return (
    <>
      {show && <Bar key={countdown} countdown={countdown} {...props} />}
      {/* The bar's stop button lies where the activity's own recording button is. */}
      <TapShield key={String(show)} />
    </>
  );
}

function Bar({
  isRunning = true,
  countdown,
  compactDuoOuter = true,
  inPanel = false,
  onClick,
  onCancel,
}: Omit<RecordingProps, 'show'> & { countdown: number }) {
  const left = useCountdown(countdown, isRunning, onClick);
  const { ring, button, bar } = useMeasures(compactDuoOuter, inPanel);
  const gap = s((ring - button) / 2);
  const [rise] = useState(() => new Animated.Value(bar.height));
  useEffect(() => {
    const rising = Animated.timing(rise, { toValue: 0, duration: 180, useNativeDriver });
    rising.start();
    return () => rising.stop();
  }, [rise]);

  return (
    <Animated.View style={[styles.bar, bar, { transform: [{ translateY: rise }] }]}>
      <Tap label="结束录音" details={[formatSeconds(left)]} onPress={onClick} style={styles.side}>
        <Text style={styles.time}>{formatSeconds(left)}</Text>
      </Tap>
      <View style={{ width: s(ring), height: s(ring) }}>
        <View style={[styles.track, { borderWidth: gap, borderRadius: s(ring / 2) }]} />
        {isRunning && (
          <CanvasProgress
            duration={countdown}
            radius={(button + ring) / 4}
            strokeWidth={(ring - button) / 2}
            outerSize={ring}
          />
        )}
        <Tap label="结束" onPress={onClick} style={[styles.stop, { inset: gap }]}>
          <GradientView
            colors={[RING_COLORS.top, RING_COLORS.bottom]}
            borderRadius={s(button / 2)}
            style={styles.fill}
          >
            <Text style={[styles.end, { fontSize: ms(button / 4.2) }]}>结束</Text>
          </GradientView>
        </Tap>
      </View>
      <Tap label="取消" onPress={onCancel} style={styles.side}>
        <Text style={styles.cancel}>取消</Text>
      </Tap>
    </Animated.View>
  );
}

/** Sizes in design units, and the bar's own style. */
function useMeasures(compactDuoOuter: boolean, inPanel: boolean) {
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const isCompact = compactDuoOuter && isDuoOuterScreen(device.os, device.modelId, width, height);
  const isLandscape = isTablet && width > height;
  const isSmall = isCompact || isTablet;
  const space = Math.max(bottom, s(isCompact ? 6 : isLandscape ? 12 : 34));
  return {
    ring: isSmall ? 44 : 70,
    button: isSmall ? 40 : 64,
    bar: {
      height: isSmall ? s(isCompact ? 48 : isLandscape ? 54 : 58) + space : s(105),
      paddingBottom: isSmall ? space : 0,
      paddingHorizontal: isLandscape && !inPanel ? width / 4 : 0,
    },
  };
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    backgroundColor: Ground.page,
    ...shadow(hexAlpha('#000', 0.12), 0, -4, 16),
  },
  side: { minWidth: s(50), height: s(50), alignItems: 'center', justifyContent: 'center' },
  time: { ...Type.body, color: '#333', fontVariant: ['tabular-nums'] },
  cancel: { ...Type.body, color: Ink.soft },
  track: { ...StyleSheet.absoluteFill, borderColor: '#E7F5EF' },
  stop: { position: 'absolute', padding: s(2) },
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  end: { fontWeight: 'bold', color: Ink.onColor },
});
