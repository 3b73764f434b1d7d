import { type StyleProp, Switch, type SwitchProps, type ViewStyle } from 'react-native';
import { Colors } from './theme';

interface ToggleProps {
  /** What it turns on and off. */
  label: string;
  value: boolean;
  onValueChange(value: boolean): void;
  style?: StyleProp<ViewStyle>;
}

/** A browser has a colour of its own for the knob that is on. */
const KNOB = { thumbColor: '#fff', activeThumbColor: '#fff' } as SwitchProps;

/** The system's switch in the app's colours. */
export function Toggle({ label, ...props }: ToggleProps) {
  return (
    <Switch
      aria-label={label}
      trackColor={{ false: '#dcdfe4', true: Colors.light.tint }}
      {...KNOB}
      {...props}
    />
  );
}
