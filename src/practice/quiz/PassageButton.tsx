import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { readJson } from '@/base/json';
import type { SoundRequest } from '@/speech/sound';
import { Text } from '@/ui/Text';
import { Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { MyButton } from '../frame/MyButton';

interface PassageButtonProps {
  /** The content's tips, which hold the recording. */
  tips?: string;
  sound: { playing?: string; play(request: SoundRequest<'passage'>): void; stop(): void };
  /** Before the passage is heard. */
  onPlay?(): void;
}

/** Plays what the questions are about. For a moment a bubble points at it. */
export function PassageButton({ tips, sound, onPlay }: PassageButtonProps) {
  const isPlaying = sound.playing === 'passage';
  const url = getFileUrl(readJson<{ wholeAudio: string }>(tips).wholeAudio);
  function toggle() {
    if (isPlaying) return sound.stop();
    onPlay?.();
    if (url) sound.play({ name: 'passage', url });
  }
  return (
    <View>
      <MyButton name={isPlaying ? 'pause' : 'kaishi1'} onClick={toggle} />
      <Bubble text="播放听力音频" />
    </View>
  );
}

function Bubble({ text }: { text: string }) {
  const [isShown, setShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setShown(false), 3000);
    return () => clearTimeout(timer);
  }, []);
  if (!isShown) return null;
  return (
    <View style={styles.place}>
      <View style={styles.bubble}>
        <Text numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      </View>
      <View style={styles.pointer} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: '100%',
    alignSelf: 'center',
    width: s(130),
    alignItems: 'center',
    paddingBottom: s(12),
    pointerEvents: 'none',
  },
  bubble: {
    paddingVertical: s(8),
    paddingHorizontal: s(14),
    borderRadius: s(Radius.small),
    backgroundColor: Ink.strong,
  },
  text: { ...Type.label, color: Ink.onColor },
  pointer: {
    borderTopWidth: s(7),
    borderLeftWidth: s(6),
    borderRightWidth: s(6),
    borderTopColor: Ink.strong,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
});
