import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { Ink } from './theme';

interface SpinnerProps extends ActivityIndicatorProps {
  /** What a screen reader says, where no text beside it does. */
  label?: string;
}

/** Turns while something is on its way. */
export const Spinner = ({ label, ...props }: SpinnerProps) => (
  <ActivityIndicator
    color={Ink.tint}
    {...props}
    accessibilityLabel={label}
    aria-hidden={!label || undefined}
  />
);
