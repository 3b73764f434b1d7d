import type { StyleProp, TextStyle } from 'react-native';
import type { GradientDirection } from './gradient';

export interface GradientTextProps {
  text: string;
  /** One colour gives plain text of it, none plain text. */
  colors?: readonly string[];
  direction?: GradientDirection;
  /** Degrees, 0 pointing up; goes before `direction`. */
  angle?: number;
  /** Properties of the text and of its box. */
  style?: StyleProp<TextStyle>;
}
