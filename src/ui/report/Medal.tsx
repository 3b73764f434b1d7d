import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from '@/ui/theme';
import { BOUNCE, Moving } from '../Moving';
import { Picture } from '../Picture';

interface MedalProps {
  picture: string;
  style: StyleProp<ViewStyle>;
  /** What stands on it. */
  children: ReactNode;
}

const UP = [{ scale: 0.4, opacity: 0 }, {}] as const;

/** The result of a report, which springs up as the report opens. */
export const Medal = ({ picture, style, children }: MedalProps) => (
  <Moving frames={UP} time={600} easing={BOUNCE} style={style}>
    <Picture path={picture} style={StyleSheet.absoluteFill} />
    {children}
  </Moving>
);
