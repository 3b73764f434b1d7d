import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { getFileCdnUrl } from '@/base/files';
import { PERSONA_PICTURE } from '@/base/settings';
import { SorvaneAi } from '@/net/aiClient';
import { said } from '@/net/aiReply';
import { Avatar } from '@/net/student/Avatar';
import type { KnownStudent } from '@/net/student/students';
import { CHAT_AVATAR, ChatLine, ChatText } from '@/practice/frame/ChatLine';
import { TranslateTap } from '@/practice/frame/TranslateTap';
import { type CallTurn, readRemarks } from '@/roleplay/savedCall';
import { useSafeSoundPlayer } from '@/speech/sound';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Text } from '@/ui/Text';
import { Colors, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

interface CallHistoryProps {
  turns: CallTurn[];
  /** Whose call it was. */
  author: KnownStudent;
}

/** The whole talk, to be heard again, with the teacher's remarks. */
export function CallHistory({ turns, author }: CallHistoryProps) {
  const sound = useSafeSoundPlayer<string>();
  function play(name: string, audio: CallTurn['audio'] = []) {
    const [path, ...rest] = [audio].flat();
    if (!path) return;
    // A piece that can't be played is left out.
    const next = () => play(name, rest);
    sound.play({ name, url: getFileCdnUrl(path), onEnd: next, onLoadError: next });
  }
  return turns.map((turn, at) => {
    const name = String(at);
    const line = { turn, isPlaying: sound.playing === name, onPlay: () => play(name, turn.audio) };
    return at % 2 === 0 ? (
      <AiWords key={name} {...line} />
    ) : (
      <UserWords key={name} {...line} picture={<Avatar student={author} size={CHAT_AVATAR} />} />
    );
  });
}

interface LineProps {
  turn: CallTurn;
  isPlaying: boolean;
  onPlay(): void;
}

const Line = ({ turn, isPlaying, onPlay }: LineProps) => (
  <ChatText text={turn.content} icon={isPlaying ? 'zhengzaibofang' : 'sound'} onPress={onPlay} />
);

function AiWords(props: LineProps) {
  const [isOpen, setOpen] = useState(false);
  const [translation, setTranslation] = useState('');
  const { content: sentence } = props.turn;
  async function toggle() {
    setOpen(!isOpen);
    if (isOpen || translation) return;
    setTranslation(said.text(await SorvaneAi.get('api/translate/zh', { sentence })) ?? '');
  }
  return (
    <ChatLine
      avatar={
        <Picture path={PERSONA_PICTURE || 'assets/rilo/calm.webp'} contentFit="cover" style={styles.avatar} />
      }
    >
      <View style={styles.line}>
        <Line {...props} />
        <TranslateTap isOpen={isOpen} onPress={() => void toggle()} />
      </View>
      {isOpen && <Text style={styles.remark}>{translation || '翻译中...'}</Text>}
    </ChatLine>
  );
}

function UserWords({ picture, ...props }: LineProps & { picture: ReactNode }) {
  const { Score = 0, Explanation, 'Improved Version': improved } = readRemarks(props.turn) ?? {};
  const isPerfect = Score > 90;
  return (
    <ChatLine isOwn avatar={picture}>
      <Line {...props} />
      <View style={styles.line}>
        {isPerfect ? (
          <IconFont name="qiandao2" size={ms(16)} color={Ink.tint} />
        ) : (
          <View style={styles.ring} />
        )}
        <Text style={styles.small}>{isPerfect ? '完美' : '有改进空间'}</Text>
      </View>
      {!isPerfect && !!improved && <Remark head="AI优化：" text={improved} />}
      {!isPerfect && !!Explanation && <Remark head="AI解析：" text={Explanation} />}
    </ChatLine>
  );
}

const Remark = ({ head, text }: { head: string; text: string }) => (
  <View>
    <Text style={styles.head}>{head}</Text>
    <Text style={styles.remark}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  avatar: { width: CHAT_AVATAR, height: CHAT_AVATAR, borderRadius: CHAT_AVATAR / 2 },
  line: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: s(8) },
  small: { ...Type.tiny, color: Ink.soft },
  ring: {
    width: ms(14),
    height: ms(14),
    borderRadius: ms(7),
    borderWidth: 2,
    borderColor: Colors.light.red,
  },
  head: { ...Type.note, fontWeight: '600', color: Ink.soft },
  remark: { ...Type.label, color: Ink.soft },
});
