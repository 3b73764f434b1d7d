import { useEffect } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { cos } from '@/net/aiClient';
import { useSafeSoundPlayer } from '@/speech/sound';
import type { IconName } from '@/ui/IconFont';
import { IconTap } from '@/ui/IconTap';
import { Header } from '@/ui/page';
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
  const { width, height } = useWindowDimensions();
  const size = isCompact ? Math.min(width * 0.3, height * 0.2) : s(120);
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <CallGround>
      <Header transparent hairline={false} titleColor={Ink.onColor} onBackPress={onDecline} />
      <View style={styles.caller}>
        <View>
          <Pulse sizes={[1.35]} time={900} style={[styles.wave, circle]} />
          <Pulse sizes={[1.16]} time={900} style={[styles.wave, circle]} />
          <View style={[styles.picture, circle]}>
            <RiloFace mood="happy" />
          </View>
        </View>
        <Text role="heading" style={styles.name}>
          Rilo
        </Text>
        <Text style={styles.text}>Ai Calling</Text>
      </View>
      <View style={[styles.buttons, isTablet && styles.narrow]}>
        <Answer label="Decline" icon="phone-close" color={Colors.light.red} onPress={onDecline} />
        <Answer label="Accept" icon="phone-fill" color={Colors.light.tint} onPress={onAccept} isWanted />
      </View>
    </CallGround>
  );
}

interface AnswerProps {
  label: string;
  icon: IconName;
  color: string;
  onPress(): void;
  /** It draws the eye. */
  isWanted?: boolean;
}

const Answer = ({ label, icon, color, onPress, isWanted }: AnswerProps) => (
  <View style={styles.answer}>
    {isWanted && (
      <Pulse sizes={[1.3]} time={450} style={[styles.button, styles.glow, { backgroundColor: color }]} />
    )}
    <IconTap
      label={label}
      icon={icon}
      size={BUTTON * 0.55}
      color={Ink.onColor}
      onPress={onPress}
      style={[styles.button, { backgroundColor: color }]}
    />
    <Text aria-hidden style={styles.text}>
      {label}
    </Text>
  </View>
);

const BUTTON = isCompact ? 64 : 75;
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
    paddingHorizontal: s(55),
    marginBottom: isCompact ? '10%' : s(106),
  },
  narrow: { width: '70%' },
  answer: { alignItems: 'center', gap: s(12) },
  glow: { position: 'absolute', opacity: 0.35 },
  button: {
    width: s(BUTTON),
    height: s(BUTTON),
    borderRadius: s(BUTTON / 2),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
