import type { StyleProp, ViewStyle } from 'react-native';
import { IconTap } from '@/ui/IconTap';

interface StarProps {
  isOn: boolean;
  onPress(): void;
  /** For words, for sentences, and for questions that went wrong. */
  book?: '生词本' | '好句本' | '错题本';
  /** The word, where a list has many stars. */
  label?: string;
  /** In design units. */
  size?: number;
  /** While it is off. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Keeps a word, a sentence or a question in the pupil's book. */
export const Star = ({
  isOn,
  book = '生词本',
  label = '',
  size = 24,
  color = '#707070',
  ...tap
}: StarProps) => (
  <IconTap
    {...tap}
    role="checkbox"
    label={`${book} ${label}`.trim()}
    aria-checked={isOn}
    icon={isOn ? 'star-fill' : 'star'}
    size={size}
    color={isOn ? '#F5D35C' : color}
  />
);
