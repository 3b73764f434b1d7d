import { type ReactNode, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useStorePart } from '@/base/Store';
import { formatSeconds } from '@/base/time';
import { Header } from '@/ui/page';
import { Text } from '@/ui/Text';
import { column, Ink, ms, StyleSheet, s } from '@/ui/theme';
import { CallDialog } from './CallDialog';
import { CallFooter, type CallHint } from './CallFooter';
import { CallGround } from './CallGround';
import { Persona } from './Persona';
import { StatusLine } from './StatusLine';
import { Subtitles } from './Subtitles';
import type { VoiceCall } from './VoiceCall';
import { CALL_SECONDS } from './view';

interface CallScreenProps {
  call: VoiceCall;
  onBack(): void;
  /** Seconds left from which the countdown is shown; always when absent. */
  countdownFrom?: number;
  /** The pupil has just reached a goal, which the panel shows. */
  cheers?: boolean;
  /** Under Rilo's name. */
  badge: ReactNode;
  /** Between Rilo and what the pupil says. */
  panel?: ReactNode;
  hint: CallHint;
  /** Whether they are on at first, and which end of a long text matters. */
  subtitles: { atFirst: boolean; scrollsTo: 'top' | 'end' };
  showsAllStatuses: boolean;
  hangUp: { title: string; content: string; onConfirm(): void };
}

/** A phone call with Rilo. Its parts follow the call by themselves: nothing redraws the whole. */
export function CallScreen({ call, subtitles, hangUp, ...props }: CallScreenProps) {
  const { width, height } = useWindowDimensions();
  const isTurned = width > height;
  // On a low screen the goals that were just reached need the room of the subtitles.
  const isLow = !isTurned && height < s(700);
  const [showSubtitles, setShowSubtitles] = useState(subtitles.atFirst);
  const isUnheard = useStorePart(call, (view) => view.isUnheard);
  const showHangUp = useStorePart(call, (view) => view.showHangUp);
  const showNetworkError = useStorePart(call, ({ end }) => end === 'network');
  return (
    <CallGround>
      <Header
        transparent
        hairline={false}
        titleColor={Ink.onColor}
        onBackPress={props.onBack}
        center={<Countdown call={call} from={props.countdownFrom} />}
      />
      <View style={[styles.content, isTurned && styles.turned]}>
        <View style={[styles.partner, isTurned && styles.side]}>
          <Persona call={call} cheers={props.cheers} />
          {props.badge}
        </View>
        <View style={styles.talk}>
          <View style={styles.panel}>{props.panel}</View>
          <StatusLine call={call} showsAll={props.showsAllStatuses} />
          {(showSubtitles || isUnheard) && !(isLow && props.cheers) && (
            <Subtitles call={call} scrollsTo={subtitles.scrollsTo} />
          )}
        </View>
      </View>
      <CallFooter
        call={call}
        hint={props.hint}
        subtitles={{ isOpen: showSubtitles, toggle: () => setShowSubtitles(!showSubtitles) }}
      />
      <CallDialog show={showHangUp} {...hangUp} onCancel={() => call.askHangUp(false)} />
      <CallDialog
        show={showNetworkError}
        icon="point"
        title="十分抱歉"
        content="当前网络异常，请稍后重试"
        onConfirm={props.onBack}
      />
    </CallGround>
  );
}

function Countdown({ call, from = CALL_SECONDS }: { call: VoiceCall; from?: number }) {
  const seconds = useStorePart(call, ({ remainingSeconds }) => remainingSeconds);
  if (seconds > from) return null;
  return (
    <Text role="timer" style={styles.countdown}>
      {formatSeconds(seconds)}
    </Text>
  );
}

const styles = StyleSheet.create({
  countdown: {
    fontSize: ms(36),
    lineHeight: ms(44),
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: '#F5D35C',
  },
  content: { ...column, flex: 1, gap: s(12), paddingHorizontal: s(20), paddingTop: s(16) },
  turned: { flexDirection: 'row', maxWidth: s(800), gap: s(32) },
  partner: { alignItems: 'center', gap: s(12) },
  side: { flex: 1, justifyContent: 'center' },
  talk: { flex: 1.4, alignItems: 'center', gap: s(12) },
  panel: { flex: 1, width: '100%', justifyContent: 'center' },
});
