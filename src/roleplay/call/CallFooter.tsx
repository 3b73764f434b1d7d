import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet } from '@/base/device';
import { useStorePart } from '@/base/Store';
import { IconTap, type IconTapProps } from '@/ui/IconTap';
import { Text } from '@/ui/Text';
import { Colors, column, hexAlpha, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { isCompact } from './compact';
import type { VoiceCall } from './VoiceCall';

export interface CallHint {
  isOpen: boolean;
  /** Without it there are no hints in this call. */
  toggle?(): void;
}

interface CallFooterProps {
  call: Pick<VoiceCall, 'current' | 'subscribe' | 'pauseAudio' | 'replay' | 'askHangUp'>;
  hint: CallHint;
  subtitles: { isOpen: boolean; toggle(): void };
}

export function CallFooter({ call, hint, subtitles }: CallFooterProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.footer,
        { paddingBottom: isCompact ? Math.max(6, bottom - 12) : Math.max(bottom, s(10)) },
      ]}
    >
      <View style={styles.row}>
        <PlayButton call={call} />
        <Button
          label={hint.isOpen ? '收起提示' : '提示'}
          icon={hint.isOpen ? 'idea' : 'a-014_tishi'}
          disabled={!hint.toggle}
          onPress={hint.toggle}
          style={!hint.toggle && styles.off}
        />
        <Button
          label={subtitles.isOpen ? '关闭字幕' : '打开字幕'}
          icon={subtitles.isOpen ? 'subtitle-on' : 'subtitle-off'}
          onPress={subtitles.toggle}
        />
        <Button label="挂断" icon="phone-close" onPress={() => call.askHangUp()} style={styles.hangUp} />
      </View>
      <Text style={styles.note}>以上内容由人工智能生成</Text>
    </View>
  );
}

function PlayButton({ call }: Pick<CallFooterProps, 'call'>) {
  const isSpeaking = useStorePart(call, (view) => view.isSpeaking);
  return isSpeaking ? (
    <Button label="暂停" icon="pause" onPress={call.pauseAudio} />
  ) : (
    <Button label="再听一遍" icon="a-Slice3" onPress={call.replay} />
  );
}

const Button = ({ style, ...tap }: IconTapProps) => (
  <IconTap size={isCompact ? 20 : 24} color={Ink.onColor} {...tap} style={[styles.button, style]} />
);

const SIZE = isCompact ? 46 : 56;
const styles = StyleSheet.create({
  footer: { ...column, paddingHorizontal: s(20) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'space-between',
    width: isTablet ? '60%' : '90%',
    height: s(isCompact ? 58 : 78),
  },
  button: {
    width: s(SIZE),
    height: s(SIZE),
    borderRadius: s(SIZE / 2),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: hexAlpha(Ink.onColor, 0.2),
  },
  off: { opacity: 0.3 },
  hangUp: { backgroundColor: Colors.light.red },
  note: { ...Type.tiny, textAlign: 'center', color: hexAlpha(Ink.onColor, 0.6) },
});
