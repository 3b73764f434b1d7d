import { createContext, type ReactNode, useState } from 'react';
import { useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconFont } from '@/ui/IconFont';
import { Moving } from '@/ui/Moving';
import { Tap } from '@/ui/Tap';
import { Ground, ms, StyleSheet, s } from '@/ui/theme';
import { touches } from '@/ui/touches';
import { useOwnWidth } from '@/ui/useOwnWidth';
import { footerLayout } from './footerLayout';

export { landscapeFooterMetrics, practiceFooterSmallButtonSize } from './footerLayout';

/** Whether the buttons lie in the compact footer of a folding phone's outer screen. */
export const CompactPracticeFooterContext = createContext(false);

export interface PracticeFooterProps {
  /** A tap beside the buttons. */
  onClick?(): void;
  showLeft?: boolean;
  onClickLeft?(): void;
  /** The right arrow is on once the element on screen is answered. */
  showRight?: boolean;
  onClickRight?(): void;
  /** A tap on an arrow that is off. */
  onClickHideLeft?(): void;
  onClickHideRight?(): void;
  /** How an arrow that is off looks, and how it takes touches. */
  hideButtonStyle?: Pick<ViewStyle, 'opacity' | 'pointerEvents'>;
  /** The activity lays itself out for a turned screen. */
  nativeLandscape?: boolean;
  compactDuoOuter?: boolean;
  /** Moves the controls of a wide bar towards the middle. */
  centeredControls?: boolean;
  /** The bar is as wide as the window. */
  fullWidth?: boolean;
  /** The activity's own buttons. */
  children?: ReactNode;
}

/** Twice a little to the right. */
const NUDGES = [{}, { x: s(7) }, {}, { x: s(7) }, {}] as const;

/** The bar at the bottom of an activity: back, its own buttons, and on. */
export function PracticeFooter({
  showLeft = true,
  showRight = false,
  children,
  ...props
}: PracticeFooterProps) {
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { width, measured } = useOwnWidth();
  const { bar, arrow, compact, isDuo } = footerLayout({
    window,
    barWidth: props.fullWidth ? window.width : width,
    bottomInset: bottom,
    nativeLandscape: props.nativeLandscape ?? false,
    compactDuoOuter: props.compactDuoOuter ?? true,
    centeredControls: props.centeredControls ?? false,
  });
  const look = { size: isDuo ? 18 : 20, box: arrow, offStyle: props.hideButtonStyle };
  const isAlone = !children;
  return (
    <View
      {...measured}
      style={[styles.bar, bar, isAlone && styles.alone]}
      onStartShouldSetResponder={() => !!props.onClick}
      onResponderRelease={props.onClick}
    >
      <Arrow
        {...look}
        name="left"
        label="上一个"
        isOn={showLeft}
        onPress={props.onClickLeft}
        onPressOff={props.onClickHideLeft}
      />
      <CompactPracticeFooterContext value={compact}>{children}</CompactPracticeFooterContext>
      <Arrow
        {...look}
        name="right"
        label="下一个"
        isOn={showRight}
        onPress={props.onClickRight}
        onPressOff={props.onClickHideRight}
      />
    </View>
  );
}

interface ArrowProps {
  name: 'left' | 'right';
  label: string;
  size: number;
  box: ViewStyle;
  isOn: boolean;
  offStyle?: PracticeFooterProps['hideButtonStyle'];
  onPress?(): void;
  onPressOff?(): void;
}

function Arrow({ name, label, size, box, isOn, offStyle, onPress, onPressOff }: ArrowProps) {
  // The way on has just opened: the arrow nudges, and stands still on a page that opens with it.
  const [last, setLast] = useState({ isOn, openings: 0 });
  if (last.isOn !== isOn) setLast({ isOn, openings: last.openings + (isOn ? 1 : 0) });
  // An arrow that is off but tells why takes taps on all of its area.
  const taken = touches[offStyle?.pointerEvents ?? (onPressOff ? 'auto' : 'box-none')];
  const off = [{ opacity: offStyle?.opacity ?? 0.2 }, taken];
  return (
    <Tap
      label={label}
      aria-disabled={!isOn && !onPressOff}
      hitSlop={isOn ? s(24) : 0}
      onPress={isOn ? onPress : onPressOff}
      style={[styles.arrow, box, !isOn && off]}
    >
      <Moving key={last.openings} frames={NUDGES} time={900} isOn={name === 'right' && last.openings > 0}>
        <IconFont name={name} size={ms(size)} color="#000" />
      </Moving>
    </Tap>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: Ground.page,
    boxShadow: '0 -2px 12px rgba(17, 24, 28, 0.06)',
  },
  alone: { justifyContent: 'center', gap: s(100) },
  arrow: { alignItems: 'center', justifyContent: 'center' },
});
