import { useState } from 'react';
import { View } from 'react-native';
import { VideoPlayer } from '@/platform/VideoPlayer';
import { Picture } from '@/ui/Picture';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';

interface HelpFilmProps {
  src: string;
  title: string;
  /** Until it plays. */
  poster?: string;
  /** A page that plays one film at a time says when, and takes the taps; without it the film has its own buttons. */
  playing?: { isOn: boolean; onTap(): void };
}

/** A film that loads when it first plays, and keeps its place from then on. */
export function HelpFilm({ src, title, poster, playing }: HelpFilmProps) {
  const [hasBegun, setBegun] = useState(false);
  if (playing?.isOn && !hasBegun) setBegun(true);
  const isWaiting = playing ? !playing.isOn : !hasBegun;
  return (
    <>
      {!hasBegun && <Picture path={poster} contentFit="cover" style={StyleSheet.absoluteFill} />}
      {hasBegun && (
        <VideoPlayer
          url={src}
          title={title}
          poster={poster}
          paused={!!playing && !playing.isOn}
          controls={!playing}
          loop={!!playing}
          fit={playing ? 'cover' : 'contain'}
          style={StyleSheet.absoluteFill}
        />
      )}
      {(playing || isWaiting) && (
        <Tap
          label={`${isWaiting ? '播放' : '暂停'}${title}`}
          onPress={playing?.onTap ?? (() => setBegun(true))}
          style={styles.cover}
        >
          {isWaiting && (
            <View style={styles.badge}>
              <Text style={styles.text}>播放</Text>
            </View>
          )}
        </Tap>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  badge: {
    paddingHorizontal: s(18),
    paddingVertical: s(8),
    borderRadius: s(20),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255, 255, 255, 0.6)',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  text: { ...Type.label, fontWeight: '600', color: Ink.onColor },
});
