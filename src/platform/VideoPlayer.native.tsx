import { type EventSubscription, requireOptionalNativeModule } from 'expo';
import { Image } from 'expo-image';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { VideoPlayerProps } from './VideoPlayer.types';

/** Android's alone: iPhones pause a film by themselves when the headset is pulled out. */
const headset = requireOptionalNativeModule<{
  addListener(event: 'onUnplug', listener: () => void): EventSubscription;
}>('Headset');

/** A film inside a page. It ends with the view: the package frees the player itself. */
export function VideoPlayer({ url, poster, title, paused, onError, style, ...look }: VideoPlayerProps) {
  const { controls = true, loop = false, muted = false, fit = 'contain' } = look;
  const [hasStarted, setStarted] = useState(false);
  const player = useVideoPlayer(url, (created) => {
    created.loop = loop;
    created.muted = muted;
    if (muted) created.audioMixingMode = 'mixWithOthers';
  });

  useEffect(() => {
    const listener = player.addListener('playingChange', ({ isPlaying }) => isPlaying && setStarted(true));
    return () => listener.remove();
  }, [player]);

  const fail = useEffectEvent(() => onError?.());
  useEffect(() => {
    const listener = player.addListener('statusChange', ({ status }) => status === 'error' && fail());
    return () => listener.remove();
  }, [player]);

  useEffect(() => {
    if (muted) return;
    const listener = headset?.addListener('onUnplug', () => player.pause());
    return () => listener?.remove();
  }, [player, muted]);

  useEffect(() => {
    if (paused === true) player.pause();
    if (paused === false) player.play();
  }, [player, paused]);

  return (
    <View style={[styles.frame, style]}>
      <VideoView
        player={player}
        accessibilityLabel={title}
        nativeControls={controls}
        contentFit={fit}
        // Android cuts round corners out of this surface alone; the other one costs less power in a long film.
        surfaceType={controls ? 'surfaceView' : 'textureView'}
        style={StyleSheet.absoluteFill}
      />
      {!!poster && !hasStarted && (
        // The package has no posters. This one covers the player's own button, so it does its work.
        <Pressable
          role="button"
          aria-label={`播放${title}`}
          disabled={!controls}
          onPress={() => player.play()}
          style={StyleSheet.absoluteFill}
        >
          <Image source={poster} contentFit={fit} style={styles.poster} />
          {controls && (
            <View style={styles.button}>
              <View style={styles.triangle} />
            </View>
          )}
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: '#000' },
  poster: { flex: 1 },
  button: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: 56,
    height: 56,
    marginTop: -28,
    marginLeft: -28,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  triangle: {
    marginLeft: 5,
    borderLeftWidth: 18,
    borderTopWidth: 11,
    borderBottomWidth: 11,
    borderLeftColor: '#fff',
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
  },
});
