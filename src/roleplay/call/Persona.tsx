import { View } from 'react-native';
import { isTablet } from '@/base/device';
import { useStorePart } from '@/base/Store';
import { Text } from '@/ui/Text';
import { hexAlpha, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { isCompact } from './compact';
import { Pulse } from './Pulse';
import { RiloFace, type RiloMood } from './RiloFace';
import { SoundBars } from './SoundBars';
import type { VoiceCall } from './VoiceCall';

const SIZE = isCompact ? 96 : isTablet ? 130 : 120;

interface PersonaProps {
  call: Pick<VoiceCall, 'current' | 'subscribe'>;
  /** Something good has just happened. */
  cheers?: boolean;
}

/** Rilo, as far as one sees the other on the phone: speaking, thinking, or looking at the pupil. */
export function Persona({ call, cheers }: PersonaProps) {
  const isSpeaking = useStorePart(call, (view) => view.isSpeaking);
  const isThinking = useStorePart(call, ({ callStatus }) => callStatus === 'Thinking...');
  const mood: RiloMood = isSpeaking ? 'speaking' : cheers ? 'happy' : isThinking ? 'thinking' : 'calm';
  return (
    <View style={styles.persona}>
      <View>
        {isSpeaking && <Pulse sizes={[1.12]} time={700} style={styles.halo} />}
        <Pulse sizes={[1.02]} time={isSpeaking ? 420 : 1600} style={styles.picture}>
          <RiloFace mood={mood} />
        </Pulse>
        {isSpeaking && (
          <View style={styles.bars}>
            <SoundBars color={Ink.onColor} height={22} />
          </View>
        )}
        {isThinking && <ThinkingCloud />}
      </View>
      <Text style={styles.name}>Rilo</Text>
    </View>
  );
}

/** Circles of the cloud: place and size in design units, and how each breathes. */
const PUFFS = [
  { left: 0, top: 30, size: 9 },
  { left: 9, top: 20, size: 14, sizes: [0.94, 1.08], time: 900 },
  { left: 18, top: 4, size: 26, sizes: [1.12, 0.94], time: 1100 },
  { left: 36, top: 0, size: 30, sizes: [1.04, 0.92], time: 1300 },
  { left: 56, top: 8, size: 22, sizes: [0.94, 1.08], time: 900 },
  { left: 32, top: 14, size: 26, sizes: [1.12, 0.94], time: 1100 },
];

function ThinkingCloud() {
  return (
    <View style={styles.cloud}>
      {PUFFS.map(({ left, top, size, sizes = [1], time = 1000 }) => (
        <Pulse
          key={`${left} ${top}`}
          sizes={sizes}
          time={time}
          style={[
            styles.puff,
            { left: s(left), top: s(top), width: s(size), height: s(size), borderRadius: s(size / 2) },
          ]}
        />
      ))}
    </View>
  );
}

const circle = { width: s(SIZE), height: s(SIZE), borderRadius: s(SIZE / 2) };
const styles = StyleSheet.create({
  persona: { alignItems: 'center', gap: s(8) },
  picture: { ...circle, overflow: 'hidden', borderWidth: s(3), borderColor: Ink.onColor },
  halo: { ...circle, position: 'absolute', backgroundColor: hexAlpha(Ink.onColor, 0.3) },
  bars: { position: 'absolute', left: '100%', top: '38%', marginLeft: s(14) },
  cloud: { position: 'absolute', left: '72%', top: s(-14), width: s(80), height: s(44) },
  puff: { position: 'absolute', backgroundColor: Ink.onColor },
  name: { ...Type.heading, fontWeight: '600', color: Ink.onColor },
});
