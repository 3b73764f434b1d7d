import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { startFilm } from './startFilm';
import type { VideoPlayerProps } from './VideoPlayer.types';

/** A film inside a page. */
export function VideoPlayer({ url, poster, title, paused, onError, style, ...look }: VideoPlayerProps) {
  const { controls = true, loop = false, muted = false, fit = 'contain' } = look;
  const element = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    const video = element.current;
    if (!video) return;
    video.src = url;
    return () => {
      // A browser plays and loads on after the element is gone.
      video.pause();
      video.removeAttribute('src');
      video.load();
    };
  }, [url]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another film starts or waits as the one before
  useEffect(() => {
    if (paused === true) element.current?.pause();
    if (paused !== false) return;
    return element.current ? startFilm(element.current, muted) : undefined;
  }, [paused, url, muted]);

  return (
    <View style={[styles.frame, style]}>
      <video
        ref={element}
        aria-label={title}
        poster={poster}
        controls={controls}
        loop={loop}
        muted={muted}
        playsInline
        preload="metadata"
        onError={onError}
        // Films are drawn on whole pixels: one of its frame's size would leave a black line at an edge.
        style={{
          position: 'absolute',
          width: 'calc(100% + 1px)',
          height: 'calc(100% + 1px)',
          objectFit: fit,
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden', backgroundColor: '#000' } });
