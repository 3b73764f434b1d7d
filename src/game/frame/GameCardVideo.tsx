import type { StyleProp, ViewStyle } from 'react-native';
import { useOnScreen } from '@/base/useOnScreen';
import { VideoPlayer } from '@/platform/VideoPlayer';

interface GameCardVideoProps {
  uri: string;
  /** Shown until the film plays. */
  poster?: string;
  /** What a screen reader says. */
  title: string;
  resizeMode?: 'cover' | 'contain';
  /** Lets go of the player when another page covers this one. */
  unmountOnBlur?: boolean;
  paused?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The silent, endless film of a card. */
export function GameCardVideo({
  uri,
  resizeMode = 'cover',
  unmountOnBlur = true,
  ...props
}: GameCardVideoProps) {
  const isOnScreen = useOnScreen();
  if (!uri || (unmountOnBlur && !isOnScreen)) return null;
  return (
    <VideoPlayer
      url={uri}
      poster={props.poster}
      title={props.title}
      fit={resizeMode}
      controls={false}
      loop
      muted
      paused={props.paused ?? !isOnScreen}
      style={props.style}
    />
  );
}
