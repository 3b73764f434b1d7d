import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { PERSONA_PICTURE } from '@/base/settings';
import { Picture } from '@/ui/Picture';
import { StyleSheet } from '@/ui/theme';

/** One picture for each, under "assets/rilo/". */
const FACES = ['calm', 'blink', 'speak', 'call', 'think', 'happy'] as const;

type Face = (typeof FACES)[number];
export type RiloMood = 'calm' | 'speaking' | 'thinking' | 'happy';

/** Each mood is a little film: faces, and for how many milliseconds each is shown. */
const FILMS: Record<RiloMood, [face: Face, time: number][]> = {
  calm: [
    ['calm', 3400],
    ['blink', 130],
  ],
  speaking: [
    ['speak', 120],
    ['call', 170],
    ['speak', 110],
    ['calm', 90],
    ['call', 140],
    ['speak', 150],
    ['calm', 130],
    ['blink', 110],
  ],
  thinking: [
    ['think', 2200],
    ['blink', 130],
  ],
  happy: [['happy', 60_000]],
};

function useFilm(mood: RiloMood): Face {
  const [frame, setFrame] = useState({ mood, at: 0 });
  const film = FILMS[mood];
  const at = frame.mood === mood ? frame.at : 0;
  const [face, time] = film[at] ?? (['calm', 1000] as const);
  useEffect(() => {
    const timer = setTimeout(() => setFrame({ mood, at: (at + 1) % film.length }), time);
    return () => clearTimeout(timer);
  }, [mood, film, at, time]);
  return face;
}

/** Rilo's moving face, or the picture that the settings name. It fills its box. */
export function RiloFace({ mood }: { mood: RiloMood }) {
  if (PERSONA_PICTURE) return <Picture path={PERSONA_PICTURE} contentFit="cover" style={styles.fill} />;
  return <Film mood={mood} />;
}

function Film({ mood }: { mood: RiloMood }) {
  const shown = useFilm(mood);
  return (
    <View style={styles.fill}>
      {/* All are there from the start: none flickers when its turn comes. */}
      {FACES.map((face) => (
        <Picture
          key={face}
          path={`assets/rilo/${face}.webp`}
          contentFit="cover"
          style={[styles.fill, { opacity: face === shown ? 1 : 0 }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { ...StyleSheet.absoluteFill } });
