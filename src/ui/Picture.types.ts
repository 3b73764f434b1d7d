import type { ImageStyle, StyleProp } from 'react-native';

export interface PictureProps {
  /** The picture's path in the file storage, or a full address. Pictures that the app carries come from the app. */
  path?: string | null;
  /** What a screen reader says; a picture without one is an ornament. */
  label?: string;
  /** Shows the whole picture, or fills the box and cuts what is too much. */
  contentFit?: 'contain' | 'cover';
  /** What stays in sight of a picture that is cut; `top` is the part of what is cut that lies above. */
  contentPosition?: 'center' | 'top' | 'bottom' | { top: `${number}%` };
  blurRadius?: number;
  style?: StyleProp<ImageStyle>;
  onLoad?(size: { width: number; height: number }): void;
  onError?(reason: string): void;
}
