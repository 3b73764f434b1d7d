import type { ReactNode } from 'react';
import { ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet } from '@/base/device';
import { Picture } from '@/ui/Picture';
import { ThemedButton } from '@/ui/ThemedButton';
import { Colors, Ground, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { ProgressBar } from './ProgressBar';

interface ProgressOverlayProps {
  /** Fills the screen, in the proportions of a phone. */
  ground: string;
  /** Rilo, where the ground shows nobody. */
  picture?: string;
  text: string;
  /** The text says that something went wrong. */
  isWarning?: boolean;
  isDone: boolean;
  /** Above the progress. */
  children?: ReactNode;
  buttons?: ReactNode;
}

/** Covers a call that has ended, until its report is there. */
export function ProgressOverlay({ ground, picture, children, ...props }: ProgressOverlayProps) {
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // A picture of a whole phone screen leaves the room below 72 % to the progress.
  const scene = picture ? undefined : Math.min((width * 812) / 375, height) * 0.7;
  return (
    <View style={styles.page}>
      <Picture path={ground} contentFit="cover" contentPosition="top" style={StyleSheet.absoluteFill} />
      <ScrollView
        contentContainerStyle={[
          styles.content,
          { paddingTop: scene ?? height * 0.12, paddingBottom: bottom + s(20) },
        ]}
      >
        {picture && <Picture path={picture} style={children ? styles.smallPicture : styles.picture} />}
        {children}
        <ProgressBar key={String(props.isDone)} isDone={props.isDone} />
        <Text role="status" aria-live="polite" style={[styles.text, props.isWarning && styles.warning]}>
          {props.text}
        </Text>
        {props.buttons}
      </ScrollView>
    </View>
  );
}

interface OverlayButtonProps {
  /** For the way out after a failure, or another try. */
  isWarning?: boolean;
  onPress(): void;
  label: string;
}

export const OverlayButton = ({ label, isWarning, onPress }: OverlayButtonProps) => (
  <ThemedButton
    size="large"
    onPress={onPress}
    gradientBackground={isWarning ? [Colors.light.goldGrad, Colors.light.gold] : undefined}
    style={styles.button}
  >
    {label}
  </ThemedButton>
);

const large = isTablet ? 340 : 260;
const small = isTablet ? 260 : 190;
const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: Ground.page },
  content: { flexGrow: 1, alignItems: 'center', gap: s(16), paddingHorizontal: s(24) },
  picture: { width: s(large), height: s(large), marginBottom: s(24) },
  smallPicture: { width: s(small), height: s(small) },
  text: { ...Type.lead, textAlign: 'center', color: Ink.soft },
  warning: { color: Colors.light.gold },
  button: { minWidth: s(220), marginTop: s(4) },
});
