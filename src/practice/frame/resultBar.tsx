import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { isTablet } from '@/base/device';
import { linearGradient } from '@/ui/gradient';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { TapShield } from '@/ui/TapShield';
import { Text } from '@/ui/Text';
import { TextTap } from '@/ui/TextTap';
import { Colors, column, Gradients, Ground, hexAlpha, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';
import type { ElementOnScreen } from './useErrorReport';
export interface ResultBarProps {
  /** The verdict. */
  state?: string;
  visit: ElementOnScreen;
  /** Asks the AI teacher about the question. */
  clickAi?(): void;
  /** "mini" where there is little room. */
  size?: 'mini';
}

/** The styles of the question that an activity hands to the AI teacher. */
export const explainQuestionStyles = StyleSheet.create({
  cardTitleText: { fontSize: ms(isTablet ? 20 : 16), fontWeight: '600', color: '#000' },
  bodyText: { fontSize: ms(isTablet ? 20 : 16), lineHeight: ms(isTablet ? 28 : 22), color: '#000' },
});

interface VerdictColors {
  text: string;
  gradient: readonly string[];
  icon: string;
}

export const green: VerdictColors = { text: Ink.tint, gradient: Gradients.green, icon: '#16D0AE' };
export const amber: VerdictColors = { text: Ink.strong, gradient: Gradients.amber, icon: '#FABF2B' };
export const red: VerdictColors = { text: Colors.light.red, gradient: Gradients.red, icon: Colors.light.red };

const isRight = (state?: string) => state !== 'error';

/** A bar that covers the bottom of its activity, in the colour of the verdict. */
export function VerdictBar({ state, children, ...props }: VerdictBarProps) {
  const color = isRight(state) ? green.text : red.text;
  return (
    <View role="status" onLayout={props.onLayout} style={[styles.bar, props.style]}>
      <Tint color={color} />
      {/* On tablets under the question, which keeps to the same width. */}
      <View style={column}>{children}</View>
      {/* The way on lies where "提交" was. */}
      <TapShield />
    </View>
  );
}

interface VerdictBarProps extends Pick<ViewProps, 'onLayout' | 'style'> {
  state?: string;
  children: ReactNode;
}

/** The colour of a result bar: a line along its top and a pale ground under its content. */
export function Tint({ color, line = color }: { color?: string; line?: string }) {
  return (
    <View
      style={[styles.tint, { borderTopColor: line }, !!color && { backgroundColor: hexAlpha(color, 0.08) }]}
    />
  );
}

export function VerdictTitle({ state, mini, onReport }: { state?: string; mini: boolean; onReport(): void }) {
  const right = isRight(state);
  const { text, gradient } = right ? green : red;
  const verdict = right ? '答对了，真棒' : '真可惜，答错了';
  useAnnounce(verdict);
  return (
    <View style={[styles.titleRow, mini && styles.miniTitleRow]}>
      <View style={[styles.mark, { backgroundImage: linearGradient(gradient) }]}>
        <IconFont name={right ? 'duihao' : 'cha'} size={ms(12)} color={Ink.onColor} />
      </View>
      <Text role="heading" style={[styles.title, mini && styles.miniTitle, { color: text }]}>
        {verdict}
      </Text>
      <TextTap label="反馈" onPress={onReport} textStyle={[styles.report, mini && styles.miniReport]} />
    </View>
  );
}

interface BarButtonProps {
  label: string;
  look: 'teacher' | 'next' | 'plain';
  mini: boolean;
  width: number;
  miniWidth: number;
  onPress?(): void;
}

export function BarButton({ label, look, mini, width, miniWidth, onPress }: BarButtonProps) {
  const box = mini ? { width: s(miniWidth), height: s(36) } : { width: s(width), height: s(44) };
  return (
    <Tap label={label} onPress={onPress} style={[styles.button, looks[look], box]}>
      <Text numberOfLines={1} style={[styles.buttonText, mini && styles.miniButtonText, lookTexts[look]]}>
        {label}
      </Text>
    </Tap>
  );
}

/** Opens the AI teacher's panel. */
export const TeacherButton = (props: Pick<BarButtonProps, 'mini' | 'onPress'>) => (
  <BarButton label="有疑问？请AI老师讲解" look="teacher" width={271} miniWidth={220} {...props} />
);

const looks = StyleSheet.create({
  teacher: { backgroundColor: '#EEF' },
  next: { backgroundImage: linearGradient(green.gradient) },
  plain: { backgroundColor: Ground.quiet },
});
const lookTexts = StyleSheet.create({
  teacher: { color: '#6663E1' },
  next: { color: Ink.onColor },
  plain: { color: 'rgba(0, 0, 0, 0.5)' },
});

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    width: '100%',
    overflow: 'hidden',
    zIndex: 999,
    backgroundColor: Ground.page,
    borderTopLeftRadius: s(10),
    borderTopRightRadius: s(10),
  },
  tint: {
    ...StyleSheet.absoluteFill,
    borderTopWidth: s(2),
    borderTopLeftRadius: s(10),
    borderTopRightRadius: s(10),
    pointerEvents: 'none',
  },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    marginTop: s(24),
    marginHorizontal: s(24),
  },
  miniTitleRow: { marginTop: s(14), marginHorizontal: s(16) },
  mark: {
    width: ms(20),
    height: ms(20),
    borderRadius: ms(10),
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { ...Type.heading, flex: 1, fontWeight: '600' },
  miniTitle: { ...Type.lead },
  report: { ...Type.label, color: 'rgba(0, 0, 0, 0.3)' },
  miniReport: { ...Type.tiny },
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: 999 },
  buttonText: { ...Type.lead, fontWeight: '500' },
  miniButtonText: { ...Type.label },
});
