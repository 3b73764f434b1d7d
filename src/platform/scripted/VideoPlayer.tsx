import { View } from 'react-native';
import type { VideoPlayerProps } from '../VideoPlayer.types';

/** An empty frame under the film's title; a test reads its properties. */
export function VideoPlayer(props: VideoPlayerProps) {
  return <View {...props} accessible accessibilityLabel={props.title} testID="video" />;
}
