import { useEffect } from 'react';
import { type ScaledSize, useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { cos } from '@/net/aiClient';
import { useSafeSoundPlayer } from '@/speech/sound';
import type { IconName } from '@/ui/IconFont';
import { IconTap } from '@/ui/IconTap';
import { Header } from '@/ui/page';
import { Text } from '@/ui/Text';
import { Colors, hexAlpha, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { CallGround } from '../call/CallGround';
import { isCompact } from '../call/compact';
import { Pulse } from '../call/Pulse';
import { RiloFace } from '../call/RiloFace';

interface DialingProps {
  onDecline(): void;
  onAccept(): void;
}

/** Rilo calls: it rings until the pupil answers. */
export function Dialing({ onDecline, onAccept }: DialingProps) {
  const { play } = useSafeSoundPlayer();
  useEffect(() => play({ url: cos.file('assets/action/role_playing/calling.mp3'), loop: true }), [play]);
  const { picture, button, side, below } = sizesFor(useWindowDimensions());
  const face = circle(picture);
  return (
    <CallGround>
      <Header transparent hairline={false} titleColor={Ink.onColor} onBackPress={onDecline} />
      <View style={styles.caller}>
        <View>
          <Pulse sizes={[1.35]} time={900} style={[styles.wave, face]} />
          <Pulse sizes={[1.16]} time={900} style={[styles.wave, face]} />
          <View style={[styles.picture, face]}>
            <RiloFace mood="happy" />
          </View>
        </View>
        <Text role="heading" style={styles.name}>
          Rilo
        </Text>
        <Text style={styles.text}>Ai Calling</Text>
      </View>
      <View
        style={[styles.buttons, { paddingHorizontal: side, marginBottom: below }, isTablet && styles.narrow]}
      >
        <Answer
          label="Decline"
          icon="phone-close"
          color={Colors.light.red}
          size={button}
          onPress={onDecline}
        />
        <Answer
          label="Accept"
          icon="phone-fill"
          color={Colors.light.tint}
          size={button}
          onPress={onAccept}
          isWanted
        />
      </View>
    </CallGround>
  );
}

const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

/** The folding phone's two screens have little in common: there everything goes by the window. */
const sizesFor = ({ width, height }: ScaledSize) =>
  isCompact
    ? {
        picture: Math.min(0.3 * width, 0.2 * height),
        button: Math.min(72, 0.16 * width, 0.12 * height),
        side: 0.16 * width,
        below: Math.max(32, 0.1 * height),
      }
    : { picture: s(120), button: s(75), side: s(55), below: s(106) };

interface AnswerProps {
  label: string;
  icon: IconName;
  color: string;
  size: number;
  onPress(): void;
  /** The button draws the eye. */
  isWanted?: boolean;
}

const Answer = ({ label, icon, color, size, onPress, isWanted }: AnswerProps) => (
  <View style={styles.answer}>
    {isWanted && (
      <Pulse sizes={[1.3]} time={450} style={[circle(size), styles.glow, { backgroundColor: color }]} />
    )}
    <IconTap
      label={label}
      icon={icon}
      size={isCompact ? 29 : 41}
      color={Ink.onColor}
      onPress={onPress}
      style={[circle(size), styles.button, { backgroundColor: color }]}
    />
    <Text aria-hidden style={styles.text}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  caller: { flex: 1, alignItems: 'center', gap: s(12), paddingTop: s(isCompact ? 24 : 56) },
  picture: { overflow: 'hidden', borderWidth: s(3), borderColor: Ink.onColor },
  wave: { position: 'absolute', backgroundColor: hexAlpha(Ink.onColor, 0.18) },
  name: { ...Type.display, fontWeight: '600', marginTop: s(24), color: Ink.onColor },
  text: { ...Type.lead, color: Ink.onColor },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignSelf: 'center',
    width: '100%',
  },
  narrow: { width: '70%' },
  answer: { alignItems: 'center', gap: s(12) },
  glow: { position: 'absolute', opacity: 0.35 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
  },
});
