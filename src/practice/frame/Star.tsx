import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { ms } from '@/ui/theme';

interface StarProps {
  isOn: boolean;
  onPress(): void;
  /** Of what: a list has many. */
  label?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Keeps a word in the pupil's word book. */
export const Star = ({ isOn, onPress, label = '', size = ms(24), style }: StarProps) => (
  <Pressable
    role="checkbox"
    aria-label={`生词本 ${label}`.trim()}
    aria-checked={isOn}
    hitSlop={10}
    onPress={onPress}
    style={style}
  >
    <IconFont name={isOn ? 'star-fill' : 'star'} size={size} color={isOn ? '#F5D35C' : '#707070'} />
  </Pressable>
);
