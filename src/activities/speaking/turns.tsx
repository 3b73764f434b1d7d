import { View } from 'react-native';
import type { useGradedAnswer } from '@/practice/answering';
import { ChatLine, ChatText } from '@/practice/frame/ChatLine';
import { TranslateTap } from '@/practice/frame/TranslateTap';
import type { Failure } from '@/speech/attempt';
import { HINTS } from '@/speech/EvaluateLoading';
import { resolveRecordingSoundSource, type SoundRequest } from '@/speech/sound';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { type Dialogue, emptyTurn } from './dialogue';
import { useKeptSwitch } from './keptSwitch';
import { AiAvatar, UserAvatar } from './speakers';

interface PartnerTurnProps {
  text: string;
  zh?: string;
  isPlaying: boolean;
  onPlay(): void;
}

/** What the partner says; the pupil can have it translated. */
export function PartnerTurn({ text, zh, isPlaying, onPlay }: PartnerTurnProps) {
  const { isOn, toggle } = useKeptSwitch();
  return (
    <ChatLine avatar={<AiAvatar />}>
      <View style={styles.row}>
        <ChatText text={text} icon={iconOf(isPlaying)} onPress={onPlay} />
        <TranslateTap isOpen={isOn} onPress={toggle} />
      </View>
      {isOn && !!zh && <Text style={styles.note}>{zh}</Text>}
    </ChatLine>
  );
}

interface OwnTurnProps {
  dialogue: Dialogue;
  answer: Pick<ReturnType<typeof useGradedAnswer>, 'heard' | 'error' | 'recording'>;
  sound: { playing?: string; play(request: SoundRequest<'own'>): void };
}

/** What the pupil has said, or is to say. */
export function OwnTurn({ dialogue, answer: { heard, error, recording }, sound }: OwnTurnProps) {
  const { label, line } = emptyTurn(dialogue);
  return (
    <ChatLine isOwn avatar={<UserAvatar />}>
      {heard ? (
        <ChatText
          text={heard}
          icon={iconOf(sound.playing === 'own')}
          onPress={() => sound.play({ name: 'own', ...resolveRecordingSoundSource(recording) })}
        />
      ) : (
        <>
          <AskToSpeak label={label} error={error} />
          {!error && !!line && <Text style={styles.note}>{line}</Text>}
        </>
      )}
    </ChatLine>
  );
}

interface AskToSpeakProps {
  /** What the pupil is to do. */
  label: string;
  /** Why nothing was heard. */
  error?: Failure;
}

/** Stands in the pupil's bubble until something was heard. */
export const AskToSpeak = ({ label, error }: AskToSpeakProps) => (
  <ChatText
    text={error ? (HINTS[error] ?? '没听清楚，请再说一次') : label}
    icon="audio-fill"
    color={Ink.muted}
  />
);

const iconOf = (isPlaying: boolean) => (isPlaying ? 'zhengzaibofang' : 'sound');

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: s(8) },
  note: { ...Type.label, color: Ink.soft },
});
