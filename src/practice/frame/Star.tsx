import type { StyleProp, ViewStyle } from 'react-native';
import { IconTap } from '@/ui/IconTap';

interface StarProps {
  isOn: boolean;
  onPress(): void;
  /** The word, where a list has many stars. */
  label?: string;
  /** In design units. */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Keeps a word in the pupil's word book. */
export const Star = ({ isOn, label = '', size = 24, ...tap }: StarProps) => (
  <IconTap
    {...tap}
    role="checkbox"
    label={`生词本 ${label}`.trim()}
    aria-checked={isOn}
    icon={isOn ? 'star-fill' : 'star'}
    size={size}
    color={isOn ? '#F5D35C' : '#707070'}
  />
);
