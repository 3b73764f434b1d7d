import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { Avatar } from '@/account/Avatar';
import { useStudent } from '@/account/useStudent';
import { isTablet } from '@/base/device';
import { getFileCdnUrl } from '@/base/files';
import { PERSONA_PICTURE } from '@/base/settings';
import { SorvaneAi } from '@/net/aiClient';
import type { CallTurn } from '@/roleplay/savedCall';
import { useSafeSoundPlayer } from '@/speech/sound';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Tap } from '@/ui/Tap';
import { Colors, Ground, Ink, ms, StyleSheet, s, smallCard, Type } from '@/ui/theme';

/** The whole talk, to be heard again, with the teacher's remarks. */
export function CallHistory({ turns }: { turns: CallTurn[] }) {
  const sound = useSafeSoundPlayer<string>();
  const { student } = useStudent();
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
      <UserWords key={name} {...line} picture={<Avatar student={student} size={AVATAR} />} />
    );
  });
}

interface LineProps {
  turn: CallTurn;
  isPlaying: boolean;
  onPlay(): void;
}

const Line = ({ turn, isPlaying, onPlay }: LineProps) => (
  <Tap label={`播放 ${turn.content}`} onPress={onPlay} style={styles.line}>
    <IconFont name={isPlaying ? 'zhengzaibofang' : 'sound'} size={ms(18)} color={Ink.tint} />
    <Text style={styles.text}>{turn.content}</Text>
  </Tap>
);

function AiWords(props: LineProps) {
  const [isOpen, setOpen] = useState(false);
  const [translation, setTranslation] = useState('');
  const { content: sentence } = props.turn;
  async function toggle() {
    setOpen(!isOpen);
    if (isOpen || translation) return;
    const answer = await SorvaneAi.get('api/translate/zh', { sentence });
    if (answer !== null) setTranslation(String(answer));
  }
  return (
    <View style={styles.row}>
      <Picture path={PERSONA_PICTURE || 'assets/rilo/calm.webp'} contentFit="cover" style={styles.avatar} />
      <View style={styles.bubble}>
        <View style={styles.line}>
          <Line {...props} />
          <Tap
            label={isOpen ? '收起翻译' : '翻译'}
            onPress={() => void toggle()}
            hitSlop={8}
            style={styles.translate}
          >
            <Text style={styles.small}>{isOpen ? '▲' : '中'}</Text>
          </Tap>
        </View>
        {isOpen && <Text style={styles.remark}>{translation || '翻译中...'}</Text>}
      </View>
    </View>
  );
}

function UserWords({ picture, ...props }: LineProps & { picture: ReactNode }) {
  const {
    Score,
    Explanation,
    'Improved Version': improved,
  } = props.turn as {
    Score?: number;
    Explanation?: string;
    'Improved Version'?: string;
  };
  const isPerfect = (Score ?? 0) > 90;
  return (
    <View style={[styles.row, styles.own]}>
      {picture}
      <View style={[styles.bubble, styles.ownBubble]}>
        <Line {...props} />
        <View style={styles.line}>
          {isPerfect ? (
            <IconFont name="qiandao2" size={ms(16)} color={Ink.tint} />
          ) : (
            <View style={styles.ring} />
          )}
          <Text style={styles.small}>{isPerfect ? '完美' : '有改进空间'}</Text>
        </View>
        {!isPerfect && improved && <Remark head="AI优化：" text={improved} />}
        {!isPerfect && Explanation && <Remark head="AI解析：" text={Explanation} />}
      </View>
    </View>
  );
}

const Remark = ({ head, text }: { head: string; text: string }) => (
  <View>
    <Text style={styles.head}>{head}</Text>
    <Text style={styles.remark}>{text}</Text>
  </View>
);

const AVATAR = s(40);
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: s(12) },
  own: { flexDirection: 'row-reverse' },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  bubble: {
    ...smallCard,
    flexShrink: 1,
    gap: s(8),
    maxWidth: isTablet ? '80%' : s(260),
    padding: s(12),
    borderTopLeftRadius: s(4),
  },
  ownBubble: {
    backgroundColor: Ground.tint,
    borderTopLeftRadius: smallCard.borderRadius,
    borderTopRightRadius: s(4),
  },
  line: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: s(8) },
  text: { ...Type.body, flexShrink: 1, color: Ink.strong },
  translate: {
    width: ms(22),
    height: ms(22),
    borderRadius: ms(11),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Ground.quiet,
  },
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
