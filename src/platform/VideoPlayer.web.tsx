import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VideoPlayerProps } from './VideoPlayer.types';

/** A film inside a page. */
export function VideoPlayer({ url, poster, title, paused, style, ...look }: VideoPlayerProps) {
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
    return element.current ? play(element.current) : undefined;
  }, [paused, url]);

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
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit }}
      />
    </View>
  );
}

/**
 * Before the first touch a browser may play only silent films. One with buttons then waits for them; another starts
 * silent, and is heard from the first touch on.
 */
function play(video: HTMLVideoElement) {
  const unmute = () => {
    video.muted = false;
  };
  video.play().catch((error: Error) => {
    if (error.name !== 'NotAllowedError' || video.controls || video.muted) return;
    video.muted = true;
    document.addEventListener('pointerdown', unmute, { once: true });
    video.play().catch(() => {});
  });
  return () => document.removeEventListener('pointerdown', unmute);
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden', backgroundColor: '#000' } });
