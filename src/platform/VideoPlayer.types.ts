import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoPlayerProps {
  url: string;
  /** The address of the picture that is shown until the film has started. */
  poster?: string;
  /** Names the film to a screen reader. */
  title: string;
  /** False plays, true holds the film where it is. Without it the pupil decides, by the controls. */
  paused?: boolean;
  /** The player's own buttons; on unless this is false. */
  controls?: boolean;
  loop?: boolean;
  /** Silent, and beside whatever else the device plays. */
  muted?: boolean;
  /** The whole film in its frame, or the frame filled with it. */
  fit?: 'contain' | 'cover';
  /** The film can't be loaded. */
  onError?(): void;
  style?: StyleProp<ViewStyle>;
}
